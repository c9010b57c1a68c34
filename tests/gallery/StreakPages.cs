namespace Marrowick.Gallery;

/// <summary>Card streak and sky streak, as far as a player has come in them.</summary>
static class StreakPages
{
    [Page("card-streak", 3)]
    [Page("card-streak-new", 0)]
    [Page("card-streak-done", 900)]
    static void Cards(World world, int wins)
    {
        After(world, 17, wins);
        CardStreakManager.Ins.SilentClaimReward();
        UIManager.Ins.OpenUI<CardStreakUI>();
        world.Run(1.5f);
    }

    [Page("card-streak-rules")]
    static void Rules(World world)
    {
        After(world, 17, 2);
        UIManager.Ins.OpenUI<CardStreakUI>().Introduce();
        world.Run(2.5f);
    }

    [Page("sky-streak", 10)]
    [Page("sky-streak-new", 0)]
    [Page("sky-streak-top", 60)]
    static void Sky(World world, int wins)
    {
        After(world, 28, wins);
        if (wins > 4) SkyStreakManager.Ins.ClaimMilestoneLogic(0);
        UIManager.Ins.OpenUI<SkyStreakUI>();
        world.Run(1.5f);
    }

    static void After(World world, int level, int wins)
    {
        world.Clock.Set(new DateTime(2026, 3, 2, 10, 0, 0, DateTimeKind.Local));
        App.StartAtHome(world, () => CloudSaveManager.Ins.SaveData(GameSave.CURREN_INDEX_LEVEL, level));
        world.Run(.6f);
        for (var i = 0; i < wins; i++) EventManager.Trigger(new OnCompleteLevel(3));
    }
}
