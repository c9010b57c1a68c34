/*
 * Puts hand-written card layouts on a real board and stops the world partway through play. A page
 * makes a TestBoard from text, sets managers or board data, sets off an action and runs for the
 * seconds given. Changes to level data go through the change callback of TestBoard, while those
 * that need existing docks or cards come after the constructor. Board supplies the common layout,
 * and other pages bring their own where the action needs particular cards.
 */
using Marrowick.Tests;

namespace Marrowick.Gallery;

/// <summary>The real board in play, in all level types and shapes, and at moments that pass quickly.</summary>
static class BoardPages
{
    [Page("board")]
    [Page("board-tall", Height = 2400)]
    [Page("board-wide", Width = 1920, Height = 1080)]
    internal static void Play(World world) => Board(world);

    /// <summary>
    /// The first text holds the columns, parted by bars, so this board has four. Columns and topics
    /// are addressed from 0.
    /// </summary>
    static TestBoard Board(World world) => new("#A1 #B1 #C1 A2 A3|#B2 #A4 #C2 #D1 B3 B4 B5|#D2 #D3 #D4 #E1 C:6|#E2 #E3 #E4 #E5 F1 F2",
        "A:5 A5|B:6 B6||", "D5 E6 F3", "F4", "D6 D7 D:7 E:6 F:4 C3 C4 C5 C6", world: world);

    /// <summary>
    /// The card back is added to those owned before it is chosen.
    /// </summary>
    [Page("board-playing-cards", "Awning")]
    [Page("board-playing-cards-night", "Night")]
    static void PlayingCards(World world, string back)
    {
        new TestBoard("#A1 #B1 #C1 A2 A3 J|#B2 #A4 #C2 #D1 12 11|#D2 #D3 #D4 #E1 C:6|#E2 #E3 #E4 #E5 F1 F2",
            "A:5 A5|B:6 B6||", "D5 E6 F3", "F4", "D6 D7 D:7 E:6 F:4 C3 C4 C5 C6", world: world);
        VisualGamePlayManager.Ins.AddBackCardHave(back);
        VisualGamePlayManager.Ins.ChangeBackCard(back);
    }

    /// <summary>A board on which three columns reach down to the ready row.</summary>
    const string c_Crowded = "#A2 #A3 E1|#B1 #B2 #B3 #B4 C1 C2 C3 C4 C5 C6 C7 C:7|#E2 #E3 #E:3 #B:4 D1 D2 D3 D4 D5 D6 D:6|#F1 #F2 #F3 #F:3 G1 G2 G3 G4 G5 G6 G:6";

    /// <summary>
    /// An empty layout means the common board; the crowded pages pass c_Crowded to show the cheer
    /// over long columns.
    /// </summary>
    [Page("board-cheer", .35f, "")]
    [Page("board-cheer-later", 1.2f, "")]
    [Page("board-cheer-crowded", .9f, c_Crowded)]
    [Page("board-cheer-crowded-tall", .9f, c_Crowded, Height = 2400)]
    static void Cheer(World world, float seconds, string docks)
    {
        var board = docks == "" ? Board(world) : new TestBoard(docks, "A:3 A1|||", world: world);
        FirebaseManager.Ins.AllowComboActive = true;
        // Reports five cards in a row to the same topic without moving any. Combos have to be
        // allowed beforehand.
        for (var i = 0; i < 5; i++) ComboManager.Ins.OnCardAddedToTopic(board.Topic(1).WorldPosition);
        world.Run(seconds);
    }

