using SkiaSharp;

namespace Marrowick;

/// <summary>The name of the game. Natural size 900 x 440.</summary>
public sealed record Logo : Look
{
    public const int LetterCount = 5;

    static readonly float[] s_Turns = [-11, -5, 0, 5, 11];
    static readonly float[] s_Drops = [34, 8, 0, 8, 34];

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h * .514f, w / 900, () =>
    {
        canvas.Look(new LogoShade(), -450, -226, 900, 440);
        for (var i = 0; i < LetterCount; i++)
        {
            var (x, y, turn) = PlaceOf(i);
            canvas.Turned(turn, x, y, () => canvas.Look(new LogoTile(i), x - LogoTile.Width / 2, y - LogoTile.Height / 2,
                LogoTile.Width, LogoTile.Height));
        }
        canvas.Look(new Ribbon(Hue.Plum), -320, 86, 640, 112);
        canvas.Letters("MARROWICK", 0, 137.5f, new TextLook(84, SKColors.White) { Outline = Hue.Plum.Rim, OutlineWidth = .173f, Drop = .067f });
        canvas.Look(new LogoSparks(), -450, -226, 900, 440);
    });

    /// <summary>Returns the middle of a letter's tile, from that of the logo down and to the right, and the tile's rotation.</summary>
    public static (float X, float Y, float Turn) PlaceOf(int letter) => ((letter - 2) * 166, s_Drops[letter] - 40, s_Turns[letter]);
}
