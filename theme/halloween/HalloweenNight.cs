/*
 * Paints the night from far to near: sky, stars, moon, back hill with cottages, front hill, pool
 * of light, hanging lanterns and pumpkins. Later layers cover earlier ones, so the order of the
 * calls is the depth of the scene. Fixed positions across are laid out around 540, for a width
 * near 1080.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Background of the Halloween announcement: the market square on the first lantern night.</summary>
public sealed record HalloweenNight : Backdrop
{
    static readonly Hue s_Amber = new("#FFE08A", "#FF9A2E", "#D9640E", "#7A3403");

    public override void Draw(SKCanvas canvas, float w, float h)
    {
        // Both heights count from the middle, so moon and market keep their distance of 384 on any
        // screen: at 1920 they are 806 and 1190.
        float ground = h / 2 + 230, moon = h / 2 - 154;
        canvas.Fill(Shapes.Box(0, 0, w, h), Fill.Down(("#1B1250", 0, 1), ("#43288C", .24f, 1), ("#A8487F", .46f, 1), ("#FF9A55", .62f, 1), ("#FF9A55", 1, 1)));
        Land.Stars(canvas, 90, ground - 300);
        canvas.Glow(w / 2, moon, 640, "#FFE09A", .75f);
        canvas.Fill(Shapes.Circle(w / 2, moon, 372), Fill.Down("#FFFBE6", "#FFDF9A"));
        // Spots are offsets from the moon's middle and aren't clipped, so distance plus radius
        // must stay below 372. The last one reaches about 314 + 26 = 340.
        foreach (var (x, y, r) in ((float, float, float)[])[(-230, -150, 44), (236, -190, 34), (-270, 40, 26), (250, 60, 48), (120, -290, 26)])
            canvas.Fill(Shapes.Circle(w / 2 + x, moon + y, r), "#F5C070", .35f);
        Land.Below(canvas, $"M-20 {ground - 90}Q200 {ground - 230} 430 {ground - 120}T860 {ground - 150}T1100 {ground - 120}", "#8A3F86", "#5A2C7C", "#FFB070", h);
        foreach (var (x, foot, wide, wall, roof) in ((float, float, float, string, string)[])
            [(236, ground - 90, 130, "#A85F8A", "#5A2C7C"), (842, ground - 96, 136, "#B0678A", "#4E2876"), (70, ground - 50, 190, "#B56A86", "#5A2C7C"), (1010, ground - 50, 196, "#A85F8A", "#54297A")])
            canvas.Stand(new Cottage(wall, roof, Lit: true), x, foot, wide, wide * 1.25f);
        Land.Below(canvas, $"M-20 {ground}Q540 {ground - 110} 1100 {ground}", "#6A3590", "#2A1458", "#FFB070", h);
        canvas.Fill(Shapes.Oval(w / 2, ground + 70, 560, 130), Fill.Out(("#FFC46A", 0, .85f), ("#FF8A5A", .5f, .35f), ("#FF8A5A", 1, 0)));
        // Lanterns start at the upper edge, and the cord is added to their height. The outer cords
        // grow with the screen, 440 at a height of 1920, while the inner ones stay at 60.
        foreach (var (x, cord, wide) in ((float, float, float)[])[(70, h / 2 - 520, 84), (232, 60, 66), (848, 60, 66), (1010, h / 2 - 520, 84)])
            canvas.Look(new PaperLantern(s_Amber), x - wide / 2, 0, wide, wide * 1.24f + cord);
        foreach (var (x, foot, wide) in ((float, float, float)[])[(118, ground + 96, 190), (252, ground + 120, 120), (968, ground + 96, 190), (836, ground + 120, 116)])
        {
            canvas.Glow(x, foot - wide * .4f, wide, "#FFB04A", .5f);
            // Only the two pumpkins 190 wide get a face; the smaller ones stay whole.
            canvas.Stand(new Pumpkin(Carved: wide > 150), x, foot, wide, wide * .9f);
        }
    }
}
