/*
 * Flattens a smooth curve into short straight chords, so that a share of its length can be turned
 * into a place. The constructor fills both lists in step: m_Lengths[i] is the distance walked up
 * to m_Points[i]. At then finds the chord and mixes its two ends.
 */
namespace Marrowick.Engine;

/// <summary>A curve through points that can be walked at even speed.</summary>
public sealed class PathLine
{
    const int c_Resolution = 10;

    readonly List<Vector2> m_Points = [];
    readonly List<float> m_Lengths = [0];

    public PathLine(IReadOnlyList<Vector2> points)
    {
        m_Points.Add(points[0]);
        for (var i = 0; i + 1 < points.Count; i++)
            for (var step = 1; step <= c_Resolution; step++) Add(Round(points, i, (float)step / c_Resolution));
    }

    public Vector2 At(float part)
    {
        var length = part * m_Lengths[^1];
        var i = 1;
        while (i < m_Lengths.Count - 1 && m_Lengths[i] < length) i++;
        // A path of one point has no chord.
        if (i >= m_Points.Count) return m_Points[0];
        var step = m_Lengths[i] - m_Lengths[i - 1];
        // Equal neighbours make a chord of length 0, which can't be divided by.
        return step <= 0 ? m_Points[i] : m_Points[i - 1] + (m_Points[i] - m_Points[i - 1]) * ((length - m_Lengths[i - 1]) / step);
    }

    void Add(Vector2 point)
    {
        m_Lengths.Add(m_Lengths[^1] + Vector2.Distance(m_Points[^1], point));
        m_Points.Add(point);
    }

    static Vector2 Round(IReadOnlyList<Vector2> points, int i, float t)
    {
        var b = points[i];
        var c = points[i + 1];
        // The first point has no neighbour before it, so c is mirrored: b = 0 and c = 10 give a =
        // -10.
        var a = i > 0 ? points[i - 1] : b * 2 - c;
        var d = i + 2 < points.Count ? points[i + 2] : c * 2 - b;
        return .5f * (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t));
    }
}
