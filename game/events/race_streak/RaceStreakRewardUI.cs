/*
 * Lays out the player's team, its rivals and the sentences from the survivor count that
 * RaceStreakManager draws. Open keeps the remaining time up to date and runs Celebrate, which
 * brings in the amount, the claim button and then the rivals. A press anywhere, the button and the
 * back key lead to Claim, which lets coins fly and runs Leave to close the screen.
 * RaceStreakManager.PayShare books the coins, so the claim here is only for show, and
 * PlayWinPresentation waits until this screen is closed.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Shows the player's team at the top, with others that have reached it. Its share of the prize is in the purse already.</summary>
public sealed class RaceStreakRewardUI : CoveringUI
{
    /// <summary>Places of the other teams, in the order in which they are taken.</summary>
    static readonly (float X, float Y)[] s_Places =
    [
        (96, 1290), (984, 1290), (286, 1300), (794, 1300), (160, 1190), (920, 1190), (186, 1386), (894, 1386), (370, 1386), (710, 1386), (304, 1190),
    ];

    readonly List<ClimbMarker> m_Others = [];
    readonly TitleRibbon m_Title;
    readonly IconLabel m_Amount;
    readonly Label m_Next;
    readonly TextButton m_Claim;
    /// <summary>
    /// Set in Claim and not reset: it blocks a second claim and switches Bar.
    /// </summary>
    bool m_IsTaken;

    public RaceStreakRewardUI()
    {
        IsDestroyOnClose = true;
        Add(new Image(new PeakScene(1500, 900, Evening: true), 0, 0) { Touch = true }).Stretch();
        var anywhere = Add(new BaseButton());
        anywhere.Stretch();
        anywhere.SetListenerOnPointerDown(Claim);
        var stage = Add(new Rect(World.Width, 1920));
        stage.Add(new Fireworks(4, (-470, 620, 280, Hue.Gold), (470, 610, 290, Hue.Coral), (-340, 170, 340, Hue.Lagoon),
            (340, 180, 370, Hue.Leaf), (-480, 0, 220, Hue.Plum), (480, -40, 220, Hue.Gold))); // no firework crosses the amount or the sentence
        stage.Add(new Image(new SkyStep(290), 1040, 560)).At(20, 1090);
        stage.Add(new Image(new Halo("#FFE36B", .8f), 900, 900)).At(90, 450);
        stage.Add(new Image(new ChestIcon(ChestIcon.Metal.Gold, Open: true), 410, 410)).At(335, 695);
        // The player's team is taken off the count, so a lone survivor gets no rivals, and at most
        // 11 find a place. Numbers are given before the sort: with 4 survivors, the first three
        // places get rivals 21, 22 and 23, which follow the 7 × 3 that fall on the way. Sorting by
        // Y puts the lower ones in front.
        foreach (var (i, (x, y)) in s_Places.Take(Climb.GetSurvivorCount() - 1).Index().OrderBy(static place => place.Item.Y))
        {
            var rival = ClimbTeams.Rival(RaceStreakManager.Top * ClimbTeams.Fallen + i);
            m_Others.Add(stage.Add(new ClimbMarker(rival, 138)).Stand(x, y));
        }
        stage.Add(new ClimbMarker(ClimbTeams.Own, 214)).Stand(540, 1372);
        m_Title = stage.Add(new TitleRibbon(Hue.Gold, "Climb_Won", 760, 150)).At(160, 90);
        m_Amount = stage.Add(new IconLabel(new CoinIcon(), 150, Letters.Prize(180), 900, 200)).At(90, 290);
        var note = stage.Add(new Image(new NotePlate(Hue.Plum), 860, 150)).At(110, 510);
        AddLine(14).Say("Climb_Share", Climb.GetSurvivorCount() - 1);
        m_Next = AddLine(74);
        m_Claim = stage.Add(new TextButton(Hue.Leaf, "Claim", 560, 168)).At(260, 1690);
        m_Claim.SetListener(Claim);

        Label AddLine(float y) => note.Add(new Label(Letters.On(Hue.Plum, 44) with { Drop = 0 }, "", 810, 62)).At(25, y);
    }

    public override TopBar? Bar => m_IsTaken ? TopBar.Plain : TopBar.Hidden;

    static RaceStreakManager Climb => RaceStreakManager.Ins;

    public override void Open()
    {
        base.Open();
        this.EverySecond(() => m_Next.Say("Climb_Next", Help.FormatTimeSpanFull(Climb.GetRemainingTime()))); // home has no button for it until then
        Run(Celebrate());
    }

    IEnumerator Celebrate()
    {
        foreach (var other in m_Others) other.SetActive(false);
        m_Claim.SetActive(false);
        AudioControler.Ins.PlayAudio(AudioControler.RaceStreakObjectFinishReward, .5f);
        // The share is the pool divided by the survivors, rounded down: a pool of 1000 for 3 teams
        // counts up to 333.
        Tween.Float(0, Climb.GetStageRewardShareCoin(), .9f, coins => m_Amount.Label.Text = $"{(int)coins:N0}").LinkActive(this);
        yield return c_Fresh;
        m_Claim.SetActive(true);
        m_Claim.PopIn(.3f);
        yield return .3f;
        foreach (var other in m_Others)
        {
            other.PopUp();
            yield return .1f;
        }
    }

    void Claim()
    {
        // The button is inactive until Celebrate shows it, so an early press anywhere on the
        // screen does nothing and can't cut the celebration short.
        if (m_IsTaken || !m_Claim.ActiveSelf) return;
        m_IsTaken = true;
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        Rewards.Fly([new Reward(RewardType.Coin, Climb.GetStageRewardShareCoin())], [m_Amount]);
        Run(Leave());
    }

    /// <summary>Closes the screen after the coins have landed: over a level the purse only shows on this screen.</summary>
    IEnumerator Leave()
    {
        m_Title.FadeTo(0, c_FadeTime);
        m_Claim.SetActive(false);
        // The pause comes before the check on purpose: if the count were still 0 when the wait
        // below begins, that wait would end at once and the screen would close too early.
        yield return .3f;
        yield return new Wait.Until(static () => HighCanvas.Ins.PopupIconHudPushCount == 0, 3);
        yield return .5f;
        Close(c_FadeTime);
    }

    public override void BackKey() => m_Claim.Click();
}
