using SkiaSharp;

namespace Marrowick;

/// <summary>The row of boxes that fills with good moves, what a full row pays, and the coins collected so far.</summary>
public sealed class ComboBox : Rect
{
    /// <summary>Place of the hidden tab. It slides in from the far edge of the screen, because nothing lies below it there.</summary>
    const float c_TabHidden = 1600;
    const float c_TabShown = 1010;

    /// <summary>Greatest width of the row of boxes. A wider one would reach below the counter of moves.</summary>
    const float c_LongestRow = 310;

    const float c_Tall = 78;

    static readonly SKColor ColorDoneStreak = SKColor.Parse("#FFF3A8");
    static readonly SKColor ColorDesStreak = SKColor.Parse("#FF6B61");

    readonly Image m_Panel;
    readonly Image m_Flash;
    readonly Image m_Coin;
    readonly Label m_Pays;
    readonly Particles m_Burst;
    readonly List<Image> m_Slots = [];
    readonly List<Image> m_Marks = [];
    readonly Rect m_Tab;
    readonly Label m_TabText;
    int m_Shown;

    /// <summary>True to grow to the right only, as below the sign of the level. Otherwise the row grows to both sides.</summary>
    public bool GrowsRight { get; init; }

    public ComboBox()
    {
        BlocksInput = false;
        Size = new Vector2(430, c_Tall);
        m_Panel = Add(new Image(new Pill(), 304, c_Tall));
        m_Flash = Add(new Image(new Pill(), 304, c_Tall) { Alpha = 0 });
        for (var i = 0; i < StreakManager.BoxesOf(StreakManager.HighestLevel); i++)
        {
            m_Slots.Add(Add(new Image(new StarIcon(false), 46, 46)));
            m_Marks.Add(m_Slots[i].Add(new Image(new StarIcon(), 46, 46)));
        }
        m_Coin = Add(new Image(new CoinIcon(), 62, 62));
        m_Pays = m_Coin.Add(new Label(Letters.OnScene(62), width: 60) { Position = new Vector2(70, 0) });
        m_Burst = m_Coin.Add(new Particles(Effects.Burst));
        m_Tab = Add(new Rect(190, 70) { Anchored = new Vector2(c_TabHidden, 0), Alpha = 0 });
        m_Tab.Add(new Image(new Pill(), 170, 60));
        m_Tab.Add(new Image(new CoinIcon(), 62, 62) { Position = new Vector2(-60, 0) });
        m_TabText = m_Tab.Add(new Label(Letters.OnScene(42)) { Position = new Vector2(24, 0) });
    }

    public void Dress(LevelTheme theme) => m_Panel.Look = new Pill { Colour = theme.TrayEdge };

    /// <summary>Lays the row out for a combo level, all boxes empty.</summary>
    public void ChangeLevelStreak(int level, bool animate = true)
    {
        m_Shown = StreakManager.BoxesOf(level);
        m_Pays.Text = $"+{level}";
        var pitch = level == 1 ? 62 : MathF.Min(54, c_LongestRow / m_Shown);
        var scale = pitch / 50;
        var width = m_Shown * pitch + 186;
        var middle = GrowsRight ? (width - Size.X) / 2 : 0;
        m_Flash.Size = new Vector2(width, c_Tall);
        m_Flash.Position = new Vector2(middle, 0);
        m_Panel.KillTweens();
        m_Panel.SizeTo(m_Flash.Size, animate ? .25f : 0);
        m_Panel.MoveTo(m_Flash.Position, animate ? .25f : 0);
        for (var i = 0; i < m_Slots.Count; i++)
        {
            var slot = m_Slots[i];
            slot.KillTweens();
            slot.SetActive(i < m_Shown);
            m_Marks[i].SetActive(false);
            slot.Position = new Vector2(middle + width / 2 - 50 - (m_Shown - 1 - i) * pitch, 0); // the first one beside the coin
            slot.Zoom = animate ? 0 : scale;
            if (animate && i < m_Shown) slot.ScaleTo(scale, .25f).Ease(Ease.OutBack).Delay(i * .05f);
        }
        m_Coin.Position = new Vector2(middle + 52 - width / 2, 3);
    }

    /// <summary>Fills this many boxes. Those that are full already stay as they are.</summary>
    public void Fill(int boxes, bool animate = true)
    {
        foreach (var mark in m_Marks.Take(Math.Min(boxes, m_Shown)).Where(static mark => !mark.ActiveSelf))
        {
            mark.SetActive(true);
            mark.KillTweens();
            mark.Position = animate ? new Vector2(0, 60) : Vector2.Zero;
            mark.Zoom = animate ? 0 : 1;
            if (!animate) continue;
            mark.MoveTo(Vector2.Zero, .3f);
            mark.ScaleTo(1, .3f).Ease(Ease.OutBack);
        }
    }

    /// <summary>Shows that a full row pays.</summary>
    public void PlusCoinEffect()
    {
        Flash(ColorDoneStreak);
        m_Coin.Rest().PunchScale(.6f, .3f, 1, .5f);
        m_Burst.Play();
        AudioControler.Ins.PlayAudio(AudioControler.StreakLevel);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
    }

    /// <summary>Shows that the combo is lost.</summary>
    public void DownCoinEffeect() => Flash(ColorDesStreak);

    void Flash(SKColor colour)
    {
        m_Flash.KillTweens();
        m_Flash.Tint = colour;
        m_Flash.Alpha = 0;
        new Sequence().Append(m_Flash.FadeTo(1, .3f)).Wait(.1f).Append(m_Flash.FadeTo(0, .3f)).On(m_Flash);
    }

    /// <summary>The tab with the coins of this level slides in, counts up and leaves.</summary>
    public void ChangeCoinPick(int LastCoin, int CurrenCoin)
    {
        m_Tab.KillTweens();
        m_Tab.Anchored = m_Tab.Anchored with { X = c_TabHidden };
        m_TabText.Text = $"{LastCoin}";
        var shown = LastCoin;
        new Sequence()
            .Append(m_Tab.AnchorX(c_TabShown, .4f))
            .Join(m_Tab.FadeTo(1, .2f))
            .Append(Tween.To(() => shown, coins => m_TabText.Text = $"{shown = coins}", CurrenCoin, (CurrenCoin - LastCoin) * .1f).Ease(Ease.Linear))
            .Wait(1.1f + (CurrenCoin - LastCoin) * .2f)
            .Append(m_Tab.AnchorX(c_TabHidden, .4f))
            .Join(m_Tab.FadeTo(0, .4f))
            .Real().On(m_Tab);
    }
}
