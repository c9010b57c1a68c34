using SkiaSharp;

namespace Marrowick;

/// <summary>Styles of text. Screens pick one of these and a size; nobody mixes colours in a screen.</summary>
public static class Letters
{
    public const float Hero = 100, Ribbon = 84, Button = 66, Row = 56, Body = 48, Caption = 32, Least = 28;

    /// <summary>Returns white letters with the outline of the hue on which they stand, or brown ones if that is nearly white.</summary>
    public static TextLook On(Hue hue, float size = Button) =>
        hue == Hue.Cream ? OnCream(size) : new(size, SKColors.White) { Outline = hue.Rim, OutlineWidth = .17f, Drop = .06f };

    /// <summary>Returns white letters for the open scene: level ground, sky or dimmer.</summary>
    public static TextLook OnScene(float size = Body) => new(size, SKColors.White) { Outline = Palette.Ink, OutlineWidth = .2f };

    /// <summary>Returns brown letters for cream sheets and rows.</summary>
    public static TextLook OnCream(float size = Body) => new(size, Palette.Cocoa);

    /// <summary>Returns small, lighter letters on cream, for explanations, units and dates.</summary>
    public static TextLook Note(float size = Caption) => new(size, Palette.Caption);

    /// <summary>Returns golden letters, for what was won and the amounts of rewards.</summary>
    public static TextLook Prize(float size = Hero) => new(size, SKColor.Parse("#FFF08A"))
    {
        FillTo = SKColor.Parse("#FFB01A"),
        Outline = Hue.Gold.Rim,
        OutlineWidth = .17f,
        Drop = .065f,
    };
}
