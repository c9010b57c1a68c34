namespace Marrowick;

/// <summary>Covers the board while a level is set up, then opens like an eye.</summary>
public sealed class Transition : Rect
{
    public void CloseFade(Action? callback) => callback?.Invoke();
    public void Open(float delay, Action? Event) => Event?.Invoke();
}