    [Page("board-hard")]
    static void Hard(World world)
    {
        new TestBoard("#A1 #B1 #C1 A2 A3|#B2 #A4 #C2 #D1 #D8|#D2 #D3 #D4 #E1 B3 B4|#E2 #E3 #E4 C:6|#E5 F1 F2", "A:6 A5 A6||B:6 B6 B7||", "D5 E6 F3", "F4",
            "D6 D7 D:8 E:6 F:4 C3 C4 C5 C6", world: world, change: board =>
            {
                // Sets the locks and glass as board data. Topic 1 gets 6 of 8 left on its glass,
                // topic 3 gets 3 of 8.
                board.DataLockKey = [TestBoard.Lock(1, 4), TestBoard.Key(2, 3)];
                foreach (var (dock, left) in ((int, int)[])[(1, 6), (3, 3)])
                    board.ListDataInDockTopic[dock] = new DockTopicState { LockGlass = true, MaxNumberLockGlass = 8, NumberLockGlass = left };
            });
        LevelManager.Ins.CurrenLevel!.Type = TypeLevel.Hard;
        // Runs after the board is built, since it walks the unlocked docks; those without a glass
        // animation are skipped.
        foreach (var dock in TableManager.Ins.ListDockTopicUnlock) dock.LockGlassAnim?.AnimLock();
        world.Run(2);
    }

    [Page("board-supperhard")]
    static void SupperHard(World world)
    {
        // Index 3 makes the fourth column the stacked one.
        var board = new TestBoard("#A1 #B1 #C1 A2|#B2 #A4 #C2|#D2 #D3 #D4 #E1 C:4|D6 C4 D7 F:1", "A:4 A5||", "D5", "E:1 D:6 B:2 C3 F1", world: world,
            change: board => board.ListStateCardInDock[3].StackCard = true);
        LevelManager.Ins.CurrenLevel!.Type = TypeLevel.SupperHard;
        // The ladybug must be brought before it can be sent anywhere. Its flight and the
        // possession both go to column 1, so the two agree.
        board.Table.BringLadybug();
        board.Table.Ladybug!.FlyToDock(board.Dock(1).WorldPosition);
        board.Dock(1).ModPossessionDock();
        world.Run(2);
    }

    [Page("board-deal", .32f)]
    [Page("board-deal-later", .75f)]
    static void Deal(World world, float seconds)
    {
        Board(world);
        // Cards are closed before the opening starts, so the deal plays again on a board that was
        // already laid out.
        Openning.Ins.CloseAllCard();
        GamePlayManager.Ins.OpeningEvent(null);
        world.Run(seconds);
    }

    [Page("board-drag")]
    static void Drag(World world)
    {
        var board = Board(world);
        // Carries the top card to the topic with nothing here to let it go, so the picture shows
        // it in hand.
        world.Hold(board.Dock(1).TopCard!.WorldPosition, board.Topic(1).WorldPosition, .5f);
        world.Run(.1f);
    }

    [Page("board-drag-column")]
    static void DragToColumn(World world)
    {
        var board = Board(world);
        // Aims 60 units along y from the top card of the target column, not straight at it.
        world.Hold(board.Dock(2).TopCard!.WorldPosition, board.Dock(3).TopCard!.WorldPosition + new Vector2(0, 60), .5f);
        world.Run(.1f);
    }

    [Page("board-feast", .55f)]
    [Page("board-feast-later", 1.2f)]
    [Page("board-feast-seal", 1.8f)]
    static void Feast(World world, float seconds)
    {
        // The move from column 0 to topic 0 sets off the feast. The run adds a second to the
        // page's number, so .55 is 1.55 seconds after the move.
        var board = new TestBoard("#B1 #D1 A2 A3|#B2 #D2|#D3", "A:5 A5 A6 A7||", "", "B:2 D:3", world: world);
        board.Move(0, topic: board.Topic(0));
        world.Run(1 + seconds);
    }

    [Page("board-magnet", BoosterType.Magnet, .9f)]
    [Page("board-magnet-later", BoosterType.Magnet, 1.4f)]
    [Page("board-choose-topic", BoosterType.ChooseTopic, 1.2f)]
    [Page("board-joker", BoosterType.Joker, .6f)]
    static void Booster(World world, BoosterType type, float seconds)
    {
        _ = new TestBoard("#B1 #D1 A2 A3|#B2 #D2|#D3", "A:6 A1||", "B3 B4 B5", "A4 A5", "B:5 D:3 A6", world: world);
        var booster = BoosterManager.Ins.GetBooster(type)!;
        (booster.Unlock, booster.Amount) = (true, 3);
        BoosterControler.Ins.StartBooster(type);
        world.Run(seconds);
    }
}
