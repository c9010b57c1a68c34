/*
 * Shows a lit pumpkin inside ice that loses one more piece with each state. StateAt turns the
 * share of ice left into a state: .6 gives 9 - 5 = 4, and both ends are clamped to 1 and 8. Draw
 * asks Rest for the block and the snow without the pieces already lost, then outlines the next
 * piece as a crack. The pumpkin is painted between two layers of ice, which puts it inside the
 * block.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Pumpkin lantern frozen over a topic place. State 1 is whole, 8 almost gone. A crack shows which piece breaks next.</summary>
public sealed record LanternIce(int State) : Look
{
    /// <summary>Outlines of the pieces that each hit breaks off, on a place of 200 x 258.</summary>
    static readonly string[] s_Pieces =
    [
        "M128 -30L134 10L120 36L130 62L152 62L170 86L230 80V-30Z",
        "M-30 152L18 158L44 148L66 166L62 194L38 206L22 222L-30 216Z",
        "M-30 108L20 112L46 98L64 86L58 56L66 34L48 12L52 -30H-30Z",
        "M-30 96L46 88L72 100L96 96L116 116L140 130L134 158L112 174L86 168L66 184L40 190L-30 190Z",
        "M-30 -30H230V84L170 86L152 104L134 98L112 120H-30Z",
        "M230 60V146L188 152L168 168L146 164L128 176L100 170L110 100L134 96L152 104L170 86Z",
        "M-30 -30H230V192L184 200L162 190L138 204L112 194L88 206L62 196L30 210L-30 204Z",
    ];

    /// <summary>
    /// X is the tip and Length its drop, on the scale of 200. Icicles aren't cut by Rest: no piece
    /// reaches below 222, so the block's foot, from which they hang, stays in each state.
    /// </summary>
    static readonly (float X, float Length)[] s_Icicles = [(16, 26), (38, 44), (162, 38), (184, 24)];

    public override float Margin => 70;

    /// <summary>Returns the state for this share of ice that is left. There is one for each eighth.</summary>
    public static int StateAt(float left) => 9 - Math.Clamp((int)MathF.Ceiling(left * 8), 1, 8);

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(0, 0, w / 200, () =>
    {
        // Runs from 0 in state 1 to 1 in state 8. It strengthens the glow and clears the front
        // ice: in state 8 the glow is .75 and the middle of the ice .1 instead of .22.
        var thaw = (State - 1) / 7f;
        var block = Rest(Shapes.Loaf(-2, -4, 204, 268, 30, 3));
        canvas.Glow(100, 166, 150, "#FFB040", .25f + .5f * thaw);
        canvas.Shadow(block, 9, 7, .4f);
        canvas.Fill(block, Fill.Down("#E4E0FF", "#A9B6FF"), .8f);
        canvas.Within(block, () => canvas.Glow(100, 166, 112, "#FFB040", .8f));
        canvas.Stand(new Pumpkin(Carved: true), 100, 227, 162, 146);
        var icicles = Shapes.Join(s_Icicles.Select(icicle => Shapes.Path($"M{icicle.X - 12} 262L{icicle.X} {264 + icicle.Length}L{icicle.X + 12} 262Z")));
        canvas.Fill(icicles, Fill.Down("#EDE9FF", "#A9B4FF"));
        canvas.Line(icicles, SKColors.White, 3);
        // This front layer must stay thin in the middle, since it lies over the pumpkin's face.
        canvas.Fill(block, Fill.Down(("#FFFFFF", 0, .7f), ("#DCE2FF", .42f, .22f - .12f * thaw), ("#98A4FA", 1, .5f - .2f * thaw)));
        canvas.Within(block, () =>
        {
            canvas.Glow(100, 176, 92, "#FF7A0A", .36f);
            canvas.Fill(Shapes.Path($"M-20 142L140 -20H190L-20 212Z"), SKColors.White, .26f);
            canvas.Fill(Shapes.Path($"M80 284L220 116V144L108 284Z"), SKColors.White, .26f);
        });
        canvas.Inner(block, SKColors.White, 12, 0, .9f);
        // State 8 has lost all seven pieces, so there is no next one and the index would run past
        // the table. The clip drops those parts of the outline that cross ice already gone.
        if (State < 8) canvas.Within(block, () =>
        {
            var next = SKPath.ParseSvgPathData(s_Pieces[State - 1]);
            canvas.Line(next, "#5A55C0", 4.5f, .75f);
            canvas.At(2, 3, 1, () => canvas.Line(next, SKColors.White, 3, .9f));
        });
        canvas.Line(block, "#4F45B0", 10, .55f);
        canvas.Line(block, SKColors.White, 5);
        // Snow is cut by the same pieces as the block, so none floats over a gap. From state 6 on,
        // the fifth piece has taken all of it.
        var snow = Rest(Shapes.Join(Shapes.Puffs((20, 4, 17), (48, -3, 20), (80, -5, 18), (110, -7, 21), (144, -4, 18), (174, 2, 19)), Shapes.Round(4, -6, 192, 20, 10)));
        canvas.At(0, 4, 1, () => canvas.Fill(snow, "#9AA2EE", .8f));
        canvas.Fill(snow, Fill.Down("#FFFFFF", "#E9E6FF"));
    });

    /// <summary>
    /// Subtracts the first State - 1 pieces one after another. Pieces may overlap, as each takes
    /// only what is still there; state 1 returns the path as it came.
    /// </summary>
    SKPath Rest(SKPath whole)
    {
        foreach (var piece in s_Pieces.Take(State - 1)) whole = whole.Op(SKPath.ParseSvgPathData(piece), SKPathOp.Difference);
        return whole;
    }
}
