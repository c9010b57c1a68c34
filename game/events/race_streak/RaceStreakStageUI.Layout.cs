namespace Marrowick;

public sealed partial class RaceStreakStageUI
{
    /// <summary>Distance of the player's rock from the lower edge, and of the prize from the upper one.</summary>
    const float c_Below = 604, c_Above = 478;

    /// <summary>Distance from the player's rock to the next one.</summary>
    const float c_Next = 332;

    /// <summary>While many rocks are left, the next one is this much closer and the prize this much higher: nothing hides it.</summary>
    const float c_Closer = 30, c_Higher = 68;

    readonly Fireworks m_Fireworks;
    readonly ScrollView m_View;
    readonly Rect m_Land;
    readonly List<ClimbStep> m_Steps = [];
    readonly List<ClimbMarker> m_Others = [];
    readonly CountingLabel m_Step, m_Teams;
    readonly Label m_Note;
    readonly BaseButton m_Tap;
    readonly Label m_Hint;
    ClimbMarker? m_Own;
    Image? m_Trail;

    public RaceStreakStageUI() : base(() => Climb.GetDisplayTime(), new InfoPanel("HowItWorks",
        (new ClimbIcon(), "Climb_Rule1"), (new HeartIcon(), "Climb_Rule2"), (new ChestIcon(), "Climb_Rule3")))
    {
        Place.Add(new Image(new PeakScene(1560, 470), 0, 0)).Stretch();
        m_Fireworks = Place.Add(new Fireworks());
        m_Land = new Rect(World.Width, 1920);
        m_View = Place.Add(new ScrollView(World.Width, 0, m_Land));
        m_View.Stretch();
        Place.Add(new Image(new HighSky(), World.Width, 180)).At(0, 0);
        Ribbon = Place.Add(new Rect(World.Width, 180)).At(0, 0);
        m_Step = Count(Ribbon.Add(new Counter(new PennantIcon(Hue.Coral), 176, 74)).At(190, 57), RaceStreakManager.Top);
        var teams = Ribbon.Add(new Counter(new Portrait("fox", Hue.Leaf), 234, 74)).At(408, 57);
        teams.Icon.Size = new Vector2(58);
        m_Teams = Count(teams, 100);
        Ribbon.Add(Clock).At(676, 57);
        var note = Place.Add(new Image(new NotePlate(Hue.Lagoon), 940, 116));
        note.SetAnchor(.5f, 0).Anchored = new Vector2(0, 124);
        m_Note = note.Add(new Label(Letters.On(Hue.Lagoon, 50) with { Drop = 0 }, "", 880, 100));
        m_Tap = Place.Add(new BaseButton { clickSFX = "" });
        m_Tap.Stretch();
        m_Hint = m_Tap.Add(new Label(Letters.On(Hue.Lagoon, 54) with { OutlineWidth = .24f }, "", 760).Say("TapToContinue"));
        m_Hint.SetAnchor(.5f, 0).Anchored = new Vector2(0, 244);
        m_Hint.Breathe(.05f);
    }

    static CountingLabel Count(Counter counter, int all) =>
        counter.Add(new CountingLabel(counter.Label.Look, value => $"{value}/{all}", counter.Label.Width, 74) { Position = counter.Label.Position });

    /// <summary>Creates all rocks from the player's up. Those below have fallen.</summary>
    void Build(int foot)
    {
        m_Land.DestroyChildren();
        m_Steps.Clear();
        m_Others.Clear();
        m_Trail = null;
        m_Fireworks.SetActive(foot == RaceStreakManager.Top);
        for (var number = RaceStreakManager.Top; number >= foot; number--) m_Steps.Insert(0, m_Land.Add(new ClimbStep(number, number == foot)));
        if (foot < RaceStreakManager.Top) TellPrize(m_Steps[^1]);
        Arrange();
    }

