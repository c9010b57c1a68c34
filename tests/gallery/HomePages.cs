namespace Marrowick.Gallery;

/// <summary>Home, and the screens that belong to it alone.</summary>
static class HomePages
{
    [Page("card-backs", "en")]
    [Page("card-backs-de", "de")]
    static void CardBacks(World world, string language)
    {
        ShellPages.AtHome(world, language);
        foreach (var key in (string[])["Awning", "Meadow", "Lagoon", "Honey", "Night"]) VisualGamePlayManager.Ins.AddBackCardHave(key);
        VisualGamePlayManager.Ins.ChangeBackCard("Meadow");
        UIManager.Ins.OpenUI<ChangeBackCardUI>();
        world.Run(1);
    }
}
