using System.Collections;

namespace Marrowick;

/// <summary>
/// Celebrates a won level. The win and its coins are booked already; this screen shows them. How the player takes them and where they go on
/// stands in WinUI.Claims.cs.
/// </summary>
public sealed partial class WinUI : UICanvas
{
    const float c_Cheering = 1.4f;

    /// <summary>Least seconds of cheering, also for hasty players: until the ribbon has unrolled.</summary>
    const float c_LeastCheering = .6f;

    /// <summary>Seconds until the popup can be read, and pressed.</summary>
    const float c_Unfolding = .4f;

    bool m_Skipped;

    static GamePlayManager Board => GamePlayManager.Ins;
    static HomeUI Home => UIManager.Ins.GetUI<HomeUI>();

    static bool IsTutorial => Board.IswinTutorial || Board.TutorialRetry;

    /// <summary>Closes the screen when the next level lies on the board, behind the cover.</summary>
    protected override void OnEnabled() => this.Listen<OnStarLevel>(_ => CloseDirectly());

    public override void Open()
    {
        base.Open();
        Board.ChangeState(StateGamePlay.Win);
        m_Claimed = m_PaysHere = false;
        var offersDouble = !IsTutorial && !FirebaseManager.Ins.BoolOffRewardAdsX2Coin;
        m_Reward.SetActive(!Board.TutorialRetry);
        m_Fox.SetActive(Board.TutorialRetry);
        m_Claim.SetActive(!IsTutorial);
        m_ClaimX2.SetActive(offersDouble);
        m_Continue.SetActive(IsTutorial);
        PlaceClaim(offersDouble);
        m_Streaks.Hide();
        m_Stage.KillTweens();
        m_Stage.Anchored = Vector2.Zero;
    }

    public void Configure(int NumberCoinReward, int NumberLevel)
    {
        m_LevelText.Say("LevelComplete", Board.TutorialRetry ? 1 : NumberLevel);
        m_ClaimX2.Label.Say("ClaimCoins", 2 * Board.WinPrize);
        m_Claim.Label.Say("ClaimCoins", Board.WinPrize);
        m_RewardText.Value = 0;
        m_Prize.Rest().Alpha = 1;
        m_Frame.Look = new Frame(LevelTheme.Of(LevelManager.Ins.CurrenType).Plaque);
        m_Hard.Show();
        ShowTopics();
        Run(WinSequence(NumberCoinReward));
    }

    /// <summary>Hurries the cheering and takes what was won, as at every other prize.</summary>
    public override void BackKey() => (m_Skip.Active ? m_Skip : m_Continue.Active ? m_Continue : m_Claim).Click();

    public void BurstFrom(Vector2 box) => m_Effects.Burst(box);

    void SetInteractable(bool on)
    {
        m_Claim.SetInteractable(on);
        m_ClaimX2.SetInteractable(on);
        m_Continue.SetInteractable(on);
    }

    void ShowTopics()
    {
        var titles = LevelManager.Ins.CurrenLevel?.ListData.Where(card => card.StateCard == StateCard.Icon).Take(m_Cards.Length).ToList() ?? [];
        for (var i = 0; i < m_Cards.Length; i++)
        {
            m_Cards[i].SetActive(i < titles.Count);
            if (i < titles.Count) m_Cards[i].Show(DataGameManager.Ins.GetTopicByname(titles[i].SelectedTopic), titles[i].NumberCardTopic);
        }
    }

    // The show

    /// <summary>Cheers first, then shows the popup. A tap leads there at once.</summary>
    IEnumerator WinSequence(int reward)
    {
        m_Skipped = false;
        m_Popup.SetActive(false);
        Bakery.Prepare(m_Popup);
        m_Skip.SetActive(true);
        Cheer();
        yield return c_LeastCheering;
        yield return new Wait.Until(() => m_Skipped, c_Cheering - c_LeastCheering);
        m_Skip.SetActive(false);
        m_Logo.DeactiveAnimation();
        m_Effects.Hush();
        if (!Board.TutorialRetry) yield return RaceStreakManager.Ins.PlayWinPresentation();
        ShowPopup(reward);
        Board.EndWin();
    }

    void Cheer()
    {
        m_Effects.PlayEffect();
        Alpha = 0;
        this.FadeTo(1, .2f);
        m_Ribbon.Scale = new Vector2(0, 1);
        m_Ribbon.ScaleTo(Vector2.One, .4f).Ease(Ease.OutBack).Delay(.1f);
        m_Logo.ActiveAnimation();
        foreach (var card in m_Cards) card.Zoom = 0;
    }

    void ShowPopup(int reward)
    {
        AudioControler.Ins.PlayAudio(AudioControler.Win, .3f);
        m_Popup.SetActive(true);
        m_Popup.KillTweens();
        m_Popup.Scale = new Vector2(1, 0);
        m_Popup.ScaleTo(Vector2.One, .35f).Ease(Ease.OutBackBy(1.2f));
        SetInteractable(false);
        Tween.Call(c_Unfolding, () => SetInteractable(true)).LinkActive(this);
        for (var i = 0; i < m_Cards.Length; i++) m_Cards[i].ScaleTo(i == 2 ? 1.25f : 1.04f, .35f).Ease(Ease.OutBackBy(2)).Delay(.18f + .08f * i);
        m_Fox.PopIn(.45f, 2).Delay(.3f);
        if (Board.TutorialRetry) return;
        if (m_Streaks.ShowWin()) m_Stage.AnchorTo(new Vector2(0, 74), .35f);
        m_RewardText.CountTo(reward);
        var pack = CollectionManager.Ins.PackOf(LevelManager.Ins.CurrenType);
        m_Pack.SetActive(pack != null);
        if (pack is { } foil) m_Pack.Look = new PackIcon(foil);
        m_Pack.PopIn(.3f).Delay(.5f);
        var combo = StreakManager.Ins.CoinStrick;
        m_ComboTab.SetActive(combo > 0);
        m_Heap.Position = new Vector2(combo > 0 ? 78 : 0, 40); // makes room for the tab
        if (combo == 0) return;
        m_ComboTab.Label.Text = $"+{combo}";
        m_ComboTab.PopIn(.3f).OnDone(() => PourIn(combo, reward));
    }

    /// <summary>Lets the combo's coins flow into the prize: one number falls, the other rises.</summary>
    void PourIn(int combo, int reward) =>
        m_Prize.Add(new PrizeFlight(new CoinIcon(), m_ComboTab.WorldPosition, () => m_RewardText.WorldPosition, combo, (number, all) =>
        {
            var landed = combo * (number + 1) / all;
            m_ComboTab.Label.Text = $"+{combo - landed}";
            m_RewardText.Value = reward + landed;
            m_RewardText.Rest().PunchScale(.1f, .2f, 4);
            if (landed < combo) return;
            m_ComboTab.ScaleTo(0, .2f).Ease(Ease.InBack);
            m_Heap.MoveX(0, .3f).Ease(Ease.OutBack).Delay(.1f);
        }, 60));
}
