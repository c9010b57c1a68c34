namespace Marrowick;

/// <summary>Field that shows what is about to be lost: pictures in a row, how much of each, and a line of text.</summary>
public sealed class LossView : Rect
{
    const float c_RowWide = 516, c_LeastApart = 190;

    readonly Rect m_Row;
    readonly Label m_Text;

    /// <summary>True if the field says that no heart is lost.</summary>
    bool m_KeepsHearts;

    public LossView() : base(740, 360)
    {
        Add(new Image(new OfferPanel(Hue.Silver), 760, 380));
        m_Row = Add(new Rect { Position = new Vector2(0, 66) });
        m_Text = Add(new Label(Letters.On(Hue.Silver, Letters.Body), "", 640, 110) { Position = new Vector2(0, -102), Wrap = true });
    }

    static bool TakesHeart => CurrencyManager.Ins is { IsUnlimited: false, Heart: > 0 };

    /// <summary>Updates what a try costs: unlimited hearts may run out while the player reads, and a missing one may come back.</summary>
    protected override void OnEnabled() => this.EverySecond(() =>
    {
        if (m_KeepsHearts && TakesHeart) ShowTry();
    });

    static string Coins => $"−{GamePlayManager.Ins.WinPrize}";

    /// <summary>Shows the coins that the win would have paid, beside the heart that a loss takes, if it takes one.</summary>
    public void ShowTry()
    {
        if (TakesHeart) ShowRow([(new HeartIcon(), "−1"), (new CoinPile(), Coins)], "LoseTry");
        else ShowRow([(new CoinPile(), Coins)], "LoseCoins");
        m_KeepsHearts = !TakesHeart;
    }

    /// <summary>Shows all streaks that would fall, each running down to where a loss leads.</summary>
    internal void ShowStreak(StreakLosses losses)
    {
        var all = losses.All.ToList();
        ShowRow([.. all.Select(static loss => (loss.Picture, loss.Height(loss.From)))], losses.Words.Text);
        foreach (var (loss, label) in all.Zip(m_Row.All<Label>())) RunDown(label, loss.Height, loss.From, loss.To);
    }

    void ShowRow(List<(Look Picture, string Amount)> all, string textKey)
    {
        m_KeepsHearts = false;
        m_Row.DestroyChildren();
        m_Text.Say(textKey);
        all.AddRange(HolidayPartyLoseWarning.Now());
        var apart = Math.Max(c_RowWide / all.Count, c_LeastApart);
        m_Row.Zoom = Math.Min(1, c_RowWide / (apart * all.Count));
        foreach (var (i, (look, amount)) in all.Index())
        {
            var picture = m_Row.Add(new Image(look, 144, 144) { Position = new Vector2((i - (all.Count - 1) / 2f) * apart, 0) });
            m_Row.Add(new Label(Letters.On(Hue.Coral, 60), amount) { Position = picture.Position + new Vector2(50, -56) });
            picture.ShakeTurn(.6f, 12, 14).Delay(.3f);
        }
    }

    static void RunDown(Label label, Func<int, string> height, int from, int to)
    {
        Tween.To(() => from, Drop, to, 1.2f).Ease(Ease.Linear).Delay(1).Link(label);

        void Drop(int now)
        {
            if (now == from) return;
            label.Text = height(from = now);
            label.Rest().PunchScale(.2f, .15f, 1, .5f);
        }
    }
}
