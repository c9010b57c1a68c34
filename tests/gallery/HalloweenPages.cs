/*
 * Shows the board, its ice and the event screens on the evening of 31 October 2026. Open does the
 * work for the board: it sets the clock, builds a test board with two iced topics, changes the
 * level type, loads the level anew and plays its opening. Play, ComeIn and Hit differ in how long
 * they let that run and in what they do next. Intro and Announce go their own way, without that
 * board.
 */
using Marrowick.Tests;

namespace Marrowick.Gallery;

/// <summary>The board around Halloween, and moments of its ice that pass quickly.</summary>
static class HalloweenPages
{
    /// <summary>
    /// Must be on the clock before a board or lesson is made, so that the date is read as
    /// Halloween.
    /// </summary>
    static readonly DateTime s_Evening = new(2026, 10, 31, 20, 0, 0, DateTimeKind.Local);

    [Page("halloween-normal", TypeLevel.Normal)]
    [Page("halloween-tall", TypeLevel.Normal, Height = 2400)]
    [Page("halloween-wide", TypeLevel.Normal, Width = 1920, Height = 1080)]
    [Page("halloween-hard", TypeLevel.Hard)]
    [Page("halloween-supperhard", TypeLevel.SupperHard)]
    static void Play(World world, TypeLevel type) => Open(world, type, seconds: 4);

    [Page("halloween-spider", 1.9f)]
    [Page("halloween-shine", 3.52f)]
    static void ComeIn(World world, float seconds) => Open(world, TypeLevel.Normal, seconds);

    [Page("halloween-hit", 1, .12f)]
    [Page("halloween-hit-later", 1, .6f)]
    [Page("halloween-last-hit", 4, .14f)]
    [Page("halloween-last-hit-later", 4, .45f)]
    static void Hit(World world, int hits, float seconds)
    {
        Open(world, TypeLevel.Normal, seconds: 5);
        for (var i = 1; i <= hits; i++)
        {
            // Earlier hits follow one another at once; two seconds pass before the last, so they
            // have died down and the picture shows that one alone. With four hits, the pause comes
            // after the third.
            if (i == hits) world.Run(2);
            TableManager.Ins.TriggerLockGlass(1);
            TableManager.Ins.TriggerAnimLockGlassBreak();
        }
        world.Run(seconds);
    }

    [Page("halloween-intro")]
    static void Intro(World world)
    {
        world.Clock.Set(s_Evening);
        LessonPages.Intro(world, 27, 3.5f);
    }

    [Page("halloween-start", 30, 2.6f)]
    [Page("halloween-start-early", 30, .42f)]
    [Page("halloween-start-newcomer", 5, 2.6f)]
    [Page("halloween-start-tall", 30, 2.6f, Height = 2400)]
    static void Announce(World world, int level, float seconds)
    {
        // The level is set before the announcement opens, so that 5 can show what a newcomer sees
        // and 30 a player further on.
        TestBoard.Headless(world);
        LevelManager.Ins.IndexLevel = level;
        UIManager.Ins.OpenUI<HalloweenStartEvent>();
        world.Run(seconds);
    }

    /// <summary>Opens a level of this type around Halloween, and lets it run for some seconds.</summary>
    static void Open(World world, TypeLevel type, float seconds)
    {
        world.Clock.Set(s_Evening);
        var board = new TestBoard("#A1 #B1 #C1 A2 A3|#B2 #A4 #C2 #D1 B3 B4|#D2 #D3 #D4 #E1 C:6|#E2 #E3 #E4 #E5 F1 F2", "A:5 A5||B:6 B6|", "D5 E6 F3", "F4",
            "D6 D7 D:7 E:6 F:4 C3 C4 C5 C6", world: world, change: board =>
            {
                // Topic 1 starts with all 8 left on its ice, topic 3 with 4 of 8.
                foreach (var (dock, left) in ((int, int)[])[(1, 8), (3, 4)])
                    board.ListDataInDockTopic[dock] = new DockTopicState { LockGlass = true, MaxNumberLockGlass = 8, NumberLockGlass = left };
            });
        // The type has to be changed in the stored data before LoadLevel reads level 20; changing
        // it later would miss the load.
        LevelManager.Ins.ListLevelBase.AllLevelData[20].Type = type;
        board.Level.LoadLevel(20, true);
        // Closing the cards first lets the opening turn them up again. The seconds are counted
        // from here.
        Openning.Ins.CloseAllCard();
        board.Level.OpeningEvent(null);
        world.Run(seconds);
    }
}
