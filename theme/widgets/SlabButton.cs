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

    /// <summary>A sign on a nearly square button.</summary>
    public SlabButton(Hue hue, Glyph glyph, float size) : this(new Slab(hue) { Radius = size * .38f }, size, size)
    {
        Top.Add(new Image(new GlyphIcon(glyph, hue), size * .62f, size * .62f));
        if (glyph == Glyph.Cross) clickSFX = AudioControler.CloseUI;
    }

    public Rect Top { get; }

    /// <summary>Another colour, for instance grey for what can't be had yet.</summary>
    public virtual Hue Hue { set => Face!.Look = m_Slab = m_Slab with { Hue = value }; }

    /// <summary>What the player most likely wants next.</summary>
    public virtual bool LeadsOn => Face!.Look is Slab { Hue: var hue } && hue == Hue.Leaf;

    /// <summary>Where it stands over a list, it doesn't move with that, and a press there means the button though the list still glides.</summary>
    protected override bool TakesPress => Over != null;

    /// <summary>The same grey for every colour: side by side, no button looks more closed than another.</summary>
    protected override void TurnGrey(bool on)
    {
        base.TurnGrey(on);
        Face!.Look = on ? m_Slab with { Hue = Hue.Grey } : m_Slab;
    }
}
