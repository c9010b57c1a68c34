using SkiaSharp;

namespace Marrowick;

/// <summary>The turning part of the lucky wheel: eight fields, the first one at the top, the others to the left of it.</summary>
/// <param name="Prizes">Prizes on the fields, in their order. Null leaves the fields empty, for the small wheel at home.</param>
public sealed record WheelFace(IReadOnlyList<Reward>? Prizes) : Look
{
    static readonly (string Light, string Dark, string Rim)[] s_Fields =
    [
        ("#FFE36B", "#F59A12", "#7A3403"), ("#7BEBF0", "#1A9CC4", "#0A3E63"), ("#FF9CCB", "#E3509A", "#6E1449"), ("#B6F55A", "#3FA92C", "#0F4F24"),
        ("#FFFDF5", "#FFE0A6", "#8A4A1E"), ("#B98CFF", "#7644D2", "#2B1259"), ("#FF9A85", "#E9484D", "#6B1030"), ("#8FC4FF", "#3D74E6", "#14306E")];

    /// <summary>Amounts as texts. They are written in advance, because the threads that draw don't know the player's language.</summary>
    readonly string[] m_Amounts = [.. (Prizes ?? []).Select(RewardSlot.AmountOf)];
    readonly Look[] m_Icons = [.. (Prizes ?? []).Select(RewardIcon.Within)];

    public override void Draw(SKCanvas canvas, float w, float h) => canvas.At(w / 2, h / 2, MathF.Min(w, h) / 1000, () =>
    {
        const float radius = 500;
        var (sin, cos) = MathF.SinCos(MathF.PI / 8);
        for (var i = 0; i < 8; i++)
        {
            var (light, dark, rim) = s_Fields[i];
            canvas.Turned(-45 * i, 0, 0, () =>
            {
                var field = Shapes.Path($"M0 0L{-sin * radius} {-cos * radius}A{radius} {radius} 0 0 1 {sin * radius} {-cos * radius}Z");
                canvas.Fill(field, Fill.Between(-radius, -60, light, dark));
                canvas.Within(field, () =>
                    canvas.Fill(Shapes.Path($"M0 0L{-sin * radius} {-cos * radius}L{-sin * radius * .2f} {-radius}Z"), SKColors.White, .16f));
                if (Prizes == null) return;
                var (type, amount) = Prizes[i];
                var size = type == RewardType.Coin ? amount >= 1000 ? 190 : 150 : 170;
                Look icon = type == RewardType.Coin && amount >= 1000 ? new CoinPile() : m_Icons[i];
                canvas.Shadow(Shapes.Oval(0, -344, size * .4f, size * .36f), 14, 14, .3f);
                canvas.Put(icon, 0, -352, size);
                var letters = new TextLook(type == RewardType.Coin ? 72 : 62, SKColors.White)
                {
                    Outline = SKColor.Parse(rim), OutlineWidth = .24f, Drop = .06f,
                };
                canvas.Letters(m_Amounts[i], 0, -222, letters);
            });
        }
        for (var i = 0; i < 8; i++)
            canvas.Turned(22.5f + 45 * i, 0, 0, () => canvas.Pole(Shapes.Path($"M0 0V{-radius}"), "#FFDF7A", 7, Hue.Gold.Rim, 15));
        canvas.Fill(Shapes.Circle(0, 0, radius), Fill.Out(("#000000", 0, 0), ("#000000", .86f, 0), ("#2B0A3A", 1, .45f)));
    });
}
