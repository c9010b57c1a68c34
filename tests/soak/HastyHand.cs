/*
 * Plays through the pointer alone, so a move counts only if press, frames and release carry it.
 * Run gives each level a hand of its own, whose Play asks a Player for moves and hands them to
 * Draw or Drag. Both advance the world by Step, and Drag compares the board before and after. Lost
 * is the tally as well as the signal that ends a deal.
 */
namespace Marrowick.Soak;

/// <summary>Plays with the mouse and waits for no animation: in the frame of a release it is on its way to the next card.</summary>
sealed class HastyHand(Board board, float framesPerSecond, int seed)
{
    readonly Random m_Chance = new(seed);

    public int Drags { get; private set; }

    /// <summary>Number of valid drags that didn't move their cards at once.</summary>
    public int Lost { get; private set; }

    /// <summary>Plays each level the given number of times. Returns false if a drag was lost.</summary>
    public static bool Run(int first, int last, int deals, int cores, float framesPerSecond)
    {
        var levels = LevelRecipe.Load(Assets.Path("content/levels/levels.json"), TopicCatalogue.Shipped, Console.WriteLine);
        var (drags, lost) = (0, 0);
        Board.ForEach(first, Math.Min(last, levels.Count), cores, (board, number) =>
        {
            var hand = new HastyHand(board, framesPerSecond, number);
            for (var i = 0; i < deals; i++)
            {
                board.Start(levels[number - 1], number, 0, 1000 * number + i);
                MarketManager.Ins.ClosePages();
                hand.Play();
            }
            Interlocked.Add(ref drags, hand.Drags);
            Interlocked.Add(ref lost, hand.Lost);
        });
        Console.WriteLine($"{lost} of {drags} drags were lost at {framesPerSecond} frames a second");
        return lost == 0;
    }

    /// <summary>Plays until the level ends or a drag is lost.</summary>
    void Play()
    {
        var player = new Player(board, Habits.None, m_Chance);
        // Lost adds up over the deals of this hand, so only a rise since here ends the deal; the
        // next one is still played.
        var lost = Lost;
        while (Lost == lost && board.Game is { Counts.NumberTopic: > 0, Counts.currentStep: > 0 } && player.Choose() is { } move)
            if (move.IsDraw) Draw();
            else Drag(move);
    }

    void Draw()
    {
        for (var (tries, before) = (0, board.Pile.Count); board.Pile.Count == before; tries++)
        {
            if (tries > 100) throw new InvalidOperationException("the pile gives no card");
            World.Current.Pointer.Press(PackCardControl.Ins.Pile.Top);
            Step();
            World.Current.Pointer.Release();
            Step();
        }
    }

    void Drag(Move move)
    {
        var card = move.Run![^1];
        // A card may still be turning after the move before; the wait ends with an exception after
        // 1001 frames.
        for (var i = 0; !card.Effect.CardRenderP.FaceUp; i++)
        {
            if (i > 1000) throw new InvalidOperationException("a free card never turns");
            Step();
        }
        var pointer = World.Current.Pointer;
        var made = board.Game.Counts.MoveUse;
        var from = (card.Dock != null ? TopOf(card.Dock) : card.Parent!.WorldPosition) + Near(50);
        var to = (move.Topic?.WorldPosition ?? TopOf(move.Dock!)) + Near(50);
        pointer.Press(from);
        Step();
        // Between .08 and .28 seconds: 4 to 16 frames at 60 a second. At 10 it can be 0, and the
        // jump to the target below is then the whole way.
        var frames = (int)(framesPerSecond * (.08f + .2f * m_Chance.NextSingle()));
        for (var i = 1; i <= frames; i++)
        {
            pointer.MoveTo(Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }
        pointer.MoveTo(to);
        pointer.Release();
        // The pointer leaves before the frame runs, so the drop has to count where the button was
        // released.
        pointer.MoveTo(Near(900));
        Step();
        Drags++;
        // One of the move's two targets is null, so comparing both also proves that the card left
        // its old kind of place.
        if (board.Game.Counts.MoveUse != made + 1 || card.Dock != move.Dock || card.DockTopic != move.Topic) Lost++;
    }

    /// <summary>
    /// An empty dock gives place 0, a dock of five cards place 4.
    /// </summary>
    static Vector2 TopOf(DockControler dock) => dock.CardP.ToWorld(dock.PlaceOf(Math.Max(0, dock.ListCard.Count - 1)));

    void Step() => World.Current.Step(1 / framesPerSecond);

    Vector2 Near(float reach) => reach * new Vector2(2 * m_Chance.NextSingle() - 1, 2 * m_Chance.NextSingle() - 1);
}
