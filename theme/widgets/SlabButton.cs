namespace Marrowick;

/// <summary>Raised button. What stands on its face is added to <see cref="Top"/>, whose middle is the middle of the face.</summary>
public class SlabButton : BaseButton
{
    Slab m_Slab;

    public SlabButton(Slab slab, float width, float height) : base(slab, width, height)
    {
        m_Slab = slab;
        var lip = slab.Lip ?? Slab.LipOf(height);
        Top = Face!.Add(new Rect(width, height - lip));
        Top.Position = new Vector2(0, lip / 2);
    }

    public SlabButton(Hue hue, float width, float height) : this(new Slab(hue), width, height) { }

    /// <summary>Creates a nearly square button with a sign on it.</summary>
    public SlabButton(Hue hue, Glyph glyph, float size) : this(new Slab(hue) { Radius = size * .38f }, size, size)
    {
        Top.Add(new Image(new GlyphIcon(glyph, hue), size * .62f, size * .62f));
        if (glyph == Glyph.Cross) clickSFX = AudioControler.CloseUI;
    }

    public Rect Top { get; }

    /// <summary>Changes the colour, for instance to grey for what can't be had yet.</summary>
    public virtual Hue Hue { set => Face!.Look = m_Slab = m_Slab with { Hue = value }; }

    /// <summary>True if this is what the player most likely wants next.</summary>
    public virtual bool LeadsOn => Face!.Look is Slab { Hue: var hue } && hue == Hue.Leaf;

    /// <summary>True for a button that stands fixed over a list. A press there means the button, even if the list still glides.</summary>
    protected override bool TakesPress => Over != null;

    /// <summary>
    /// Turns the button grey, or back. All colours turn to the same grey, so that no disabled button looks more closed than another.
    /// </summary>
    protected override void TurnGrey(bool on)
    {
        base.TurnGrey(on);
        Face!.Look = on ? m_Slab with { Hue = Hue.Grey } : m_Slab;
    }
}
