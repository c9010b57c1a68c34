namespace Marrowick.Gallery;

/// <summary>Plays for a page what a player does before there is something to see.</summary>
static class Playing
{
    public static void Win(int levels)
    {
        for (var i = 0; i < levels; i++) EventManager.Trigger(new OnCompleteLevel(3));
    }

    /// <summary>Runs until a prize has opened and all of it is out of its chest. Fails if none opens.</summary>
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
