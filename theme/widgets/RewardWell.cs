namespace Marrowick;

/// <summary>Sunken field with rewards side by side.</summary>
public class RewardWell : Rect
{
    const float c_FirstSlotDelay = .3f;
    const float c_SlotStagger = .1f;

    readonly Row m_Row;
    readonly List<RewardSlot> m_Slots = [];

    public RewardWell(float width, float height, params IEnumerable<Reward> rewards) : base(width, height)
    {
        Add(new Image(new Well(48, Rays: true), width, height));
        m_Row = Add(new Row(width, height));
        Show(rewards);
    }

    public IReadOnlyList<RewardSlot> Slots => m_Slots;

    public void Show(IEnumerable<Reward> rewards)
    {
        m_Row.DestroyChildren();
        m_Slots.Clear();
        var all = rewards.ToList();
        var size = MathF.Min(Height * .78f, (Width - 40) / Math.Max(all.Count, 1) * .86f);
        m_Row.Spacing = size * .14f;
        foreach (var reward in all) m_Slots.Add(m_Row.Add(new RewardSlot(reward.Type, reward.Amount, size)));
    }

    /// <summary>The rewards spring up one after the other.</summary>
    public void PopIn()
    {
        var delay = c_FirstSlotDelay;
        foreach (var slot in Slots)
        {
            slot.PopIn(.35f).Delay(delay).Real().OnStart(() => Effects.Burst.PlayOn(slot));
            delay += c_SlotStagger;
        }
    }
}
