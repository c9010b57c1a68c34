/*
 * Lays rewards in a centred row on a sunken field, all at one size that fits both height and
 * width.
 */
namespace Marrowick;

/// <summary>Sunken field with rewards side by side.</summary>
public class RewardWell : Rect
{
    public RewardWell(float width, float height, params IEnumerable<Reward> rewards) : base(width, height)
    {
        Add(new Image(new Well(48, Rays: true), width, height));
        var all = rewards.ToList();
        // For 600 x 200 and three rewards: the smaller of 156 and about 160, so 156. Counting at
        // least one avoids dividing by zero when there are none.
        var size = MathF.Min(height * .78f, (width - 40) / Math.Max(all.Count, 1) * .86f);
        Slots = [.. all.Select(reward => new RewardSlot(reward.Type, reward.Amount, size))];
        var row = Add(new Row(width, height, spacing: size * .14f));
        foreach (var slot in Slots) row.Add(slot);
    }

    public IReadOnlyList<RewardSlot> Slots { get; }
}
