namespace Marrowick;

/// <summary>A sunken field that shows what is about to be lost: a picture, an amount, a line.</summary>
public sealed class LossView : Rect
{
    readonly Image m_Picture;
    readonly Label m_Amount;
    readonly Label m_Text;
    readonly HolidayPartyLoseWarning m_Party;

    public LossView() : base(740, 360)
    {
        Add(new Image(new OfferPanel(Hue.Silver), 760, 380));
        m_Picture = Add(new Image(null, 170, 170) { Position = new Vector2(-120, 58) });
        m_Amount = Add(new Label(Letters.On(Hue.Coral, 120), "", 320, 130) { Position = new Vector2(120, 58) });
        m_Text = Add(new Label(Letters.On(Hue.Silver, Letters.Body), "", 640, 110) { Position = new Vector2(0, -102), Wrap = true });
        m_Party = Add(new HolidayPartyLoseWarning { Position = new Vector2(228, 34) });
    }

    public void Show(Look picture, string amount, string textKey)
    {
        m_Picture.Look = picture;
        this.KillTweens();
        m_Amount.Text = amount;
        m_Text.Say(textKey);
        m_Party.Refresh();
        var hasParty = m_Party.ActiveSelf;
        m_Picture.Position = new Vector2(amount == "" ? 0 : hasParty ? -250 : -150, 58);
        m_Amount.Position = new Vector2(hasParty ? -52 : 90, 58);
        m_Amount.Width = hasParty ? 220 : 320;
        m_Picture.KillTweens();
        m_Picture.Rotation = 0;
        m_Picture.ShakeTurn(.6f, 12, 14).Delay(.3f);
    }

    /// <summary>The coins that the win would have paid.</summary>
    public void ShowCoins() => Show(new CoinPile(), $"−{GamePlayManager.Ins.WinPrize}", "LoseCoins");

    /// <summary>Of the climb also how high it was: the number runs down to the foot.</summary>
    internal void ShowStreak(StreakLosses losses)
    {
        var step = RaceStreakManager.Ins.CurrentStep;
        Show(losses.Picture, losses.Race ? $"{step}/{RaceStreakManager.Top}" : "", "LoseStreak");
        if (losses.Race) Tween.To(() => step, Drop, 0, 1.2f).Ease(Ease.Linear).Delay(.5f).On(this);

        void Drop(int to)
        {
            if (to == step) return;
            m_Amount.Text = $"{step = to}/{RaceStreakManager.Top}";
            m_Amount.Rest().PunchScale(.2f, .15f, 1, .5f);
        }
    }
}
