using System.Collections;

namespace Marrowick;

/// <summary>Two fireworks are always in the air, each time somewhere else, around what is celebrated.</summary>
public class Fireworks : Rect
{
    const float c_Opening = .5f, c_Fading = .8f;

    static readonly Hue[] s_Hues = [Hue.Coral, Hue.Gold, Hue.Lagoon, Hue.Plum, Hue.Leaf, Hue.Rose];

    /// <summary>From the middle, with the size.</summary>
    static readonly (float X, float Y, float Size)[] s_Places =
        [(-364, 400, 440), (376, 440, 460), (-444, 30, 340), (460, 80, 320), (-240, 810, 300), (260, 830, 250)];

    readonly Image[] m_Bursts;

    public Fireworks() => m_Bursts = [.. s_Places.Select((place, i) => Add(new Image(new Firework(s_Hues[i]), place.Size, place.Size)))];

    protected override void OnEnabled()
    {
        foreach (var burst in m_Bursts) burst.Zoom = 0;
        Run(Fire(0));
        Run(Fire(1));
    }

    IEnumerator Fire(int first)
    {
        yield return first * c_Opening;
        for (var i = first; ; i = (i + 2) % m_Bursts.Length)
        {
            var burst = m_Bursts[i];
            burst.Position = new Vector2(s_Places[i].X, s_Places[i].Y);
            burst.Alpha = 1;
            yield return burst.PopIn(c_Opening, 1);
            burst.MoveY(burst.Position.Y - 20, c_Fading);
            yield return burst.FadeTo(0, c_Fading).Ease(Ease.InQuad);
        }
    }
}
