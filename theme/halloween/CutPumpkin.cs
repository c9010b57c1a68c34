using SkiaSharp;

namespace Marrowick;

/// <summary>Carved, open pumpkin for somebody to look out of. Natural size 200 x 240; its foot is the foot of the box.</summary>
public sealed record CutPumpkin(CutPumpkin.Part Shown) : Look
{
    public enum Part
    {
        /// <summary>The far rim of the opening, and the shadow of the whole pumpkin.</summary>
        Back,

        /// <summary>The front, which hides whatever hasn't come out yet.</summary>
        Front,

        /// <summary>The paws of somebody who holds on to the near rim.</summary>
        Paws,

        /// <summary>The lid. The middle of its lower edge is that of the box.</summary>
        Lid,
    }

    /// <summary>Height of the opening over the foot.</summary>
    public const float Cut = 108;

    const float c_Cut = -Cut;

    public override float Margin => 60;

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, Shown == Part.Lid ? h / 2 : h, w / 200, () =>
    {
        if (Shown == Part.Back) DrawBack(canvas);
        else if (Shown == Part.Front) DrawFront(canvas);
        else if (Shown == Part.Paws) canvas.Both(0, () => DrawPaw(canvas));
        else DrawLid(canvas);
    });

    static void DrawBack(SKCanvas canvas)
    {
        canvas.Fill(Shapes.Oval(0, -2, 104, 15), Palette.Ink, .4f, blur: 8);
        canvas.Rimmed(Shapes.Oval(0, c_Cut, 83, 14), Fill.Down("#A83E0A", "#FFC44A"), "#7A2A06", 8);
    }

    static void DrawFront(SKCanvas canvas)
    {
        canvas.Within(Shapes.Path($"M-140 {c_Cut}H-85A85 14 0 0 0 85 {c_Cut}H140V40H-140Z"), () =>
        {
            canvas.Stand(new Pumpkin(), 0, 0, 200, 180);
            canvas.Glow(0, -58, 92, "#FFE07A", .5f);
        });
        canvas.At(0, -5, .84f, () => canvas.Rimmed(
            Shapes.Path($"M-50 -74L-32 -104L-14 -74ZM50 -74L32 -104L14 -74ZM-54 -52Q0 -34 54 -52Q44 -14 12 -14L10 -26H-8L-10 -14Q-44 -16 -54 -52Z"),
            Fill.Down("#FFFBC8", "#FFC62E"), "#8A2E06", 9));
        canvas.Line(Shapes.Path($"M-85 {c_Cut}A85 14 0 0 0 85 {c_Cut}"), "#7A2A06", 9);
        canvas.Line(Shapes.Path($"M-84 {c_Cut}A85 14 0 0 0 84 {c_Cut}"), "#FFD98A", 4);
    }

    static void DrawPaw(SKCanvas canvas)
    {
        var paw = Shapes.Join(Shapes.Round(43, c_Cut - 9, 30, 20, 11), Shapes.Puffs((49, c_Cut + 10, 7), (58, c_Cut + 13, 7.5f), (67, c_Cut + 10, 7)));
        canvas.Fat(paw, "#3A3C42", 5);
        canvas.Fill(paw, "#5E6166");
        canvas.Line(Shapes.Path($"M53.500 {c_Cut + 8}V{c_Cut + 14}M62.500 {c_Cut + 8}V{c_Cut + 14}"), "#3A3C42", 2.2f);
    }

    static void DrawLid(SKCanvas canvas)
    {
        var lid = Shapes.Path($"M-80 0A85 14 0 0 0 80 0Q76 -30 34 -32H-34Q-76 -30 -80 0Z");
        canvas.Pole(Shapes.Path($"M2 -28Q0 -52 20 -64"), "#6FB04A", 13, "#2A4A1E", 24);
        canvas.Fat(lid, "#7A2A06", 12);
        canvas.Fill(lid, Fill.Down("#FFC45A", "#FF8A24", "#E8680E"));
        canvas.Within(lid, () => canvas.Line(Shapes.Path($"M-20 -44Q-34 -10 -30 20M20 -44Q34 -10 30 20M-50 -34Q-64 -10 -62 10M50 -34Q64 -10 62 10"), "#B54A0A", 4, .6f));
        canvas.Line(Shapes.Path($"M-56 -12Q-46 -23 -30 -24"), SKColors.White, 6, .6f);
    }
}
