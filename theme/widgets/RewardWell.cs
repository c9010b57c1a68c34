/*
 * Lays out rewards as slots in a field. Show destroys the old children and builds everything anew:
 * it derives rows and slot size from the count, then zooms the field so that the widest row fits.
 * Slots keeps them row by row until the next Show, and PopIn animates them in that order.
 */
namespace Marrowick;

/// <summary>Sunken field with rewards side by side. From five on they fill several rows, with larger amounts beside them.</summary>
public class RewardWell : Image
{
    const int c_AtMostAlone = 4, c_InARow = 5;

    /// <summary>Share of the field that the rewards may take.</summary>
    const float c_Share = .92f;

    const float c_FirstSlotDelay = .3f;
    const float c_SlotStagger = .1f;

    readonly List<RewardSlot> m_Slots = [];

    public RewardWell(float width, float height, params IEnumerable<Reward> rewards) : base(new Well(48, Rays: true), width, height) =>
        Show(rewards);

    public IReadOnlyList<RewardSlot> Slots => m_Slots;

    public void Show(IEnumerable<Reward> rewards)
    {
        DestroyChildren();
        m_Slots.Clear();
        var all = rewards.ToList();
        // Five rewards need Math.Max to reach 2 rows, since (5 + 4) / 5 is 1; 11 make 3.
        var rows = all.Count <= c_AtMostAlone ? 1 : Math.Max(2, (all.Count + c_InARow - 1) / c_InARow);
        var size = Height * c_Share / rows;
        if (rows == 1) size = MathF.Min(size * .85f, Width * c_Share / Math.Max(all.Count, 1) * .9f);
        var gap = size * (rows > 1 ? .25f : .14f);
        var field = Add(new Rect());
        // Evens out the rows: 7 rewards split into 4 and 3, not 5 and 2. Math.Max keeps the chunk
        // size valid for an empty list.
        foreach (var (i, line) in all.Chunk(Math.Max(1, (all.Count + rows - 1) / rows)).Index())
        {
            List<RewardSlot> slots = [.. line.Select(reward => new RewardSlot(reward, size))];
            // Must come before the sum, because Widen changes the slot's Width.
            if (rows > 1) slots.ForEach(static slot => slot.Widen());
            var width = slots.Sum(slot => slot.Width + gap) - gap;
            field.Zoom = MathF.Min(field.Zoom, Width * c_Share / width);
            var x = -width / 2;
            foreach (var slot in slots)
            {
                field.Add(slot).Position = new Vector2(x + slot.Width / 2, ((rows - 1) / 2f - i) * size);
                x += slot.Width + gap;
            }
            m_Slots.AddRange(slots);
        }
    }

    /// <summary>Lets the rewards spring up one after the other.</summary>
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
