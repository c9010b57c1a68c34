namespace Marrowick.Engine;

/// <summary>The few keys a game of one finger needs.</summary>
public sealed class Keys
{
    /// <summary>The device's back key went down in this frame; a held key counts once.</summary>
    public bool Back { get; private set; }

    public void PressBack() => Back = true;

    internal void End() => Back = false;
}
