namespace Marrowick;

/// <summary>A gift beside the road, with a button once the player has come there.</summary>
public sealed class JourneyGift : Rect
{
    public const float Wide = 208;

    readonly Rect m_Slots;

    public JourneyGift(JourneyData stage, bool isReached, Action<JourneyGift> claim) : base(Wide, 128)
    {
        Stage = stage;
        var isClaimed = isReached && JourneyManager.Ins.IsClaimed(stage);
        var canClaim = isReached && !isClaimed;
        if (canClaim) Height = 216;
        Add(new Image(new ListRow(canClaim ? 1 : 0), Wide, Height)).At(0, 0);
        m_Slots = Add(new Rect(Wide, 128)).At(0, canClaim ? -6 : 0);
        var rewards = Rewards.Now(stage.Rewards);
        var size = rewards.Count > 1 ? 100 : canClaim ? 110 : 124;
        for (var i = 0; i < rewards.Count; i++)
            m_Slots.Add(new RewardSlot(rewards[i], size) { Position = new Vector2((i - (rewards.Count - 1) / 2f) * 92, 2) });
        if (isClaimed) Add(new Image(new DoneSeal(), 92, 92)).At(138, -28);
        if (canClaim) Add(new TextButton(Hue.Leaf, "Claim", 180, 76) { Reach = [this] }).At(14, 131).SetListener(() => claim(this));
    }

    public JourneyData Stage { get; }

    /// <summary>The gift's rewards, each as the node from which it flies to the purse.</summary>
    public IReadOnlyList<Node> Slots => m_Slots.Children;
}
