namespace Marrowick;

/// <summary>Lets a row begin at the side where its reader begins: in Arabic, what lies at its left goes to the right, and the other way round. Added last.</summary>
public sealed class ReadingSide : Node
{
    bool m_FromRight;

    protected override void OnEnabled() => Turn();

    protected override void OnLate() => Turn();

    void Turn()
    {
        var fromRight = World.Current.Get<Language>().RightToLeft;
        if (fromRight == m_FromRight) return;
        m_FromRight = fromRight;
        foreach (var part in Parent!.Children)
        {
            part.Position *= new Vector2(-1, 1);
            if (part is Label label) label.Align = label.Align switch { Align.Left => Align.Right, Align.Right => Align.Left, var middle => middle };
            if (part is ProgressBar bar) bar.FromRight = fromRight;
            if (part is Image { Look: GlyphIcon { Glyph: Glyph.Back or Glyph.Next } }) part.Scale *= new Vector2(-1, 1);
        }
    }
}
