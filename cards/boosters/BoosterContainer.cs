using System.Collections;

namespace Marrowick;

/// <summary>Button of a booster under the board. It shows how many there are or what one costs, and uses or sells it.</summary>
public sealed partial class BoosterContainer : BaseButton
{
    /// <summary>Most seconds that a tap waits until the cards lie still.</summary>
    const float c_Patience = 3;

    Tween? m_NotYet;
    Routine? m_Tap;
    (Mark Mark, int Amount) m_Shown;

    public Booster? Booster { get; private set; }

    /// <summary>True if the button shows no lock.</summary>
    public bool IsOpen => m_Icon.ActiveSelf;

    /// <summary>True while the button is dark, because the booster can't be used on this board.</summary>
    public bool IsBlackPanelActive { get; private set; }

    static GamePlayManager Board => GamePlayManager.Ins;
    static BoosterControler Boosters => BoosterControler.Ins;

    /// <summary>What the button shows beside the booster: how many there are, or how to get one.</summary>
    enum Mark { Padlock, Count, Plus, Price, Ad }

    /// <summary>What the button must show. It is checked in each frame, as boosters and coins come and go in many places.</summary>
    (Mark Mark, int Amount) Now => (MarkOf(Booster!), Booster!.Amount);

    static Mark MarkOf(Booster booster)
    {
        if (!booster.Unlock) return Mark.Padlock;
        if (booster.Amount != 0) return Mark.Count;
        if (!FirebaseManager.Ins.AllowNewRuleBuyBooster) return Mark.Plus;
        var canPay = CurrencyManager.Ins.Coin >= booster.BoosterPrice;
        return canPay || FirebaseManager.Ins.BoolOffRewardAdsBooster ? Mark.Price : Mark.Ad;
    }

    protected override void OnFrame()
    {
        if (Booster != null && m_Shown != Now) Configure(Booster);
    }

    public void Configure(Booster booster)
    {
        Booster = booster;
        m_NotYet?.Kill();
        if (!booster.Unlock && booster.BoosterLevelUnlock < LevelManager.Ins.Number) booster.Unlock = true;
        m_Shown = Now;
        Face!.Look = booster.Unlock ? m_Free : s_Locked;
        m_Icon.Look = booster.BoosterIcon;
        m_Icon.SetActive(booster.Unlock);
        m_Cover.SetActive(booster.Unlock);
        m_LevelText.Say("OpensAt", booster.BoosterLevelUnlock);
        m_LevelText.SetActive(!booster.Unlock);
        m_CountText.Text = $"{m_Shown.Amount}";
        m_PriceText.Text = $"{booster.BoosterPrice}";
        m_Padlock.SetActive(m_Shown.Mark == Mark.Padlock);
        m_Count.SetActive(m_Shown.Mark == Mark.Count);
        m_Plus.SetActive(m_Shown.Mark == Mark.Plus);
        m_Price.SetActive(m_Shown.Mark == Mark.Price);
        m_AdIcon.SetActive(m_Shown.Mark == Mark.Ad);
    }

    public void SetBlackPanel(bool ActiveType)
    {
        IsBlackPanelActive = ActiveType;
        m_Cover.KillTweens();
        m_Cover.FadeTo(ActiveType ? .55f : 0, .3f);
    }

    /// <summary>True while a press does nothing: the booster is still at work, or undo has just ended the choice of a topic.</summary>
    bool IsOnItsWay
    {
        get
        {
            if (Booster == null) return false;
            if (IsUndo) return Boosters.IsChoiceOpen;
            return Boosters.IsServing && Boosters.stateBooster == Booster.BoosterType;
        }
    }

    void BoosterClick()
    {
        if (Booster == null || !Board.TakesHelp) return;
        if (!Booster.Unlock) ShowNotYetText();
        else if (IsUndo && LastMove == null) ShowNotice(Booster);
        else if (MustWait)
        {
            m_Tap?.Stop();
            m_Tap = Run(ClickWhenStill());
        }
        else if (Booster.Amount != 0) Use();
        else Buy();
    }

    bool IsUndo => Booster!.BoosterType == BoosterType.Undo;

    static DataActionDo? LastMove => CommadBoosterUndo.Ins.Last;

    bool MustWait => IsUndo ? Board.BlockUndo : Boosters.BlockAllBooster || DockPackManager.Ins.IsMoving;

