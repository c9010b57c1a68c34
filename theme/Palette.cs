using SkiaSharp;

namespace Marrowick;

/// <summary>Colours that belong to no hue.</summary>
public static class Palette
{
    /// <summary>Colour of shadows, and of the dimmer behind popups.</summary>
    public static readonly SKColor Ink = SKColor.Parse("#2B1648");
    public static readonly SKColor Cream = SKColor.Parse("#FFF8E8");
    public static readonly SKColor Butter = SKColor.Parse("#FFEFCF");
    public static readonly SKColor Well = SKColor.Parse("#F6DDAE");
    public static readonly SKColor Toffee = SKColor.Parse("#A8692F");

    /// <summary>Colour of text on cream.</summary>
    public static readonly SKColor Cocoa = SKColor.Parse("#5B3220");

    /// <summary>Colour of small text on cream.</summary>
    public static readonly SKColor Caption = SKColor.Parse("#8E5222");
    public static readonly SKColor Trough = SKColor.Parse("#43217A");
}
