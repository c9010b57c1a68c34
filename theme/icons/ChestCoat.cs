using SkiaSharp;

namespace Marrowick;

/// <summary>Fittings and wood of a chest, each from light to dark.</summary>
sealed record ChestCoat(string Shine, string Light, string Mid, string Rim, string Wood, string WoodMid, string WoodDark)
{
    public Fill Metal => Fill.Down(Shine, Light, Mid);

    public static ChestCoat Of(ChestIcon.Metal fittings) => fittings switch
    {
        ChestIcon.Metal.Gold => new("#FFF6B0", "#FFCF3D", "#E88A0A", "#7A3403", "#F2545B", "#C22A45", "#861638"),
        ChestIcon.Metal.Silver => new("#FFFFFF", "#D3DEF6", "#8FA0C8", "#39446B", "#5AA0F5", "#2A62C8", "#183C8A"),
        ChestIcon.Metal.Royal => new("#FFF6B0", "#FFCF3D", "#E88A0A", "#5B2410", "#B98CFF", "#7A44D0", "#43219A"),
        _ => new("#FFE3C4", "#F2A66A", "#B85F2A", "#5B2410", "#5CCB88", "#2A9158", "#14603A"),
    };

    /// <summary>Draws a piece of metal with light along its edge.</summary>
    public void Fit(SKCanvas canvas, SKPath plate, float line = 12)
    {
        canvas.Rimmed(plate, Metal, Rim, line);
        canvas.Inner(plate, SKColors.White, 4, 2, .75f);
    }
}
