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

    [Page("home-place-1", 0)]
    [Page("home-place-2", 1)]
    [Page("home-place-3", 2)]
    [Page("home-place-4", 3)]
    [Page("home-place-5", 4)]
    [Page("home-place-6", 5)]
    [Page("home-place-7", 6)]
    [Page("home-place-8", 7)]
    [Page("home-place-9", 8)]
    [Page("home-place-10", 9)]
    [Page("home-place-11", 10)]
    [Page("home-place-12", 11)]
    static void Place(World world, int place)
    {
        Scenery[] places =
        [
            new MarketPlace(), new HarbourPlace(), new WinterPlace(), new OasisPlace(), new FairPlace(), new LakePlace(), new BlossomPlace(), new TulipPlace(),
            new CliffPlace(), new BambooPlace(), new MaplePlace(), new RoofPlace(),
        ];
        world.Root.Add(new HomePlace()).Show(places[place]);
        world.Run(8);
    }
}
