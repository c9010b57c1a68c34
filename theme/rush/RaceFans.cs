using SkiaSharp;

namespace Marrowick;

/// <summary>Half of the fans on the stand behind the finish, in alternate seats, so that the two halves can jump in turn.</summary>
public sealed record RaceFans(int Half) : Look
{
    public const float Wide = 160;

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        for (var row = 0; row * RaceTrack.Bench < h - 2 * RaceTrack.Kerb; row++)
        {
            var y = RaceTrack.Kerb + row * RaceTrack.Bench;
            var seen = Shapes.Box(0, y - 20, w, MathF.Min(RaceTrack.Bench, h - RaceTrack.Kerb - y) + 20); // those in front hide their feet
            canvas.Within(seen, () =>
            {
                for (var seat = 0; seat < 3; seat++)
                    if ((row + seat) % 2 == Half) canvas.Look(new Fan(row * 7 + seat * 11 + row * seat), 1 + seat * 54 - row % 2 * 14, y - 4, 58, 58);
            });
        }
    }
}
