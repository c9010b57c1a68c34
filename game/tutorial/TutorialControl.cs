namespace Marrowick;

/// <summary>The hand that shows what to tap, and the shade around it.</summary>
public sealed class TutorialControl : Singleton<TutorialControl>
{
    /// <summary>Taps at a point of the tree; without end for a negative count.</summary>
    public void HandClickLoop(Vector2 position, int clickCount, float interval) { }

    public void StopHandLoop() { }

    /// <summary>Lifts an element over the shade.</summary>
    public void UpObjectUI(Rect element) { }
}
