using System.Collections;

namespace Marrowick;

/// <summary>
/// Invites to the climb. While the team rests after a fall, the popup has no button and tells for how long. If the race has ended
/// meanwhile, it says so and invites to the next one.
/// </summary>
public sealed class RaceStreakPopUpUI : EventPopup
{
    readonly bool m_Rests = IsResting;
    readonly ClimbMarker m_Own;

    public RaceStreakPopUpUI()
        : base("Climb_Title", Message, Hue.Lagoon, IsResting ? 1020 : 1210, 640, hasButton: !IsResting, number: RaceStreakManager.Top)
    {
        View.Add(new Image(new PeakScene(518, 178), World.Width, 900)).At(-82, 0);
        (float, float, float, float, float)[] steps = [(44, 48, 400, 250, 140), (40, 260, 290, 220, 130), (60, 420, 160, 430, 220)];
        foreach (var (deep, x, y, width, height) in steps)
            Hero.Add(new Image(new SkyStep(deep), width, height)).At(x, y);
        Hero.Add(new Image(new SummitPrize(), 340, 290)).At(465, -100);
        m_Own = Hero.Add(new ClimbMarker(ClimbTeams.Own with { Turns = true }, 140)).Stand(173, 434);
        Hero.Add(new EventClock(Climb.GetDisplayTime)).At(52, 58); // added after the marker, which hops behind it
        StartButton.SetListener(Start);
    }

    static RaceStreakManager Climb => RaceStreakManager.Ins;

    static bool IsResting => Climb.GetRematchCooldownRemainingTime() > TimeSpan.Zero;

    static string Message
    {
        get
        {
            if (IsResting) return "Climb_Rest";
            return Climb.IsWaitingForRecycle ? "Climb_Over" : "Climb_Task";
        }
    }

    protected override string Jingle => m_Rests ? AudioControler.RaceStreakPopupOpen_PendingLose : base.Jingle;

    public override void Open()
    {
        if (Climb.IsWaitingForRecycle) Climb.OnContinueNextEvent();
        if (!Climb.CanStart) StartButton.Label.Say("System_OK"); // the player can join again tomorrow
        else if (!Climb.HasJoined) StartButton.Label.Say("Join");
        base.Open();
        Climb.MarkInvited();
        if (m_Rests) m_Own.Breathe(new Vector2(.04f, -.05f), 1.3f); // breathes deeply, because the team rests
        else Run(Hop());
        var canStart = Climb.CanStart;
        this.EverySecond(() =>
        {
            var isOutdated = m_Rests != IsResting || canStart != Climb.CanStart || Climb.IsWaitingForRecycle;
            if (!isOutdated || Leaving) return;
            CloseDirectly();
            UIManager.Ins.OpenUI<RaceStreakPopUpUI>();
        });
    }

    /// <summary>Lets the team hop to the next rock and back, again and again.</summary>
    IEnumerator Hop()
    {
        var home = m_Own.Position;
        while (true)
        {
            yield return 2f;
            yield return m_Own.Jump(home + new Vector2(197, 114), 90, 1, .6f);
            yield return 1.4f;
            yield return m_Own.Jump(home, 130, 1, .6f);
        }
    }

    void Start()
    {
        Close(c_FadeTime);
        if (Climb.TryStart()) UIManager.Ins.OpenUI<RaceStreakFindTeamUI>();
    }
}
