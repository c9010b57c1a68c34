namespace Marrowick;

/// <summary>Button at home that leads to the missions, with the number of those done today and the time until the next gift.</summary>
public sealed class MissionButton : FeatureButton
{
    /// <summary>Seconds without a sign of the player after which they count as away.</summary>
    const double c_Away = 60;

    readonly Label m_Count;

    /// <summary>Gift at the end of the tag: the time there is that of the next gift, not what is left for the missions.</summary>
    readonly Image m_Gift;

    public MissionButton() : base(new SpeechBubble(Hue.Cream, SpeechBubble.Side.Down) { Tip = .14f }, 150, 84, 72)
    {
        Picture.Add(new Image(new Picture("bullseye"), 54, 54)).At(10, 15);
        m_Count = Picture.Add(new Label(Letters.OnCream(40), "", 66, 60)).At(71, 16);
        m_Gift = Picture.Add(new Image(new GiftBox(Hue.Coral, Hue.Gold), 48, 48) { Position = new Vector2(84, -70) });
        Notice.Wiggle();
    }

    /// <summary>Keeper of the stall, to whom the speech bubble belongs. A tap on him counts as one on the button.</summary>
    public Rect Keeper { set => Reach = [Reach[0], value]; }

    public override int Level => GameSetting.Ins.LevelUnlockDailyReward;

    static MissionManager Manager => MissionManager.Ins;

    protected override FeatureSign Sign =>
        (Manager.Gift.Wait is { Ticks: > 0 } wait ? FeatureSign.Until(wait) : new FeatureSign()) with { Notice = Manager.HasNotice ? "!" : "" };

    public override UICanvas Screen => UIManager.Ins.GetUI<MissionUI>();

    /// <summary>
    /// Begins a new day of missions while home is open, and pays what the old one has left. This waits while the player looks at the
    /// missions, or is away and would lose endless hearts. It is checked every second, because a check only when a screen closes would hold
    /// up PLAY.
    /// </summary>
    protected override void OnEnabled() => this.EverySecond(() =>
    {
        var isThere = World.Current.Clock.RealTime < World.Current.LastSeen + c_Away;
        if (isThere && !UIManager.Ins.IsOpened<MissionUI>()) Manager.RefreshIfNewDay();
        if (Manager.PaidLate.Count > 0) UIManager.Ins.GetUI<HomeUI>().Show([HomeSteps.PaidLate]);
    });

    protected override void BringUpToDate()
    {
        m_Count.Text = $"{Manager.ClaimedMissions}/{Manager.Missions.Count}";
        m_Gift.SetActive(Manager.Gift.Wait > TimeSpan.Zero);
    }

    /// <summary>Shows how rewards of an earlier day, which were never claimed, fly to the purse.</summary>
    public void PayLate()
    {
        Hop();
        var given = Rewards.Now(Manager.PaidLate);
        Rewards.Fly(given, [.. given.Select(_ => Picture)]);
        Manager.PaidLate.Clear();
    }
}