    /// <summary>Places all rocks by the height of the window, and scrolls to the player's.</summary>
    void Arrange()
    {
        var foot = m_Steps[0].Number;
        m_Land.Height = MathF.Max(m_View.Height, c_Below + c_Above - c_Higher + RiseOf(RaceStreakManager.Top, foot));
        foreach (var step in m_Steps)
        {
            step.SetAnchor(.5f, 0).Anchored = PlaceOf(step, foot);
            step.Zoom = SizeOf(step.Number, foot);
        }
        m_View.Offset = m_View.Range;
    }

    protected override void OnResized()
    {
        if (m_Steps.Count == 0) return;
        Arrange();
        if (m_Trail == null) return;
        m_Trail.Destroy();
        ShowTrail();
    }

    static void TellPrize(ClimbStep top)
    {
        var bubble = top.Rock.Add(new Bubble(290, 152, SpeechBubble.Side.Left, .62f, Hue.Cream)).At(552, -152);
        bubble.SetActive(true);
        bubble.Add(new IconLabel(new CoinIcon(), 58, Letters.Prize(56), 250, 70)).At(20, 17).Label.Show(static () => $"{Climb.Config.PoolCoin:N0}");
        bubble.Add(new Label(Letters.OnCream(36), "", 250, 50)).At(20, 86).Say("Climb_ForAll");
    }

    /// <summary>Returns the middle of a rock, from the middle of the lower edge.</summary>
    Vector2 PlaceOf(ClimbStep step, int foot)
    {
        var x = step.Number switch
        {
            var number when number == foot => 520,
            RaceStreakManager.Top => 500,
            6 => 800,
            var number => number % 2 == 0 ? 752 : 290,
        };
        return new Vector2(x - World.Width / 2, c_Below + RiseOf(step.Number, foot) - step.Height / 2);
    }

    /// <summary>Returns how high a rock floats above the player's. Few rocks fill the sky, many draw together below the prize.</summary>
    float RiseOf(int number, int foot)
    {
        if (number == foot) return number == RaceStreakManager.Top ? 300 : 0;
        var (room, all) = (m_View.Height - c_Below - c_Above, Plain(RaceStreakManager.Top));
        if (all <= room) return Plain(number) * room / all;
        const float next = c_Next - c_Closer;
        return next + (Plain(number) - c_Next) * MathF.Max(.66f, (room + c_Higher - next) / (all - c_Next));

        float Plain(int step) => c_Next + (step - foot - 1) * 130 + (step == RaceStreakManager.Top && step > foot + 1 ? 116 : 0);
    }

    /// <summary>Returns the scale of a rock. Where many draw together, those beyond the next one are smaller, so that none touch.</summary>
    float SizeOf(int number, int foot) =>
        number <= foot + 1 || number == RaceStreakManager.Top ? 1 : MathF.Min(1, (RiseOf(number, foot) - RiseOf(number - 1, foot)) / 112);

    /// <summary>Shows the way from the player's team to the next rock, as dots that light up one after the other.</summary>
    void ShowTrail()
    {
        if (m_Steps is not [var foot, var next, ..]) return;
        var isLast = next.Number == RaceStreakManager.Top;
        var way = next.Anchored.X > foot.Anchored.X || isLast ? 1 : -1;
        var from = new Vector2(foot.Anchored.X + 46 - 18 * way, c_Below + 108);
        var to = next.Anchored + new Vector2(isLast ? 236 : -74 * way, next.Height / 2 - 34);
        var size = new Vector2(MathF.Abs(to.X - from.X), to.Y - from.Y);
        m_Trail = m_Land.Add(new Image(null, size.X, size.Y) { Scale = new Vector2(way, 1) });
        m_Trail.SetAnchor(.5f, 0).Anchored = (from + to) / 2;
        var look = isLast ? new HopTrail(1.9f, .3f) : new HopTrail(-72 / size.X, -.3f); // the last trail leads around the coins to the prize
        Tween.Float(0, 12, 2.4f, dots => m_Trail.Look = look with { Dots = Math.Min(7, (int)dots) }).Ease(Ease.Linear).Loops(-1).LinkActive(m_Trail);
    }
}
