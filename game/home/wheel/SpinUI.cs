using System.Collections;

namespace Marrowick;

/// <summary>
/// The lucky wheel: a rewarded ad for a turn, three turns a day. The prize is the player's before the wheel moves; here they see it come.
/// </summary>
public sealed partial class SpinUI : CoveringUI
{
    const float c_Seconds = 4;
    const int c_Turns = 5;
    const float c_Light = .1f;

    bool m_Spinning;

    /// <summary>How dark it is on the wheel, from 0 to 1.</summary>
    float m_Dusk;

    public override bool IsOutdated => IsOfOtherLanguage;

    public override TopBar? Bar => m_Spinning ? TopBar.Hidden : TopBar.Plain;

    protected override void OnCreated()
    {
        m_Close.SetListener(() => Close(c_FadeTime));
        m_Spin.SetListener(WatchForSpin);
    }

    public override void Open()
    {
        base.Open();
        StopRoutines();
        m_Wheel.Face.Rotation = World.Current.Random.Int(180, 360);
        m_Wheel.Face.TurnTo(360, .75f).Ease(Ease.OutCubic);
        m_Spinning = false;
        this.EverySecond(() => ShowState(m_Spinning)); // at midnight the turns come back
        Run(RunLights());
    }

    /// <summary>Closes the screen, but not in the middle of a turn.</summary>
    public override void BackKey()
    {
        if (!m_Spinning) m_Close.Click();
    }

    void ShowState(bool spinning)
    {
        m_Spinning = spinning;
        var left = LuckySpin.SpinsLeftToday;
        foreach (var part in (Node[])[m_Close, m_Spin, m_Left]) Show(part, !spinning);
        foreach (var strip in m_Strips) Show(strip, spinning);
        m_Spin.Hue = left > 0 ? Hue.Gold : Hue.Grey;
        m_LeftText.Text = $"{left}/{LuckySpin.MaxSpinsPerDay}";

        static void Show(Node part, bool on)
        {
            if (part.ActiveSelf != on) part.Fade(on);
        }
    }

    /// <summary>Darkens the wheel when the last prize of the day has been seen in its colours.</summary>
    protected override void OnFrame()
    {
        var way = m_Spinning || LuckySpin.SpinsLeftToday > 0 || HighCanvas.Ins.IsLookedAt ? -2 : 2;
        m_Dusk = Math.Clamp(m_Dusk + way * World.Current.Clock.Delta, 0, 1);
        m_Wheel.Face.Tint = SkiaSharp.SKColors.Black.WithAlpha((byte)(90 * m_Dusk));
    }

    IEnumerator RunLights()
    {
        for (var i = 0; ; i++)
        {
            m_Wheel.Light(i % LuckyWheel.Switches);
            yield return c_Light;
        }
    }

    void WatchForSpin()
    {
        if (LuckySpin.SpinsLeftToday == 0)
        {
            Toast.Say("NotiSysterm_Out_of_turns_for_today");
            return;
        }
        IReadOnlyList<Reward> prize = [];
        var field = 0;
        WatchAd(new SendRewardData
        {
            levelReward = LevelManager.Ins.NumberText, button_name = "get1SpinByAds_button", reward_name = "spinTurn_1", reward_type = "spinTurn",
            value = 1, rewardPlacement = "popup_spinning",
        }, () => (field, prize) = LuckySpin.Ins.Spin(), () => Run(Turn(field, prize)));
    }

    /// <summary>Turns the wheel clockwise, slowly in and out, until the field stands at the top.</summary>
    IEnumerator Turn(int field, IReadOnlyList<Reward> prize)
    {
        ShowState(true);
        using var shield = GameManager.Ins.Block(this);
        m_Wheel.Face.KillTweens(); // the wheel may still be coming to rest from the last turn
        var from = m_Wheel.Face.Rotation % 360;
        var to = -360f * c_Turns - 45 * field;
        yield return Tween.Float(from, to, c_Seconds, TurnTo).Ease(Smoother).LinkActive(this);
        ShowState(false);
        foreach (var part in (Node[])[m_Close, m_Spin, m_Left]) part.PopIn(.3f);
        ShowPrize(prize);
    }

    /// <summary>Turns the wheel to this angle. Each border between two fields flicks the pointer.</summary>
    void TurnTo(float angle)
    {
        var passes = MathF.Floor(angle / 45 - .5f) != MathF.Floor(m_Wheel.Face.Rotation / 45 - .5f);
        m_Wheel.Face.Rotation = angle;
        if (!passes) return;
        AudioControler.Ins.PlayAudio(AudioControler.Click, .25f);
        m_Wheel.Pointer.KillTweens();
        m_Wheel.Pointer.Rotation = 16;
        m_Wheel.Pointer.TurnTo(0, .2f).Ease(Ease.OutBack);
    }

    static float Smoother(float t) => t * t * t * (t * (6 * t - 15) + 10);

    void ShowPrize(IReadOnlyList<Reward> prize)
    {
        Effects.Burst.PlayOn(m_Wheel, new Vector2(0, c_Size * .36f));
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        Rewards.Fly(prize, [m_Wheel.Pointer]);
    }
}
