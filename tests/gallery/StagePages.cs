namespace Marrowick.Gallery;

/// <summary>The mission stage, as far as a player has come in it.</summary>
static class StagePages
{
    [Page("stage", "en", 2)]
    [Page("stage-de", "de", 2)]
    [Page("stage-ar", "ar", 2)]
    [Page("stage-new", "en", 1)]
    [Page("stage-last", "en", 5)]
    [Page("stage-tall", "en", 3, Height = 2340)]
    static void Stage(World world, string language, int stage)
    {
        Open(world, language, stage);
        world.Run(1.5f);
    }

    /// <summary>Coins of a win have done a mission.</summary>
    [Page("stage-notice", "en")]
    [Page("stage-notice-de", "de")]
    [Page("stage-notice-ar", "ar")]
    static void Notice(World world, string language)
    {
        Open(world, language, 1).Close(0);
        world.Run(1);
        MissionStageManager.Ins.TryAddProgress(MissionStageMissionSlot.M2, 500);
        world.Run(1.1f);
    }

    [Page("stage-locked")]
    static void Locked(World world)
    {
        var screen = Open(world, "en", 1);
        MissionStageManager.Ins.TryAddProgress(MissionStageMissionSlot.M3, 5);
        world.Run(1);
        world.Tap(screen.All<MissionStageJigsawView>().ElementAt(1));
        world.Run(1);
        world.Tap(screen.All<MissionStageMissionContainer>().ElementAt(2));
        world.Run(.6f);
    }

    [Page("stage-over", "en")]
    [Page("stage-over-ar", "ar")]
    static void Over(World world, string language)
    {
        Open(world, language, 3).Close(0);
        world.Clock.Set(World.Current.Clock.Now.AddDays(5));
        world.Run(2);
        UIManager.Ins.OpenUI<MissionStageUI>();
        world.Run(1.5f);
    }

    [Page("stage-chest-tip", "en", 5)]
    [Page("stage-tip-de", "de", 0)]
    [Page("stage-tip-ar", "ar", 0)]
    static void Tips(World world, string language, int chest)
    {
        var screen = Open(world, language, 2);
        world.Run(1);
        world.Tap(chest > 0 ? screen.All<BaseButton>().Last(static button => button.Face?.Look is ChestIcon) : screen.All<MissionStageMissionContainer>().Last());
        world.Run(.6f);
    }

    [Page("stage-piece-1", .25f)]
    [Page("stage-piece-2", .55f)]
    [Page("stage-chest", 4.5f)]
    static void Piece(World world, float seconds)
    {
        var screen = Open(world, "en", 2);
        MissionStageManager.Ins.TryAddProgress(MissionStageMissionSlot.M4, 1);
        MissionStageManager.Ins.ClaimMission(2, MissionStageMissionSlot.M4);
        world.Run(1);
        world.Tap(screen.All<MissionStageMissionContainer>().ElementAt(2));
        world.Run(seconds);
    }

    [Page("stage-rules", "en")]
    [Page("stage-rules-ar", "ar")]
    static void Rules(World world, string language)
    {
        Open(world, language, 1).Explain();
        world.Run(2.5f);
    }

    /// <summary>Two pieces of this stage are placed, and one more can be.</summary>
    static MissionStageUI Open(World world, string language, int stage)
    {
        ShopPages.AtHome(world, language, 60);
        var season = MissionStageManager.Ins;
        season.RefreshEventIfExpired();
        for (var slot = MissionStageMissionSlot.M1; slot <= MissionStageMissionSlot.M4; slot++)
        {
            var enough = season.GetTarget(stage, slot);
            season.TryAddProgress(slot, slot == MissionStageMissionSlot.M4 ? enough - 1 : enough);
        }
        for (var done = 1; done <= stage; done++)
        {
            for (var slot = MissionStageMissionSlot.M1; slot <= (done < stage ? MissionStageMissionSlot.M4 : MissionStageMissionSlot.M2); slot++) season.ClaimMission(done, slot);
            season.GrantChest(done);
        }
        return UIManager.Ins.OpenUI<MissionStageUI>();
    }
}
