using SkiaSharp;

namespace Marrowick;

/// <summary>Fronts of all cards but the title cards. They go with a card back.</summary>
/// <param name="frame">Colour of the frame on playing cards; null for the market's own fronts.</param>
public sealed class CardFronts(SKColor? frame)
{
    readonly CardFront[] m_Plain = Make(frame, ordered: false), m_Ordered = Make(frame, ordered: true);
    readonly CardJoker m_Joker = new(Framed: frame != null), m_CoveredJoker = new(Covered: true);

    /// <summary>True if title cards lack the golden rim. They have their own colours in any case.</summary>
    public bool PlainTitles { get; } = frame != null;

    public CardJoker Joker(CardShade shade) => shade == CardShade.Covered ? m_CoveredJoker : m_Joker;

    public CardFront Sheet(CardShade shade, bool ordered) => (ordered ? m_Ordered : m_Plain)[(int)shade];

    static CardFront[] Make(SKColor? frame, bool ordered) =>
        [.. Enum.GetValues<CardShade>().Select(shade => new CardFront(null, shade, ordered) { Frame = frame })];
}
