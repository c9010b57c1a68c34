using SkiaSharp;

namespace Marrowick;

/// <summary>Snow on the roof and the counter of the stall, for a box as large as the stall's.</summary>
public sealed record StallSnow : Look
{
    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h, w / StallPicture.Wide, () =>
    {
        Lay(canvas, Shapes.Path($"""
            M-266 -722Q-262 -752 -225 -748H-86Q-92 -700 -130 -694Q-150 -692 -160 -706
            Q-176 -676 -206 -678Q-226 -680 -232 -700Q-250 -688 -270 -698Q-276 -706 -266 -722Z
            """));
        Lay(canvas, Shapes.Path($"""
            M266 -722Q262 -752 225 -748H86Q92 -706 120 -700Q142 -694 152 -710
            Q170 -672 202 -676Q222 -680 230 -704Q250 -688 270 -698Q276 -706 266 -722Z
            """));
        Lay(canvas, Shapes.Path($"""
            M-318 -146Q-312 -160 -290 -160H-196Q-190 -144 -212 -140Q-226 -138 -234 -146
            Q-250 -126 -272 -130Q-284 -134 -290 -144Q-306 -134 -318 -146Z
            """));
        Lay(canvas, Shapes.Path($"""
            M318 -146Q312 -160 290 -160H206Q196 -146 216 -140Q230 -138 240 -146Q256 -128 276 -132Q288 -136 294 -144Q308 -134 318 -146Z
            """));
    });

    static void Lay(SKCanvas canvas, SKPath snow)
    {
        canvas.Shadow(snow, 6, 4, .3f);
        canvas.Rimmed(snow, Fill.Down("#FFFFFF", "#DDEBFF"), "#8FB0E0", 7);
    }
}