    /// <summary>
    /// Repeats a tap as soon as cards and boosters rest. The tap was meant for the move just made: it is dropped if another move
    /// follows, or if a popup has come.
    /// </summary>
    IEnumerator ClickWhenStill()
    {
        var move = LastMove;
        yield return new Wait.Until(() => !MustWait || !Board.TakesHelp, c_Patience);
        var hasMovedOn = LastMove != null && LastMove != move; // another booster leaves no last move, and the tap still counts
        if (!MustWait && !hasMovedOn) BoosterClick();
    }

    void Use()
    {
        Boosters.StartBooster(Booster!.BoosterType);
        if (!Boosters.LastBoosterSuccess) ShowNotice(Booster);
    }

    void Buy()
    {
        if (BoosterControler.CanHelp(Booster!)) GamePlayManager.Host.Sell(this);
        else ShowNotice(Booster!);
    }

    /// <summary>Shows the price and the coins that are left above the button, because no purse stands beside the board.</summary>
    public void ShowPaid()
    {
        var coins = CurrencyManager.Ins.Coin;
        var purse = Add(new Counter(new CoinIcon(), 260) { Position = new Vector2(0, 150) });
        Tween.To(() => coins, left => purse.Label.Text = CurrencyManager.FormatCoinDisplay(coins = left), coins - Booster!.BoosterPrice, .8f).Link(purse);
        purse.FadeTo(0, .3f).Delay(2).OnDone(purse.Destroy);
        var paid = Add(new IconLabel(new CoinIcon(), 64, Letters.Prize(60), 260, 80) { Position = new Vector2(0, 220) });
        paid.Label.Text = $"−{Booster!.BoosterPrice}";
        paid.MoveY(300, 1);
        paid.FadeTo(0, .3f).Delay(.7f).OnDone(paid.Destroy);
    }

    /// <summary>Shows a notice on the board that tells why this booster has nothing to do now.</summary>
    public static void ShowNotice(Booster booster) =>
        EventManager.Trigger(new OnBoardNotice(booster.NeedsTopic && BoosterControler.IsUnderLadybug ? Texts.Get("LadybugRests") : booster.Notice));

    void ShowNotYetText()
    {
        m_NotYet?.Kill();
        m_LevelText.Say("NotYet");
        m_Padlock.Rattle();
        AudioControler.Ins.PlayAudio(AudioControler.CardWrong, .6f);
        m_NotYet = Tween.Call(m_LevelText.ReadingTime, () => m_LevelText.Say("OpensAt", Booster!.BoosterLevelUnlock)).Link(this);
    }

    /// <summary>Lets the icon of the introduction fall into the button, whose lock springs off.</summary>
    public void UnlockBoosterContainer(Image gift, Action done)
    {
        m_Shown = Now; // so that the lock stays until the icon has arrived
        var place = m_Padlock.Position;
        var icon = UIManager.Ins.EffectCanva.Add(new Image(gift.Look, gift.Width, gift.Height) { Rotation = gift.Rotation, Zoom = gift.Zoom });
        icon.WorldPosition = gift.WorldPosition;
        var side = Position.X > 0 ? 1 : -1;
        m_Padlock.Look = new PadlockIcon(KeyHue.Yellow, Open: true);
        new Sequence()
            .Append(icon.Jump(icon.Parent!.SpotAt(m_Icon.WorldPosition), 420, 1, 1).Ease(Ease.OutCubic))
            .Insert(0, icon.ScaleTo(m_Icon.Width / gift.Width, .9f).Ease(Ease.InOutQuad))
            .Insert(0, icon.TurnTo(0, .3f))
            .Insert(0, m_Padlock.MoveTo(place + new Vector2(140 * side, 90), .5f))
            .Insert(0, m_Padlock.TurnTo(-25 * side, .5f))
            .Insert(.1f, m_Padlock.FadeTo(0, .4f))
            .Insert(.1f, m_LevelText.FadeTo(0, .4f))
            .OnDone(() =>
            {
                icon.Destroy();
                m_Padlock.Look = new PadlockIcon(KeyHue.Yellow);
                (m_Padlock.Position, m_Padlock.Rotation, m_Padlock.Alpha, m_LevelText.Alpha) = (place, 0, 1, 1);
                Configure(Booster!);
                Effects.Burst.PlayOn(this);
                m_Icon.Zoom = 1.2f;
                m_Icon.ScaleTo(1, .35f).Ease(Ease.OutBack);
                done();
            });
    }
}
