namespace Marrowick.Gallery;

/// <summary>What a player does before a page is worth seeing.</summary>
static class Playing
{
    public static void Win(int levels)
    {
        for (var i = 0; i < levels; i++) EventManager.Trigger(new OnCompleteLevel(3));
    }

    /// <summary>Until a prize opens, and all of it is out of its chest.</summary>
    public static void RunToPrize(this World world)
    {
        for (var i = 0; !UIManager.Ins.IsOpened<PrizeUI>(); i++)
        {
            if (i == 100) throw new TimeoutException("no prize has opened");
            world.Run(.1f);
        }
        world.Run(1.7f);
    }
}
