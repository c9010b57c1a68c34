using SkiaSharp;

namespace Marrowick;

/// <summary>One prize of the card streak: a card with its number, what it holds, and how far the player is with it.</summary>
public sealed class CardStreakRow : BaseButton
{
    public const float Wide = 660, Tall = 240;

    readonly Label m_Number;
    readonly Image m_Mark;
    readonly Image[] m_Rods;

    public CardStreakRow(int index, Reward prize) : base(new PrizeCard(PrizeCard.State.Locked), Wide, Tall)
    {
        SizeClick = .97f;
        m_Rods = index == 0 ? [] : [AddRod(-190), AddRod(170)];
        m_Number = Add(new Label(Letters.OnScene(74), $"{index + 1}", 100) { Position = new Vector2(-256, 42) });
        Add(new RewardSlot(prize.Type, prize.Amount, 206) { Position = new Vector2(0, 5) });
        m_Mark = Add(new Image(null, 0, 0) { Position = new Vector2(232, 3) });
    }

    /// <summary>What joins it to the one above.</summary>
    Image AddRod(float x)
    {
        var rod = Add(new Image(new Rod(Hue.Leaf), 20, 80) { Position = new Vector2(x, 142) });
        rod.ToBack();
        return rod;
    }

    public PrizeState State
    {
        get;
        set
        {
            field = value;
            var (card, mark, size) = value switch
            {
                PrizeState.Claimed => (PrizeCard.State.Claimed, (Look)new DoneSeal(), 130),
                PrizeState.Locked => (PrizeCard.State.Locked, new PadlockIcon(KeyHue.Yellow), 112),
                _ => (PrizeCard.State.Current, new Rose(Rose.State.Here), 150),
            };
            Face!.Look = new PrizeCard(card);
            m_Number.Look = value == PrizeState.Locked ? Letters.OnScene(74) with { Outline = SKColor.Parse("#1F6F62") } : Letters.On(Hue.Rose, 78);
            m_Mark.Look = mark;
            m_Mark.Size = new Vector2(size);
            foreach (var rod in m_Rods) rod.Look = new Rod(value == PrizeState.Locked ? Hue.Leaf : Hue.Gold);
        }
    }
}
