using SkiaSharp;

namespace Marrowick;

/// <summary>A team of climbers: its portrait on a peg that stands on a step. The player's is golden and carries a flag.</summary>
public sealed record TeamMarker(string Picture, Hue Ground, bool Own = false) : Look
{
    /// <summary>True if the flag waves in the direction of reading, not always to the right.</summary>
    public bool Turns { get; init; }

    public override float Margin => 180;

    public override bool FollowsReader => Turns;

    /// <summary>Drawn for a box 100 wide and 124 high that stands on its lower edge.</summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / 100, () =>
    {
        var rim = Own ? Hue.Gold : Hue.Lagoon;
        canvas.Fill(Shapes.Oval(0, 0, 38, 9), "#1E3A7E", .38f, blur: 3);
        if (Own) canvas.Look(new PennantIcon(Hue.Coral), 22, -172, 80, 80);
        var peg = Shapes.Path($"M-22 -30H22L12 -4Q0 4 -12 -4Z");
        var tile = Shapes.Round(-48, -120, 96, 96, 34);
        canvas.Fat(peg, rim.Rim, 8);
        canvas.Fat(tile, rim.Rim, 8);
        canvas.Fill(peg, Fill.Down(rim.Mid, rim.Lip));
        canvas.Fill(tile, rim.Face);
        canvas.Inner(tile, SKColors.White, 3, 1.5f, .8f);
        var field = Shapes.Round(-39, -111, 78, 78, 26);
        canvas.Rimmed(field, Ground.Face, rim.Rim, 3);
        canvas.Picture(Picture, 0, -72, 70);
    });
}
