using SkiaSharp;

namespace Marrowick;

/// <summary>The front of every card but the titles, as it goes with a card back.</summary>
/// <param name="frame">Of playing cards; null for the market's own.</param>
public sealed class CardFronts(SKColor? frame)
{
    readonly CardFront[] m_Plain = Make(frame, ordered: false), m_Ordered = Make(frame, ordered: true);
    readonly CardJoker m_Joker = new(Framed: frame != null), m_CoveredJoker = new(Covered: true);

    /// <summary>Title cards have their own colours, but not the golden rim.</summary>
    public bool PlainTitles { get; } = frame != null;

    public CardJoker Joker(CardShade shade) => shade == CardShade.Covered ? m_CoveredJoker : m_Joker;

    public CardFront Sheet(CardShade shade, bool ordered) => (ordered ? m_Ordered : m_Plain)[(int)shade];

    static CardFront[] Make(SKColor? frame, bool ordered) =>
        [.. Enum.GetValues<CardShade>().Select(shade => new CardFront(null, shade, ordered) { Frame = frame })];
}
