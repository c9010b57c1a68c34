namespace Marrowick;

/// <summary>Lets a row begin at the side where its reader begins: in Arabic, what lies at its left goes to the right, and the other way round.</summary>
public sealed class ReadingSide : Node
{
    bool m_FromRight;

    protected override void OnLate()
    {
        var fromRight = World.Current.Get<Language>().RightToLeft;
        if (fromRight == m_FromRight) return;
        m_FromRight = fromRight;
        foreach (var part in Parent!.Children)
        {
            part.Position *= new Vector2(-1, 1);
            if (part is Label label) label.Align = label.Align switch { Align.Left => Align.Right, Align.Right => Align.Left, var middle => middle };
            if (part is Image { Look: GlyphIcon }) part.Scale *= new Vector2(-1, 1);
        }
    }
}
