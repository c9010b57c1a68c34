/*
 * Stacks ever smaller discs into a badge with a coloured ring and a dark, glowing middle for the
 * number. Of picks the hue that a caller can pass in for a level's kind.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Panel under the frozen lantern, in the colour of the level's kind.</summary>
public sealed record IceCount(Hue Hue) : Look
{
    public static readonly TextLook Number = new(54, SKColor.Parse("#FFD65A")) { FillTo = SKColor.Parse("#FF9B00"), Outline = SKColor.Parse("#1E0E33"), OutlineWidth = .16f };

    /// <summary>
    /// Kinds other than these two get the green of an ordinary level.
    /// </summary>
    public static Hue Of(TypeLevel type) => type switch { TypeLevel.Hard => Hue.Coral, TypeLevel.SupperHard => Hue.Plum, _ => Hue.Leaf };

    /// <summary>
    /// Scales by width alone: the largest radius, 46, is half of 92.
    /// </summary>
    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, w / 92, () =>
    {
        canvas.Shadow(Shapes.Circle(0, 0, 46), 6, 5, .5f);
        canvas.Fill(Shapes.Circle(0, 0, 46), Hue.Rim);
        canvas.Fill(Shapes.Circle(0, 0, 43), SKColors.White);
        canvas.Fill(Shapes.Circle(0, 0, 39), Hue.Face);
        canvas.Fill(Shapes.Circle(0, 0, 29), Fill.Down("#3A1F5C", "#1E0E33"));
        canvas.Glow(0, 4, 30, Hue.Mid, .55f);
    });
}
