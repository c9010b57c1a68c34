/*
 * Lays out cards on a grid of five columns and five rows, each in another state, without a level
 * or a board in play. The managers go into the world first, then a zoomed table that holds the
 * cards. Open and Title make the two common kinds and Put places them. The first four rows are set
 * and left to settle; the last row is started afterwards, so its movements are caught halfway.
 */
namespace Marrowick.Gallery;

/// <summary>Real cards on the ground of the board, in all their states.</summary>
static class CardsPage
{
    [Page("cards")]
    static void Cards(World world)
    {
        // Added before any card is made, so the singletons that cards may ask for exist.
        foreach (var manager in (Rect[])
                 [new GameSave(), new DataGameManager(), new LevelManager(), new AudioControler(), new VisualGamePlayManager(), new BoardGround()])
            world.Root.Add(manager);
        var table = world.Root.Add(new Node { Zoom = TableManager.Unit });

        // The first row varies one picture card: plain, covered, under a shadow, turned over, and
        // both turned over and covered.
        Put(table, 0, 0, Open("pear"));
        var covered = Put(table, 1, 0, Open("pear"));
        covered.Effect.ChangeStateIconNoAnim(false);
        var under = Put(table, 2, 0, Open("pear"));
        under.Effect.ActiveShadowFaceACard(true, false);
        var back = Put(table, 3, 0, Open("pear"));
        back.Effect.ChangeFaceInstant(false);
        var coveredBack = Put(table, 4, 0, Open("pear"));
        coveredBack.Effect.ChangeFaceInstant(false);
        coveredBack.Effect.ChangeStateIconNoAnim(false);

        var title = Put(table, 0, 1, Title());
        title.Effect.ShowCount(3, 6);
        var coveredTitle = Put(table, 1, 1, Title());
        coveredTitle.Effect.ChangeStateIconNoAnim(false);
        Put(table, 2, 1, CardControler.Make(new DataImportLevel { StateCard = StateCard.Joker }));
        var held = Put(table, 3, 1, Open("banana"));
        held.Effect.UpCard();
        held.Effect.OpenNameTopicHover("Fruit");
        var heldTitle = Put(table, 4, 1, Title());
        heldTitle.Effect.UpCard();

        // Goes through the first three lock colours with the numbers 1, 2 and 3, one apiece.
        for (var i = 0; i < 3; i++)
        {
            var locked = Put(table, i, 2, Open("pear"));
            locked.Effect.ChangeFaceInstant(false);
            locked.ConfigLockKey(TypeMode.Lock, (TypeModeLockKey)i, i + 1, 3);
        }
        var coveredLock = Put(table, 3, 2, Open("pear"));
        coveredLock.Effect.ChangeFaceInstant(false);
        coveredLock.ConfigLockKey(TypeMode.Lock, TypeModeLockKey.Red, 1, 2);
        // Mark exists only after ConfigLockKey, so this can't move up.
        coveredLock.Mark!.Settle(false, false);

        // Key 0 stays as configured; key 1 is settled and covered, key 2 settled and turned over.
        for (var i = 0; i < 3; i++)
        {
            var key = Put(table, i, 3, Open("pineapple"));
            key.ConfigLockKey(TypeMode.Key, (TypeModeLockKey)i, 0);
            if (i == 0) continue;
            key.Mark!.Settle(false, false);
            if (i == 1) key.Effect.ChangeStateIconNoAnim(false);
            else key.Effect.ChangeFaceInstant(false);
        }
        // Lets the rows above come to rest before the last row begins to move.
        world.Run(.4f);

        var turning = Put(table, 0, 4, Open("watermelon"));
        var turned = Put(table, 1, 4, Open("watermelon"));
        turning.Effect.ChangeFace();
        // Turned over at once first, so that the animated turn starts from the back; the card
        // beside it starts from its face.
        turned.Effect.ChangeFaceInstant(false);
        turned.Effect.ChangeFace(.8f);
        var shrinking = Put(table, 2, 4, Open("watermelon"));
        shrinking.Effect.ChangeStateIcon(false);
        var refused = Put(table, 3, 4, Open("watermelon"));
        refused.EffectBackCard();
        // The shine starts later than its neighbours: it is .08 seconds old in the picture, they
        // are .23.
        world.Run(.15f);
        Put(table, 4, 4, Open("watermelon")).Effect.EffectShine();
        world.Run(.08f);
    }

    static CardControler Open(string picture) =>
        CardControler.Make(new DataImportLevel { StateCard = StateCard.Nomarl, SelectedTopic = "Fruit", NameSprite = picture });

    static CardControler Title() =>
        CardControler.Make(new DataImportLevel { StateCard = StateCard.Icon, SelectedTopic = "Fruit", NumberCardTopic = 6 });

    /// <summary>
    /// Centres the five columns on zero: column 0 lies at -6.04, column 2 at 0, column 4 at 6.04.
    /// Rows go from 9.5 for row 0 to -9.3 for row 4. Returns the card so the caller can change its
    /// state.
    /// </summary>
    static CardControler Put(Node table, int column, int row, CardControler card)
    {
        table.Add(card).Position = new Vector2((column - 2) * 3.02f, 9.5f - row * 4.7f);
        return card;
    }
}
