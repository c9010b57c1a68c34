namespace Marrowick;

/// <summary>The keeper of the stall says how many missions are done today, and when the next gift comes.</summary>
public sealed class MissionButton : FeatureButton
{
    /// <summary>Seconds after the last sign of the player.</summary>
    const double c_Away = 60;

    readonly Label m_Count;

    /// <summary>At the end of the tag: its time is that of the next gift, not what is left for the missions.</summary>
    readonly Image m_Gift;

    public MissionButton() : base(new SpeechBubble(Hue.Cream, SpeechBubble.Side.Down) { Tip = .14f }, 150, 84, 72)
    {
        Picture.Add(new Image(new Picture("bullseye"), 54, 54)).At(10, 15);
        m_Count = Picture.Add(new Label(Letters.OnCream(40), "", 66, 60)).At(71, 16);
        m_Gift = Picture.Add(new Image(new GiftBox(Hue.Coral, Hue.Gold), 48, 48) { Position = new Vector2(84, -70) });
        Notice.Wiggle();
    }

    /// <summary>Who taps him wants to hear what he says.</summary>
    public Rect Keeper { set => Reach = [Reach[0], value]; }

    public override int Level => GameSetting.Ins.LevelUnlockDailyReward;

    static MissionManager Manager => MissionManager.Ins;

    protected override FeatureSign Sign =>
        (Manager.Gift.Wait is { Ticks: > 0 } wait ? FeatureSign.Until(wait) : new FeatureSign()) with { Notice = Manager.HasNotice ? "!" : "" };

    public override UICanvas Screen => UIManager.Ins.GetUI<MissionUI>();

    /// <summary>
    /// A day may begin while home is open. Whoever looks at the missions takes those of the old one first, and while nobody is there, the
    /// endless hearts that these have won would run out unused. Each second, not as a screen goes: what is paid late would hold PLAY up.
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

    /// <summary>What was done on an earlier day and never claimed.</summary>
    public void PayLate()
    {
        Hop();
        var given = Rewards.Now(Manager.PaidLate);
        Rewards.Fly(given, [.. given.Select(_ => Picture)]);
        Manager.PaidLate.Clear();
    }
}
