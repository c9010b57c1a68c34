namespace Marrowick;

/// <summary>A sunken field that shows what is about to be lost: a picture, an amount, a line.</summary>
public sealed class LossView : Rect
{
    readonly Image m_Picture;
    readonly Label m_Amount;
    readonly Rect m_Streaks;
    readonly Label m_Text;
    readonly HolidayPartyLoseWarning m_Party;

    public LossView() : base(740, 360)
    {
        Add(new Image(new OfferPanel(Hue.Silver), 760, 380));
        m_Picture = Add(new Image(null, 170, 170) { Position = new Vector2(-120, 58) });
        m_Amount = Add(new Label(Letters.On(Hue.Coral, 120), "", 320, 130) { Position = new Vector2(120, 58) });
        m_Streaks = Add(new Rect());
        m_Text = Add(new Label(Letters.On(Hue.Silver, Letters.Body), "", 640, 110) { Position = new Vector2(0, -102), Wrap = true });
        m_Party = Add(new HolidayPartyLoseWarning { Position = new Vector2(228, 34) });
    }

    public void Show(Look? picture, string amount, string textKey)
    {
        m_Streaks.DestroyChildren();
        m_Picture.Look = picture;
        m_Amount.Text = amount;
        m_Text.Say(textKey);
        m_Party.Refresh();
        var hasParty = m_Party.ActiveSelf;
        m_Picture.Position = new Vector2(hasParty ? -250 : -150, 58);
        m_Amount.Position = new Vector2(hasParty ? -52 : 90, 58);
        m_Amount.Width = hasParty ? 220 : 320;
        m_Streaks.Position = new Vector2(hasParty ? -110 : 0, 66);
        m_Streaks.Zoom = hasParty ? .75f : 1;
        Shake(m_Picture);
    }

    static void Shake(Image picture)
    {
        picture.KillTweens();
        picture.Rotation = 0;
        picture.ShakeTurn(.6f, 12, 14).Delay(.3f);
    }

    /// <summary>The coins that the win would have paid.</summary>
    public void ShowCoins() => Show(new CoinPile(), $"−{GamePlayManager.Ins.WinPrize}", "LoseCoins");

    /// <summary>All that would fall, side by side. The height of the climb runs down to its foot.</summary>
    internal void ShowStreak(StreakLosses losses)
    {
        Show(null, "", "LoseStreak");
        var all = losses.All.ToList();
        foreach (var (i, (picture, height)) in all.Index())
        {
            var streak = m_Streaks.Add(new Image(picture, 144, 144) { Position = new Vector2((i - (all.Count - 1) / 2f) * 172, 0) });
            m_Streaks.Add(new Label(Letters.On(Hue.Coral, 60), height) { Position = streak.Position + new Vector2(50, -56) });
            Shake(streak);
        }
        if (losses.Race) RunDown(m_Streaks.Find<Label>()!);
    }

    static void RunDown(Label climb)
    {
        var step = RaceStreakManager.Ins.CurrentStep;
        Tween.To(() => step, Drop, 0, 1.2f).Ease(Ease.Linear).Delay(.5f).On(climb);

        void Drop(int to)
        {
            if (to == step) return;
            climb.Text = StreakLosses.HeightOfClimb(step = to);
            climb.Rest().PunchScale(.2f, .15f, 1, .5f);
        }
    }
}
