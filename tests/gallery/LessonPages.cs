/*
 * Plays the teaching parts of the game with a scripted pointer and stops at chosen moments. Intro
 * starts a level with its introduction; Lesson taps that away, and Follow then replays a string of
 * moves through Drag. Waits between the steps matter, because Drag reads the cards where they are
 * at that moment.
 */
namespace Marrowick.Gallery;

/// <summary>Levels that bring something new: the introduction, then the lesson on the board.</summary>
static class LessonPages
{
    [Page("intro-order", 16, 2.6f)]
    [Page("intro-order-later", 16, 4.6f)]
    [Page("intro-ice", 27, 2.6f)]
    [Page("intro-ice-later", 27, 4.8f)]
    [Page("intro-lock", 81, 2.6f)]
    [Page("intro-lock-later", 81, 4.6f)]
    internal static void Intro(World world, int number, float seconds)
    {
        App.StartAtHome(world, number - 1);
        world.Run(1);
        // Set before EventStartGame, so the start already finds the boosters and the card streak
        // unlocked.
        BoosterManager.Ins.Boosters.ForEach(booster => booster.Unlock = true);
        CloudSaveManager.Ins.SaveData("CardStreakUnlock", true);
        GamePlayManager.Ins.EventStartGame();
        world.Run(seconds);
    }

    /// <summary>
    /// Page numbers name the step about to be made: "lesson-first-7" replays six moves and stops
    /// before the seventh.
    /// </summary>
    [Page("lesson-first", "")]
    [Page("lesson-first-7", "2T2 1T1 1T1 2T1 2T2 1T2")]
    [Page("lesson-first-10", "2T2 1T1 1T1 2T1 2T2 1T2 0D1 0D1 1D0")]
    [Page("lesson-first-11", "2T2 1T1 1T1 2T1 2T2 1T2 0D1 0D1 1D0 draw")]
    static void FirstLevel(World world, string moves)
    {
        App.StartAtHome(world);
        world.Run(7);
        Follow(world, moves);
    }

    [Page("lesson-order", 16, "")]
    [Page("lesson-order-2", 16, "draw")]
    [Page("lesson-order-3", 16, "draw RT1")]
    [Page("lesson-order-4", 16, "draw RT1 2D0")]
    [Page("lesson-ice", 27, "")]
    [Page("lesson-ice-4", 27, "3D1 draw RD1")]
    [Page("lesson-ice-end", 27, "3D1 draw RD1 1T2")]
    [Page("lesson-lock", 81, "")]
    [Page("lesson-lock-2", 81, "3D1")]
    static void Lesson(World world, int number, string moves)
    {
        Intro(world, number, 5);
        world.Tap(world.Find<ModeIntrol>()!.Find<TextButton>()!);
        world.Run(7);
        Follow(world, moves);
    }

    static void Follow(World world, string moves)
    {
        // An empty string gives no moves. Without RemoveEmptyEntries it would give one empty move,
        // and Drag would fail on its first letter.
        foreach (var move in moves.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            Drag(world, move);
            world.Run(2.4f);
        }
    }

    /// <summary>Makes a move with the pointer: "draw", "2T1" from dock 2 to topic dock 1, or "RD0" from the ready row to dock 0.</summary>
    static void Drag(World world, string move)
    {
        // Must be tested first: read as a dock, the letter d would become index 52.
        if (move == "draw")
        {
            world.Tap(PackCardControl.Ins.Pile.Top);
            return;
        }
        var table = TableManager.Ins;
        // One digit per dock, so only 0 to 9 can be named; '2' - '0' gives 2. The source must hold
        // a card.
        var from = move[0] == 'R' ? DockPackManager.Ins.DockRealyClick!.CardReady! : table.ListDockUnlock[move[0] - '0'].TopCard!;
        // A topic dock is aimed at by its own place, so it may be empty. A plain dock is aimed at
        // by its top card, so it needs one.
        var to = move[1] == 'T' ? table.ListDockTopicUnlock[move[2] - '0'].WorldPosition : table.ListDockUnlock[move[2] - '0'].TopCard!.WorldPosition;
        world.Drag(from.WorldPosition, to, .4f);
    }

    [Page("lesson-booster", false)]
    [Page("lesson-joker", true)]
    static void Booster(World world, bool isUsed)
    {
        Intro(world, 15, 7);
        BoosterManager.Ins.GetBooster(BoosterType.Joker)!.Amount = 2;
        UIManager.Ins.GetUI<GameplayUI>().UpdateBoosterDisplay();
        GamePlayManager.Ins.Lessons.TeachNewBooster(BoosterType.Joker);
        world.Run(4);
        // Stops with the lesson still pointing; the other page goes on to tap the place it points
        // at, which must be set by then.
        if (!isUsed) return;
        world.Tap(TutorialControl.Ins.PointsAt!.Value);
        world.Run(4.3f);
    }

    [Page("shown-move-tour", 1.4f)]
    [Page("shown-move", 4)]
    static void ShownMove(World world, float seconds)
    {
        HudPages.InLevel(world, number: 2);
        world.Run(5);
        GamePlayManager.Ins.Suggestion.EventBoosterSuggest();
        world.Run(seconds);
    }

    [Page("lesson-skip", 1.5f)]
    [Page("lesson-skip-later", 4)]
    static void Skip(World world, float seconds)
    {
        App.StartAtHome(world);
        world.Run(8);
        world.Tap(UIManager.Ins.GetUI<GameplayUI>().ButtonSkipTutorial);
        world.Run(seconds);
    }
}
