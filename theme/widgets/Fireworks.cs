/*
 * Keeps several bursts going by running one endless coroutine per simultaneous firework. Each
 * starts at its own index and advances by their number, so two runs over six places show 0, 2, 4
 * and 1, 3, 5. The images are created once and reused.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Fireworks around something that is celebrated. Some are always in the air, each time in another place.</summary>
public class Fireworks : Rect
{
    const float c_Opening = .5f, c_Fading = .8f;

    readonly int m_AtOnce;
    readonly (float X, float Y, float Size, Hue Hue)[] m_Places;
    readonly Image[] m_Bursts;

    public Fireworks() : this(2, (-364, 400, 440, Hue.Coral), (376, 440, 460, Hue.Gold), (-444, 30, 340, Hue.Lagoon),
        (460, 80, 320, Hue.Plum), (-240, 810, 300, Hue.Leaf), (260, 830, 250, Hue.Rose))
    { }

    /// <param name="places">Places and sizes of the fireworks, measured from the middle.</param>
    public Fireworks(int atOnce, params (float X, float Y, float Size, Hue Hue)[] places)
    {
        (m_AtOnce, m_Places) = (atOnce, places);
        m_Bursts = Array.ConvertAll(places, place => Add(new Image(new Firework(place.Hue), place.Size, place.Size)));
    }

    protected override void OnEnabled()
    {
        // Hides bursts whose turn hasn't come; they would otherwise stand there at full size.
        foreach (var burst in m_Bursts) burst.Zoom = 0;
        for (var i = 0; i < m_AtOnce; i++) Run(Fire(i));
    }

    IEnumerator Fire(int first)
    {
        // Staggers the starts: the second run begins half a second after the first.
        yield return first * c_Opening;
        for (var i = first; ; i = (i + m_AtOnce) % m_Bursts.Length)
        {
            var burst = m_Bursts[i];
            // Undoes the drift of 20 from the previous round, which would otherwise add up.
            burst.Position = new Vector2(m_Places[i].X, m_Places[i].Y);
            burst.Alpha = 1;
            yield return burst.PopIn(c_Opening, 1).Idly();
            // Not awaited, so the drift runs alongside the fade.
            burst.MoveY(burst.Position.Y - 20, c_Fading).Idly();
            yield return burst.FadeTo(0, c_Fading).Ease(Ease.InQuad).Idly();
        }
    }
}
