namespace Marrowick;

/// <summary>One milestone of coin mania: its coins, how far the player is, and the button that brings them.</summary>
public sealed class CoinManiaRow : Rect
{
    public const float Tall = 164;

    /// <summary>Colour of a button that can't be used yet. Plain grey would look cold in the mine.</summary>
    static readonly Hue s_Dull = new("#D2A184", "#A87256", "#6E4030", "#3A1A1E");

    readonly Action<CoinManiaRow> m_Tapped;
    TextButton? m_Button;
    Image? m_Padlock;

    public CoinManiaRow(int index, Action<CoinManiaRow> tapped) : base(980, Tall)
    {
        Milestone = index;
        m_Tapped = tapped;
        Coin = new Image(new CoinIcon(), 112, 112);
    }

    public int Milestone { get; }

    public Image Coin { get; private set; }

    static CoinManiaManager Mania => CoinManiaManager.Ins;

    /// <param name="seen">Number of wins that the player has seen already. The bar grows from there.</param>
    /// <param name="hasPass">True if the player has the pass, so that a reached milestone can be claimed.</param>
    public void Show(int seen, bool hasPass)
    {
        DestroyChildren();
        m_Padlock = null;
        var (wins, coins) = (Mania.Milestones[Milestone].requiredScore, Mania.Milestones[Milestone].coinReward);
        var isReached = Mania.IsReached(Milestone);
        Add(new Image(new MineRow(isReached), Width, Height));
        Coin = Add(new Image(new CoinIcon(), 112, 112)).At(34, 10);
        Add(new Label(Letters.Prize(48), $"+{coins:N0}", 150, 60)).At(15, 100);
        var letters = isReached ? Letters.OnCream(48) : Letters.OnScene(46) with { Outline = Palette.Cocoa };
        Add(new Label(letters, "", 440, 70) { Align = Align.Left }.Say("CoinMania_Win", wins)).At(184, 12);
        var bar = Add(new ProgressBar(440, 48, isReached ? Hue.Leaf : Hue.Gold)).At(184, 88);
        Count(seen);
        Tween.Float(seen, Mania.Score, .35f, Count).Delay(.3f).Link(bar);
        if (Mania.IsClaimed(Milestone)) Add(new BaseButton(new DoneSeal(), 124, 124)).At(748, 16).SetListener(() => m_Tapped(this));
        else AddButton(isReached, isReached && hasPass);

        void Count(float score)
        {
            bar.Value = score / wins;
            bar.Label.Text = $"{MathF.Min(MathF.Floor(score), wins)}/{wins}";
        }
    }

    void AddButton(bool isReached, bool isReady)
    {
        var hue = isReady ? Hue.Leaf : isReached ? Hue.Gold : s_Dull;
        m_Button = Add(new TextButton(hue, "Claim", 280, 116) { Reach = [this] }).At(670, 22);
        m_Button.SetListener(() => m_Tapped(this));
        if (!isReady) m_Padlock = AddPadlock(false);
    }

    Image AddPadlock(bool isOpen) => m_Button!.Add(new Image(new PadlockIcon(KeyHue.Red, Open: isOpen), 68, 68)).At(250, -36);

    public void ShakeLock() => m_Padlock?.Rattle();

    /// <summary>Lets the padlock jump off. The coins can be claimed then.</summary>
    public void Unlock()
    {
        Show(Mania.Score, true);
        var padlock = AddPadlock(true);
        padlock.Jump(padlock.Position + new Vector2(30, -60), 110, 1, .6f);
        padlock.FadeTo(0, .25f).Delay(.35f).OnDone(padlock.Destroy);
        Scale = Vector2.One;
        this.PunchScale(.06f, .4f, 3);
        Effects.Burst.PlayOn(Coin);
    }
}
