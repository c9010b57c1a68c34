/*
 * Builds 24 rival markers and the player's own in the constructor; Open then starts Gather, which
 * hides them and lets them pop up one by one while a counter runs. Taps and the back key arrive in
 * GoOn, which asks m_Gathering whether that routine still runs. If so, it completes the scene at
 * once, otherwise it hands over to RaceStreakStageUI. RaceStreakPopUpUI opens this screen after
 * TryStart has succeeded, so the race has already begun here.
 */
using System.Collections;

namespace Marrowick;

/// <summary>All teams gather for the climb, the player's in their middle. A tap leads to the rocks.</summary>
public sealed class RaceStreakFindTeamUI : CoveringUI
{
    const int c_Near = 8, c_Far = 16;
    const float c_Gathering = 3;

    /// <summary>Angles of the inner ring's teams, in degrees. The gap at the upper right leaves room for the flag.</summary>
    static readonly float[] s_Near = [-112, -156, 162, 124, 90, 54, 16, -24];

    readonly List<ClimbMarker> m_Others = [];
    readonly ClimbMarker m_Own;
    readonly TitleRibbon m_Title;
    readonly CountingLabel m_Count;
    readonly Label m_Hint;
    readonly BaseButton m_Tap;
    readonly SoundSource m_Search = new() { Clip = AudioControler.RaceStreakFindingPlayer, Volume = .6f };
    Routine? m_Gathering;

    public RaceStreakFindTeamUI()
    {
        IsDestroyOnClose = true;
        Add(new Image(new CampScene(640), 0, 0) { Touch = true }).Stretch();
        var field = Add(new Rect(World.Width, 1920) { FollowsReader = false }); // the other teams leave room for the flag at the right
        field.SetAnchor(.5f, 1).Anchored = new Vector2(0, -960);
        field.Add(new Image(new Halo("#FFE36B", .8f), 560, 560)).At(260, 890);
        // Sorted by height on the screen, because later markers are drawn over earlier ones: teams
        // further down stand in front. Each place carries its number through the sort, so the look
        // from ClimbTeams.Rival stays with its place.
        foreach (var (x, y, i) in Enumerable.Range(0, c_Near + c_Far).Select(PlaceOf).OrderBy(static place => place.Y))
            m_Others.Add(field.Add(new ClimbMarker(ClimbTeams.Rival(i), 122)).Stand(x, y));
        m_Own = field.Add(new ClimbMarker(ClimbTeams.Own, 224)).Stand(540, 1296);
        m_Title = field.Add(new TitleRibbon(Hue.Lagoon, "Climb_Gathered", 760, 150)).At(160, 90);
        m_Count = field.Add(new CountingLabel(Letters.Prize(150), static value => $"{value}/100", 900, 170)).At(90, 281);
        m_Hint = Add(new Label(Letters.OnScene(68), "", 900).Say("TapToContinue"));
        m_Hint.SetAnchor(.5f, 0).Anchored = new Vector2(0, 94);
        m_Tap = Add(new BaseButton { clickSFX = "" });
        m_Tap.Stretch();
        m_Tap.SetListener(GoOn);
    }

    /// <summary>
    /// Numbers 0 to 7 take their angle from s_Near, 8 to 23 stand 22.5° apart on a wider ring, from
    /// 11° on. Y grows downwards, so number 4 at 90° stands right below the middle, at (540, 1494).
    /// </summary>
    static (float X, float Y, int Number) PlaceOf(int number)
    {
        var isNear = number < c_Near;
        var (sin, cos) = MathF.SinCos((isNear ? s_Near[number] : (number - c_Near) * 22.5f + 11) * MathF.PI / 180);
        return (540 + cos * (isNear ? 270 : 446), 1256 + sin * (isNear ? 238 : 452), number);
    }

    public override void Open()
    {
        base.Open();
        m_Gathering = Run(Gather());
    }

    IEnumerator Gather()
    {
        foreach (var other in m_Others) other.SetActive(false);
        m_Title.SetActive(false);
        m_Hint.SetActive(false);
        m_Own.SetActive(false);
        m_Count.Value = 1;
        yield return .4f;
        m_Own.PopUp();
        yield return .4f;
        AudioControler.Ins.Play(m_Search);
        var count = m_Count.CountTo(100, c_Gathering).Ease(Ease.Linear);
        List<ClimbMarker> order = [.. m_Others];
        order.Shuffle();
        foreach (var other in order)
        {
            other.PopUp();
            // The 24 pauses of 2.6 / 24, about .11 seconds each, add up to roughly .4 less than
            // the counter takes, so the last team arrives shortly before it reaches 100.
            yield return (c_Gathering - .4f) / order.Count;
        }
        yield return count;
        Welcome();
    }

    void Welcome()
    {
        AudioControler.Ins.PlayAudio(AudioControler.RaceStreakObjectStepReward, .5f);
        Effects.Confetti.PlayBehind(m_Title);
        m_Title.SetActive(true);
        m_Title.PopIn(.35f);
        m_Hint.Fade(true);
        m_Hint.Breathe(.05f);
    }

    public override void BackKey() => m_Tap.Click();

    /// <summary>Goes on to the rocks. While teams are still gathering, the first tap only brings the missing ones.</summary>
    void GoOn()
    {
        if (m_Gathering is { Running: true })
        {
            m_Gathering.Stop();
            m_Search.FadeOut(.2f);
            // The player's own marker is included, since a tap within the first .4 seconds comes
            // before it has popped up. Stopping the routine also skips its call of Welcome, which
            // therefore follows here.
            foreach (var late in m_Others.Append(m_Own).Where(static marker => !marker.Active)) late.PopUp();
            m_Count.Value = 100;
            Welcome();
            return;
        }
        Close(c_FadeTime);
        UIManager.Ins.OpenUI<RaceStreakStageUI>().Begin();
    }
}
