/*
 * Configure fills the popup with the heart count from before the loss, and .7 seconds later
 * ShowLostHeart plays the loss and has the current count shown from then on. Both buttons end in
 * Leave, which passes the next step, a new try or the way home, to the ads manager. A new try
 * needs a heart first.
 */
namespace Marrowick;

/// <summary>Tells the player that the level is lost, which is booked already. They try again or go home.</summary>
public sealed class LoseUI : PopupUI
{
    readonly Label m_Level;
    readonly HardSign m_Hard;
    readonly Image m_Heart;
    readonly Label m_Hearts;
    readonly TextButton m_Retry;
    readonly TextButton m_Home;
    readonly StreakBoxes m_Streaks;

    public LoseUI() : base("YouLose", 880, 900)
    {
        Frame.CloseButton.SetActive(false);
        Frame.AddHero(new Picture("fox"));
        m_Level = Sheet.Add(new Label(Letters.OnCream(Letters.Row), "", 700, 80)).At(90, 110);
        var window = Sheet.Add(new Image(new OfferPanel(Hue.Silver), 760, 350)).At(60, 210);
        m_Heart = window.Add(new Image(null, 176, 176) { Position = new Vector2(0, 10) });
        m_Hearts = m_Heart.Add(new Label(Letters.On(Hue.Coral, 84), "", 120, 110) { Position = new Vector2(0, 8) });
        window.Add(new Label(Letters.On(Hue.Silver, Letters.Body), "", 620, 60) { Position = new Vector2(0, -118) }.Say("HeartsLeft"));
        m_Hard = Sheet.Add(new HardSign()).At(290, 196);
        m_Home = Sheet.Add(new TextButton(Hue.Coral, "Tab_Home", 340) { NoticedAfter = .8f }).At(70, 640);
        m_Retry = Sheet.Add(new TextButton(Hue.Leaf, "TryAgain", 380) { NoticedAfter = .8f }).At(430, 640);
        m_Streaks = Add(new StreakBoxes());
        m_Retry.SetListener(OnRetryClick);
        m_Home.SetListener(OnHomeClick);
    }

    public override TopBar? Bar => TopBar.Plain;

    /// <summary>
    /// The cross is hidden, so the back key takes the same way as a tap on the home button.
    /// </summary>
    public override void BackKey() => m_Home.Click();

    static GamePlayManager Board => GamePlayManager.Ins;

    /// <param name="hearts">Number of hearts before the loss.</param>
    public void Configure(int hearts)
    {
        AudioControler.Ins.PlayAudio(AudioControler.LoseV2);
        AudioControler.Ins.PlayHaptic(HapticType.GameOver);
        ShowHearts(hearts);
        m_Level.Say("LevelNumber", LevelManager.Ins.Number);
        m_Hard.Show();
        m_Streaks.ShowLost();
        Tween.Call(.7f, ShowLostHeart).LinkActive(this);
        // Leave switches both buttons off, so they must come back on for the next loss.
        m_Retry.SetInteractable(true);
        m_Home.SetInteractable(true);
    }

    void ShowHearts(int hearts)
    {
        // Unlimited hearts have no number to show, so the icon changes and the text stays blank.
        var isUnlimited = CurrencyManager.Ins.IsUnlimited;
        m_Heart.Look = isUnlimited ? new LivesIcon() : new HeartIcon();
        m_Hearts.Text = isUnlimited ? "" : $"{hearts}";
    }

    /// <summary>Shows the loss of the heart. After that, hearts that come back are counted, too.</summary>
    void ShowLostHeart()
    {
        // Comes before the return, so that a player whose unlimited hearts run out while the popup
        // is open gets to see the count again.
        this.EverySecond(() => ShowHearts(CurrencyManager.Ins.Heart));
        if (CurrencyManager.Ins.IsUnlimited) return;
        m_Heart.PunchScale(-.2f, .4f, 2);
        m_Heart.ShakeTurn(.4f, 10, 12);
    }

    void OnRetryClick()
    {
        // Both buttons stay on here, so the player can tap again once a heart has been bought or
        // has come back.
        if (!CurrencyManager.Ins.HasHeart)
        {
            UIManager.Ins.OpenUI<LiveOutUI>();
            return;
        }
        Leave("popup_lose_replay", Board.PlayAgain);
    }

    void OnHomeClick() => Leave("popup_lose_quitHome", MarketManager.Ins.LeaveLevel);

    void Leave(string placement, Action go)
    {
        // Switched off before the ad is tried, so that a second tap can't leave twice or choose
        // the other way meanwhile.
        m_Retry.SetInteractable(false);
        m_Home.SetInteractable(false);
        Board.ChangeState(StateGamePlay.Transition);
        AdsManager.Ins.TryShowInterOnLeaving(placement, go);
    }
}
