namespace Marrowick.Engine;

/// <summary>Takes what the player types; usually a text field that has the focus. See <see cref="Keys.Typing"/>.</summary>
public interface ITyping
{
    /// <summary>Where the system's input method may open its list of candidates.</summary>
    Rect Area { get; }

    /// <summary>Finished text: a letter, a word from the input method, or what was pasted.</summary>
    void Type(string text);

    /// <summary>What the input method is still working on, shown at the caret; empty when it is done.</summary>
    void Compose(string text);

    /// <summary>A key that changes or moves in the text; with shift it selects.</summary>
    void Edit(EditKey key, bool select);
}
