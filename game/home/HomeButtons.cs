using System.Collections;

namespace Marrowick;

/// <summary>
/// Buttons of all features on both sides of home: gifts and offers on the left, races and streaks on the right. To add a feature, put its
/// button into one of the two columns, which fill from the top.
/// </summary>
public class HomeButtons : Rect
{
    const float c_Margin = 30;
    const float c_Top = 356;
    const float c_Pitch = 168;

    /// <summary>Room above and below the columns. In a usual window seven buttons fit, and none covers the tag of the one above.</summary>
    const float c_AboveAndBelow = 856;

    readonly FeatureButton[] m_Left;
    readonly FeatureButton[] m_Right;

    /// <summary>Buttons that have places of their own in the scenery.</summary>
    readonly FeatureButton[] m_Around = [];

    public HomeButtons() : this(
        left:
        [
            new SeasonPassButton(), new HolidayPartyButton(), new DailyLoginButton(), new EndlessOfferButton(), new StarterPackButton(),
            new LimitedPackButton(), new IAP3SaleButton(), new DoubleSaleButton(), new RemoveAdsButton(),
        ],
        right:
        [
            new SkyStreakButton(), new ArenaRaceButton(), new ZeltoRushButton(), new RaceStreakButton(),
            new MissionStageButton(), new CoinManiaButton(),
        ])
    {
        var streak = Add(new CardStreakSign());
        streak.SetAnchor(.5f, 1).Anchored = new Vector2(0, -536);
        m_Around = [Stand(new SpinButton(), -404, 396), Stand(PiggyBank, 410, 377), Stand(Missions, 0, 0), streak];
    }

    public HomeButtons(FeatureButton[] left, FeatureButton[] right)
    {
        Stretch();
        m_Left = left;
        m_Right = right;
        foreach (var button in (FeatureButton[])[.. left, .. right]) Add(button);
    }

    public PiggyBankButton PiggyBank { get; } = new();
    public MissionButton Missions { get; } = new();

    /// <param name="x">Distance from the middle of the lower edge.</param>
    FeatureButton Stand(FeatureButton button, float x, float y)
    {
        Add(button).SetAnchor(.5f, 0).Anchored = new Vector2(x, y);
        return button;
    }

    protected override void OnEnabled()
    {
        this.EverySecond(Refresh);
        Run(HopInTurn());
    }

    protected override void OnResized()
    {
        if (Active) Refresh();
    }

    /// <summary>Lets one button after the other hop, to draw the eye, in another order each round.</summary>
    IEnumerator HopInTurn()
    {
        for (var pause = 1f; ; pause = 4)
        {
            yield return pause;
            FeatureButton[] shown = [.. m_Left.Concat(m_Right).Where(static button => button is { Active: true, IsLocked: false })];
            World.Current.Random.Shuffle(shown);
            foreach (var button in shown)
            {
                button.Hop();
                yield return 3f;
            }
        }
    }

    /// <summary>Screens of all features that can be entered now. Each is created when it is asked for.</summary>
    public IEnumerable<UICanvas> Screens => All<FeatureButton>().ToList().Where(static button => button is { ActiveSelf: true, IsLocked: false })
        .Select(static button => button.Screen).OfType<UICanvas>();

    /// <summary>Updates all buttons from their features, and arranges those that are shown.</summary>
    public void Refresh()
    {
        var (left, right) = (Refresh(m_Left), Refresh(m_Right)); // the first buttons of both columns stand side by side
        var pitch = MathF.Min(c_Pitch, (Height - c_AboveAndBelow) / Math.Max(left.Count, right.Count));
        for (var i = 0; i < left.Count; i++) left[i].At(c_Margin, c_Top + i * pitch);
        for (var i = 0; i < right.Count; i++) right[i].At(World.Width - c_Margin - FeatureButton.Side, c_Top + i * pitch);
        foreach (var button in m_Around) World.Current.Guard(() => button.Refresh(button.ShowsLocked));
    }

    /// <summary>Updates the buttons of one column, and returns those that are shown.</summary>
    static List<FeatureButton> Refresh(FeatureButton[] column)
    {
        var next = column.Where(button => button is { IsLocked: true, ShowsLocked: true, Level: <= EventConfig.Never }).MinBy(button => button.Level);
        foreach (var button in column) World.Current.Guard(() => button.Refresh(button == next));
        return [.. column.Where(static button => button.ActiveSelf)];
    }
}
