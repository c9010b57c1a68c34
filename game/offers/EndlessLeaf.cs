namespace Marrowick;

/// <summary>A lily pad with one step of the endless offer on it. The next one to be taken is golden and has a button.</summary>
public class EndlessLeaf : Rect
{
    /// <summary>Number of rewards that lie side by side at most. More of them come in a chest.</summary>
    const int c_MostOpen = 3;

    readonly Rect m_Body;
    readonly bool m_IsTicked;
    Image? m_Padlock;

    /// <param name="isTicked">True if the leaf gets a tick once its step is taken.</param>
    public EndlessLeaf(int step, bool isTicked) : base(430, 248)
    {
        (Step, m_IsTicked) = (step, isTicked);
        m_Body = Add(new Rect(430, 248));
        m_Body.Bob(5, 1.6f + step % 3 * .2f);
    }

    public int Step { get; }

    /// <summary>Nodes that show the rewards, which fly from there to the purse.</summary>
    public IReadOnlyList<Node> Goods { get; private set; } = [];

    static EndlessOfferManager Offer => EndlessOfferManager.Ins;

    public bool IsChest => Offer.Steps[Step].GetRewards().Count > c_MostOpen;

    /// <param name="next">Index of the step that can be taken now.</param>
    public void Show(int next, Action<EndlessLeaf> take, Action<EndlessLeaf> look)
    {
        m_Body.DestroyChildren();
        Goods = [];
        m_Padlock = null;
        var pad = m_Body.Add(new BaseButton(new LilyPad(Step == next), Width, Height));
        pad.SetInteractable(Step > next || Step == next && IsChest);
        if (Step < next)
        {
            if (m_IsTicked) m_Body.Add(new Image(new DoneSeal(), 116, 116) { Position = new Vector2(0, -70) }).PopIn(.3f);
            return;
        }
        pad.SetListener(IsChest ? () => look(this) : Refuse);
        AddGoods(pad, Step == next);
        if (Step == next) AddButton(take);
        else AddLock();
    }

    void AddGoods(BaseButton pad, bool isNext)
    {
        var rewards = Offer.Steps[Step].GetRewards();
        if (IsChest)
        {
            var chest = m_Body.Add(new Image(new ChestIcon(), 250, 250) { Position = new Vector2(0, 96) });
            pad.Reach = [chest, m_Body.Add(new Image(new InfoMark(), 64, 64) { Position = new Vector2(128, 164) })];
            Goods = [.. rewards.Select(_ => chest)];
            return;
        }
        var size = rewards.Count > 1 ? 142 : isNext ? 240 : 190;
        var apart = rewards.Count > 2 ? 122 : 156;
        Goods = [.. rewards.Select((reward, i) => m_Body.Add(new RewardSlot(reward, size)
        {
            Position = new Vector2((i - (rewards.Count - 1) / 2f) * apart, size / 2 - 26),
        }))];
    }

    void AddButton(Action<EndlessLeaf> take)
    {
        var step = Offer.Steps[Step];
        SlabButton button = step.IsFree ? new TextButton(Hue.Leaf, "Free", 320, 120)
            : new PriceButton(step.ProductId, EndlessOfferManager.Placement, 320, 120);
        m_Body.Add(button).Position = new Vector2(0, -104);
        if (step.IsFree) button.SetListener(() => take(this));
        button.Breathe(.03f);
    }

    void AddLock()
    {
        var step = Offer.Steps[Step];
        var tag = m_Body.Add(new FeatureLabel(200, 60) { Position = new Vector2(32, -86) });
        tag.Say(() => step.IsFree ? Texts.Get("Free") : IAPManager.PriceText(step.ProductId), step.IsFree ? null : Hue.Leaf);
        m_Padlock = tag.Add(new Image(new PadlockIcon(KeyHue.Yellow), 92, 92) { Position = new Vector2(-138, 6) });
    }

    void Refuse()
    {
        Toast.Say("EndlessOfferClaimLater");
        if (m_Padlock == null) return;
        AudioControler.Ins.PlayAudio(AudioControler.LockUnLockEndLess, .5f);
        m_Padlock.Rattle();
    }
}
