namespace Marrowick.Engine;

/// <summary>The few keys a game of one finger needs, and the keyboard for text fields.</summary>
public sealed class Keys
{
    /// <summary>True if the device's back key went down in this frame. A held key counts once.</summary>
    public bool Back { get; private set; }

    /// <summary>True if Enter went down in this frame, also if that ended a text field.</summary>
    public bool Enter { get; private set; }

    /// <summary>Receives what is typed. While it is set, the window keeps the system's input method (or a phone's keyboard) open.</summary>
    public ITyping? Typing { get; set; }

    /// <summary>Text to be pasted elsewhere; the window hands it to the system.</summary>
    public string? Copied { get; set; }

    public void PressBack() => Back = true;

    public void PressEnter() => Enter = true;

    /// <summary>Returns <see cref="Back"/>, and hides it from all others in this frame.</summary>
    public bool TakeBack()
    {
        var isDown = Back;
        Back = false;
        return isDown;
    }

    internal void End() => Back = Enter = false;
}
