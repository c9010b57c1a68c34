using SkiaSharp;

namespace Marrowick;

/// <summary>One prize of the card streak, on a playing card with its number.</summary>
public sealed class CardStreakRow : MilestoneRow
{
    readonly Label m_Number;
    readonly Image[] m_Rods;

    public CardStreakRow(int index, Reward prize) : base(660, 240, prize, 206)
    {
        m_Rods = index == 0 ? [] : [AddRod(-190), AddRod(170)];
        m_Number = Add(new Label(Letters.OnScene(), $"{index + 1}", 100) { Position = new Vector2(-256, 42) });
    }

    protected override Look Sign => new Rose(Rose.State.Here);

    /// <summary>What joins it to the one above.</summary>
    Image AddRod(float x)
    {
        var rod = Add(new Image(null, 20, 80) { Position = new Vector2(x, 142) });
        rod.ToBack();
        return rod;
    }

    protected override void Show(PrizeState state)
    {
        var isLocked = state == PrizeState.Locked;
        Face!.Look = new PrizeCard(state);
        m_Number.Look = isLocked ? Letters.OnScene(74) with { Outline = SKColor.Parse("#1F6F62") } : Letters.On(Hue.Rose, 78);
        foreach (var rod in m_Rods) rod.Look = new Rod(isLocked ? Hue.Leaf : Hue.Gold);
    }
}
