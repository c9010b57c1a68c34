namespace Marrowick;

/// <summary>Taps and drags like a player, and steps the world meanwhile.</summary>
public static class Finger
{
    const float c_Frame = 1 / 60f;

    public static void Tap(this World world, Vector2 point)
    {
        world.Pointer.Press(point);
        world.Step(c_Frame);
        world.Pointer.Release();
        world.Step(c_Frame);
    }

    public static void Tap(this World world, Node node) => world.Tap(node is Rect rect ? rect.WorldMiddle : node.WorldPosition);

    public static void Drag(this World world, Vector2 from, Vector2 to, float seconds = .2f)
    {
        world.Hold(from, to, seconds);
        world.Pointer.Release();
        world.Step(c_Frame);
    }

    /// <summary>Presses at a point and drags to another one, without letting go.</summary>
    public static void Hold(this World world, Vector2 from, Vector2 to, float seconds)
    {
        world.Pointer.Press(from);
        world.Step(c_Frame);
        var steps = Math.Max(2, (int)(seconds * 60));
        for (var i = 1; i <= steps; i++)
        {
            world.Pointer.MoveTo(Vector2.Lerp(from, to, (float)i / steps));
            world.Step(c_Frame);
        }
    }
}
