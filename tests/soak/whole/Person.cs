namespace Marrowick.Soak;

/// <summary>
/// Somebody at the screen: taps and drags what can be seen, plays mostly sensibly, sometimes carelessly, and is at times in a hurry.
/// </summary>
sealed class Person(World world, Random random, Queue<string> deeds, Habits habits)
{
    const int c_Remembered = 60;

    /// <summary>Keys of the texts by which a screen asks for a tap anywhere.</summary>
    static readonly string[] s_Hints = ["TapToContinue", "TapToClaim", "Album_TapToOpen"];

    readonly Table m_Table = new();
    Player? m_Player;
    int m_Level = -1;
    bool m_IsCareless;

    /// <summary>True while a player who lives by days wants to buy one thing.</summary>
    public bool IsBuying { get; set; }

    /// <summary>Time at which there was last something to tap.</summary>
    public double LastChance { get; private set; } = world.Clock.RealTime;

    GamePlayManager Game => m_Table.Game;

    /// <summary>True if nothing lies over the board.</summary>
    public bool SeesBoard => Game.Active && world.TouchedAt(PackCardControl.Ins.Pile.Top) == null;

    static bool HasPlenty => BoosterManager.Ins.Boosters.Exists(booster => booster.Amount > 5);

    /// <summary>Looks at the screen, does one thing and waits a little.</summary>
    public void Act()
    {
        if (SeesBoard)
        {
            LastChance = world.Clock.RealTime;
            Play();
        }
        else
        {
            PressSomething();
        }
        Wait(random.Next(3) == 0 ? .05f : .2f + .6f * random.NextSingle());
    }

    void Wait(float seconds)
    {
        for (var frames = (int)(seconds * 30); frames >= 0; frames--) world.Step(1 / 30f);
    }

    void Note(string deed)
    {
        deeds.Enqueue($"{world.Clock.RealTime:0.0} {deed}");
        if (deeds.Count > c_Remembered) deeds.Dequeue();
    }

    bool Sometimes(double share) => random.NextDouble() < share;

    // On the board

    void Play()
    {
        if (m_Level != LevelManager.Ins.IndexLevel || m_Player == null)
        {
            m_Level = LevelManager.Ins.IndexLevel;
            m_IsCareless = habits == Habits.None && Sometimes(.15);
            m_Player = new Player(m_Table, habits.Today(random), random);
        }
        var bar = UIManager.Ins.GetUI<GameplayUI>();
        if (BoosterControler.Ins.IsChoosingTopic) TapAt(Any(m_Table.TopicDocks).WorldPosition, "a topic");
        else if (Sometimes(.006)) TapOn(bar.SettingButton);
        else if (Sometimes((HasPlenty ? .12 : .02) * (habits == Habits.None ? 1 : .1))) TapOn(Any(bar.boosterContainers));
        else if (Sometimes(.003)) TapAt(TableManager.Ins.DockBonus.WorldPosition, "the extra dock");
        else if (Sometimes(.01)) TapAt(Anywhere(), "anywhere");
        else if (Sometimes(.002)) PressSomething();
        else if ((m_IsCareless ? AnyMove() : m_Player.Choose()) is { } move) Make(move);
        else if (Sometimes(.1)) TapOn(bar.SettingButton);
        else if (Sometimes(.2)) TapOn(Any(bar.boosterContainers));
        else if (AnyMove() is { } any) Make(any);
        else m_Player = null;
    }

    Move? AnyMove() => m_Table.Moves() is { Count: > 0 } moves ? Any(moves) : null;

    void Make(Move move)
    {
        if (move.IsDraw) TapAt(PackCardControl.Ins.Pile.Top + Near(60), "the pile");
        else Drag(move);
    }

    bool IsFree => SeesBoard && !Game.BlockAllClick;

