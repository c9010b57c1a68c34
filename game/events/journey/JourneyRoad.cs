using SkiaSharp;

namespace Marrowick;

/// <summary>How the road runs from one place up to the next, past the stones of up to three gifts.</summary>
static class JourneyRoad
{
    public const string Line =
        "M540 1230V740C540 670 330 730 330 630C330 540 750 590 750 488C750 390 330 450 330 346C330 250 750 310 750 204C750 140 540 160 540 90V-60";

    /// <summary>
    /// Points at which the road bends, from the upper edge of a sign on. At the last one, the player's pin doesn't hide the next sign yet.
    /// </summary>
    static readonly Vector2[] s_Bends = [new(540, 740), new(330, 630), new(750, 488), new(330, 346), new(750, 204)];

    /// <summary>Bends at which the stones lie, for each number of gifts.</summary>
    static readonly int[][] s_Stones = [[], [2], [2, 3], [1, 2, 3]];

    static readonly SKPathMeasure s_Measure = new(Shapes.Path($"{Line}"));

    /// <summary>Distances of the bends from the road's beginning.</summary>
    static readonly float[] s_Distances = [.. s_Bends.Select(DistanceOf)];

    /// <summary>Returns where the stone of a gift lies, from the upper left corner.</summary>
    public static Vector2 StoneOf(JourneyLeg leg, int gift) => s_Bends[s_Stones[leg.Gifts.Count][gift]];

    /// <summary>Returns how much of the road is walked, 0 to 1, and where the player stands. Each level is a step.</summary>
    public static (float Share, Vector2 Place) Walked(JourneyLeg leg, int levels)
    {
        var distance = s_Measure.Length;
        var (from, begin) = (leg.Place.LevelRequirement, s_Distances[0]);
        for (var i = 0; i <= leg.Gifts.Count; i++)
        {
            var isLast = i == leg.Gifts.Count;
            var (to, end) = isLast ? (leg.Next, s_Distances[^1]) : (leg.Gifts[i].LevelRequirement, s_Distances[s_Stones[leg.Gifts.Count][i]]);
            if (levels < to)
            {
                distance = float.Lerp(begin, end, Math.Max(0, levels - from) / (float)(to - from));
                break;
            }
            (from, begin) = (to, end);
        }
        s_Measure.GetPosition(distance, out var point);
        return (distance / s_Measure.Length, new Vector2(point.X, point.Y));
    }

    static float DistanceOf(Vector2 bend)
    {
        var best = 0f;
        for (var distance = 0f; distance < s_Measure.Length; distance += 2)
            if (Apart(distance) < Apart(best)) best = distance;
        return best;

        float Apart(float distance) =>
            s_Measure.GetPosition(distance, out var point) ? Vector2.Distance(bend, new Vector2(point.X, point.Y)) : float.MaxValue;
    }
}
