namespace Marrowick;

/// <summary>
/// The market of Marrowick behind loading and home: sky with turning rays, drifting clouds, hills, the stall. Drawn for the
/// tallest window; heights are measured on a screen of 1920.
/// </summary>
public class MarketScene : Rect
{
    const float c_Spare = 240;

    static readonly (float X, float Y, float Scale, float Drift)[] s_Clouds = [(170, 250, .95f, 46), (900, 330, 1.1f, -60), (60, 640, .8f, 34), (1010, 700, .75f, -40)];

    /// <param name="sun">Height of the middle of the rays.</param>
    /// <param name="down">How far the hills are moved down.</param>
    /// <param name="ground">Where the stall stands.</param>
    public MarketScene(float sun = 760, float down = 60, float ground = 1372, float scale = .9f)
    {
        Stretch();
        Add(new Image(new Sky(sun + c_Spare), World.Width, World.Height + 2 * c_Spare));
        var horizon = Hills.Top + down + 260;
        var view = Add(new Rect(World.Width, horizon + c_Spare) { Clip = Clip.Box });
        view.Position = At(World.Width / 2, (horizon - c_Spare) / 2);
        var rays = view.Add(new Image(new RaysLook(18, .24f), 2200, 2200));
        rays.Position = new Vector2(0, (horizon - c_Spare) / 2 - sun);
        rays.TurnBy(-360, 120).Ease(Ease.Linear).Loops(-1);
        foreach (var (x, y, size, drift) in s_Clouds)
        {
            var cloud = Add(new Image(new Cloud(), 264 * size, 140 * size));
            cloud.Position = At(x, y - 8 * size);
            cloud.MoveX(cloud.Position.X + drift, 16).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
        }
        var hills = Add(new Image(new Hills(), World.Width, World.Height + c_Spare - Hills.Top - down));
        hills.Position = At(World.Width / 2, (World.Height + c_Spare + Hills.Top + down) / 2);
        Stall = Add(new MarketStall(scale));
        Stall.Position = At(World.Width / 2, ground);
    }

    public MarketStall Stall { get; }

    static Vector2 At(float x, float y) => new(x - World.Width / 2, World.Height / 2 - y);
}