    /// <summary>Drags cards as soon as they can be seen. However fast that is, the move must count.</summary>
    void Drag(Move move)
    {
        var card = move.Run![^1];
        for (var i = 0; i < 30 && (!card.Effect.StateFace || move.Run.Exists(card => card.IsMoving)); i++) world.Step(1 / 30f);
        if (!card.Effect.StateFace || card.CardInDockReady && m_Table.Row[^1] != card) return; // the card is covered by the next one from the pile
        var to = move.Topic?.WorldPosition ?? move.Dock!.CardP.ToWorld(move.Dock.PlaceOf(Math.Max(0, move.Dock.ListCard.Count - 1)));
        var place = move.Topic != null ? $"topic {m_Table.TopicDocks.IndexOf(move.Topic)}" : $"dock {m_Table.Docks.IndexOf(move.Dock!)}";
        Note($"drags {card.SelectedTopic} {card.NameSprite} to {place}");
        var (made, isFree) = (Game.Counts.MoveUse, IsFree && card.StateCard != StateCard.Joker);
        world.Drag(card.WorldPosition + Near(50), to + Near(50), .1f + .25f * random.NextSingle());
        for (var i = 0; i < 10 && isFree && Game.Counts.MoveUse == made; i++) world.Step(1 / 30f);
        if (isFree && Game.Counts.MoveUse == made && IsFree) throw new Finding("a good move was refused");
    }

    // Outside of the board

    void PressSomething()
    {
        if (Sometimes(.03))
        {
            TapAt(Anywhere(), "anywhere");
            return;
        }
        var buttons = Reachable();
        if (buttons.Count == 0 && !IsAsked) return;
        LastChance = world.Clock.RealTime;
        if (buttons.Count == 0)
        {
            TapAt(Anywhere(), "anywhere");
            return;
        }
        var pulls = buttons.ConvertAll(Pull);
        var button = buttons[pulls.Pick(random.NextDouble() * pulls.Sum())];
        TapOn(button);
        if (button is PriceButton) IsBuying = false;
        if (!Sometimes(.1)) return;
        Wait(.15f * random.NextSingle());
        TapOn(button);
    }

    /// <summary>True if a screen asks for a tap anywhere.</summary>
    bool IsAsked => world.FindAll<Label>().Any(static label => label.Active && Array.Exists(s_Hints, hint => label.Text == Texts.Get(hint)));

    /// <summary>Returns the buttons that a tap would hit now.</summary>
    public List<BaseButton> Reachable() => [.. world.FindAll<BaseButton>().Where(button => button.Active && button.IsInteractable && Hits(button))];

    bool Hits(BaseButton button)
    {
        var middle = button.WorldMiddle;
        return MathF.Abs(middle.X) < World.Width / 2 && MathF.Abs(middle.Y) < world.Root.Height / 2 && world.TouchedAt(middle) == button;
    }

    /// <summary>Returns how much a button invites to be pressed. Players who live by days go where something waits.</summary>
    double Pull(BaseButton button)
    {
        if (habits != Habits.None && button is PriceButton) return IsBuying ? 1 : 0;
        if (habits != Habits.None && button is TextButton { Label.Text: var text } && text == Texts.Get("Claim")) return 8;
        if (button is TabContainer or CollectionCardContainer) return .1;
        for (Node? node = button; node != null; node = node.Parent)
            switch (node)
            {
                case HomeUI home when button == home.PlayButton: return 8;
                case HomeUI: return habits != Habits.None && button.All<CountBadge>().Any(badge => badge.Active) ? 3 : .3;
                case MarketPage: return .05;
                case AdBanner or HighCanvas: return .1;
                case PopupFrame frame: return button == frame.CloseButton ? 1.5 : 1;
            }
        return 1;
    }

    void TapOn(BaseButton button)
    {
        Node? screen = button;
        while (screen is { Parent: not null } and not (UICanvas or Overlay or HighCanvas or HomeTab)) screen = screen.Parent;
        var caption = button.Find<Label>() is { Text: var text } ? text : "";
        TapAt(button.WorldMiddle, $"{button.GetType().Name} \"{caption}\" of {screen!.GetType().Name}");
    }

    void TapAt(Vector2 place, string what)
    {
        Note("taps " + what);
        world.Tap(place);
    }

    T Any<T>(IReadOnlyList<T> list) => list[random.Next(list.Count)];

    Vector2 Near(float reach) => new(reach * (2 * random.NextSingle() - 1), reach * (2 * random.NextSingle() - 1));

    Vector2 Anywhere() => new(World.Width * (random.NextSingle() - .5f), world.Root.Height * (random.NextSingle() - .5f));
}
