/*
 * The constructor builds the parts once but leaves the face, the mark and the rods without a look.
 * Setting State then chooses every look that depends on progress, so a row needs a state before it
 * is complete. CardStreakUI.Configure sets it on each refresh, and a tap on the row reads it back
 * to pick the tip.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>One prize of the card streak, on a playing card with its number and a mark that shows its state.</summary>
public sealed class CardStreakRow : BaseButton
{
    readonly Image m_Mark;
    readonly Label m_Number;
    readonly Image[] m_Rods;

    public CardStreakRow(int index, Reward prize)
    {
        SizeClick = .97f;
        Size = new Vector2(660, 240);
        Face = Add(new Image(null, Width, Height));
        Add(new RewardSlot(prize, 206) { Position = new Vector2(0, 5) });
        m_Mark = Add(new Image { Position = new Vector2(232, 3) });
        // The first card has none above it, so its empty array also lets the loop in State do
        // nothing.
        m_Rods = index == 0 ? [] : [AddRod(-190), AddRod(170)];
        m_Number = Add(new Label(Letters.OnScene(), $"{index + 1}", 100) { Position = new Vector2(-256, 42) });
    }

    /// <summary>Adds a rod that joins this card to the one above.</summary>
    Image AddRod(float x)
    {
        // Spans 102 to 182 above the middle, while the card ends at 120, so its lower end is
        // tucked behind the card.
        var rod = Add(new Image(null, 20, 80) { Position = new Vector2(x, 142) });
        rod.ToBack();
        return rod;
    }

    public PrizeState State
    {
        get;
        set
        {
            field = value;
            (m_Mark.Look, var size) = value switch
            {
                PrizeState.Claimed => ((Look)new DoneSeal(), 130),
                PrizeState.Locked => (new PadlockIcon(KeyHue.Yellow), 113),
                _ => (new Rose(Rose.State.Here), 149),
            };
            m_Mark.Size = new Vector2(size);
            var isLocked = value == PrizeState.Locked;
            Face!.Look = new PrizeCard(value);
            m_Number.Look = isLocked ? Letters.OnScene(74) with { Outline = SKColor.Parse("#1F6F62") } : Letters.On(Hue.Rose, 78);
            foreach (var rod in m_Rods) rod.Look = new Rod(isLocked ? Hue.Leaf : Hue.Gold);
        }
    }
}
