/*
 * Shows one of two signs, and a knob at the matching end of a track. The constructor and On both
 * go through Set, which redraws the track, swaps the signs and moves the knob. Set also notes the
 * time, which CanPress compares with the start of the current row of presses.
 */
namespace Marrowick;

/// <summary>Switch between on and off, with a knob that slides.</summary>
public class Switch : BaseButton
{
    readonly Image m_Knob;
    readonly Image m_Check;
    readonly Image m_Cross;
    bool m_On;
    double m_SetAt;

    public Switch(bool on = true) : base(new SwitchTrack(on), 156, 78)
    {
        m_Check = Face!.Add(new Image(new GlyphIcon(Glyph.Check, Hue.Leaf), 44, 44));
        m_Check.Position = new Vector2(-34, 0);
        m_Cross = Face.Add(new Image(new GlyphIcon(Glyph.Cross, Hue.Grey), 36, 36));
        m_Cross.Position = new Vector2(34, 0);
        m_Knob = Face.Add(new Image(new Slab(Hue.Cream) { Radius = 39, Lip = 7, Swell = 0 }, 78, 78));
        Set(on, slides: false);
        CanPress = () => World.Current.Pointer.RowBegan > m_SetAt; // a double click switches it only once
    }

    /// <summary>
    /// Slides only while active; otherwise the knob jumps to its place.
    /// </summary>
    public bool On { get => m_On; set => Set(value, slides: Active); }

    void Set(bool on, bool slides)
    {
        m_On = on;
        m_SetAt = World.Current.Clock.RealTime;
        Face!.Look = new SwitchTrack(on);
        m_Check.SetActive(on);
        m_Cross.SetActive(!on);
        var place = new Vector2(on ? 37 : -37, 3);
        // A slide still running would go on pulling the knob to its old target.
        m_Knob.KillTweens();
        if (!slides)
        {
            m_Knob.Position = place;
            return;
        }
        m_Knob.MoveTo(place, .16f).Ease(Ease.OutBack);
    }
}
