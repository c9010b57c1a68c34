/*
 * Draws the mission stage screen with its chests, tips, notices and end. Open builds the state
 * through the manager instead of playing for it: stages before the wanted one are claimed in full,
 * and in the wanted one M1 and M2 are claimed, M3 has its full target and M4 is one short. Pages
 * go on from there with progress, taps or a later clock. Several taps choose a view by its
 * position, so a new order on the screen changes what they hit.
 */
namespace Marrowick.Gallery;

/// <summary>The mission stage: progress, chests, and its end.</summary>
static class StagePages
{
    [Page("stage", 2)]
    [Page("stage-new", 1)]
    [Page("stage-last", 5)]
    [Page("stage-tall", 3, Height = 2340)]
    static void Stage(World world, int stage)
    {
        Open(world, stage);
        world.Run(1.5f);
    }

    /// <summary>The note on a mission that the coins of a win have completed.</summary>
    [Page("stage-notice")]
    static void Notice(World world)
    {
        // The screen is closed before the progress is added, so the note is drawn without the
        // screen around it.
        Open(world, 1).Close(0);
        world.Run(1);
        MissionStageManager.Ins.TryAddProgress(MissionStageMissionSlot.M2, 500);
        world.Run(1.1f);
    }

    [Page("stage-locked")]
    static void Locked(World world)
    {
        var screen = Open(world, 1);
        MissionStageManager.Ins.TryAddProgress(MissionStageMissionSlot.M3, 5);
        world.Run(1);
        // Positions count from zero: this is the second puzzle, and below it the third mission.
        // The second in between keeps the two taps apart.
        world.Tap(screen.All<MissionStageJigsawView>().ElementAt(1));
        world.Run(1);
        world.Tap(screen.All<MissionStageMissionContainer>().ElementAt(2));
        world.Run(.6f);
    }

    [Page("stage-over")]
    static void Over(World world)
    {
        Open(world, 3).Close(0);
        // The clock jumps five days while the screen is closed, and two seconds pass before it is
        // opened again.
        world.Clock.Set(World.Current.Clock.Now.AddDays(5));
        world.Run(2);
        UIManager.Ins.OpenUI<MissionStageUI>();
        world.Run(1.5f);
    }

    [Page("stage-chest-tip", 5)]
    [Page("stage-tip", 0)]
    static void Tips(World world, int chest)
    {
        var screen = Open(world, 2);
        world.Run(1);
        // The number matters only as above zero or not: 5 taps the last button with a chest on it,
        // 0 taps the last mission.
        world.Tap(chest > 0
            ? screen.All<BaseButton>().Last(static button => button.Face?.Look is ChestIcon)
            : screen.All<MissionStageMissionContainer>().Last());
        world.Run(.6f);
    }

    [Page("stage-piece-1", .25f)]
    [Page("stage-piece-2", .55f)]
    static void Piece(World world, float seconds)
    {
        var screen = Open(world, 2);
        // Open has left M4 one short of its target, so a single step completes it and it can be
        // claimed. The 2 in the claim must match the stage given to Open.
        MissionStageManager.Ins.TryAddProgress(MissionStageMissionSlot.M4, 1);
        MissionStageManager.Ins.ClaimMission(2, MissionStageMissionSlot.M4);
        world.Run(1);
        world.Tap(screen.All<MissionStageMissionContainer>().ElementAt(2));
        world.Run(seconds);
    }

    [Page("stage-chest")]
    static void Chest(World world)
    {
        // With zero seconds Piece ends right at its tap, and RunToPrize carries on from there.
        Piece(world, 0);
        world.RunToPrize();
    }

    [Page("stage-rules")]
    static void Rules(World world)
    {
        Open(world, 1).Explain();
        world.Run(2.5f);
    }

    /// <summary>Opens the screen in this stage, with two pieces placed and one more to place.</summary>
    static MissionStageUI Open(World world, int stage)
    {
        ShopPages.AtHome(world, 60);
        var season = MissionStageManager.Ins;
        season.RefreshEventIfExpired();
        for (var slot = MissionStageMissionSlot.M1; slot <= MissionStageMissionSlot.M4; slot++)
        {
            var enough = season.GetTarget(stage, slot);
            // With a target of 5, M4 gets 4 and the other missions get 5.
            season.TryAddProgress(slot, slot == MissionStageMissionSlot.M4 ? enough - 1 : enough);
        }
        for (var done = 1; done <= stage; done++)
        {
            // For stage 2 this claims M1 to M4 in stage 1, but only M1 and M2 in stage 2.
            for (var slot = MissionStageMissionSlot.M1; slot <= (done < stage ? MissionStageMissionSlot.M4 : MissionStageMissionSlot.M2); slot++)
                season.ClaimMission(done, slot);
            season.GrantChest(done);
        }
        return UIManager.Ins.OpenUI<MissionStageUI>();
    }
}
