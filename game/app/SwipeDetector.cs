namespace Marrowick;

/// <summary>Tells a screen of strokes across it. Only the way from press to release counts.</summary>
public sealed class SwipeDetector : Part
{
    const float swipeThreshold = 50;

    public Action? OnSwipeLeft { get; set; }
    public Action? OnSwipeRight { get; set; }
    public Action? OnSwipeUp { get; set; }
    public Action? OnSwipeDown { get; set; }

    /// <summary>Nothing is told meanwhile.</summary>
    public bool BloclSwiped { get; set; }

    protected override void OnFrame()
    {
        var pointer = World.Current.Pointer;
        if (BloclSwiped || !pointer.Up) return;
        var way = pointer.Position - pointer.PressedAt;
        if (way.Length() < swipeThreshold) return;
        if (MathF.Abs(way.X) >= MathF.Abs(way.Y)) (way.X < 0 ? OnSwipeLeft : OnSwipeRight)?.Invoke();
        else (way.Y > 0 ? OnSwipeUp : OnSwipeDown)?.Invoke();
    }
}
