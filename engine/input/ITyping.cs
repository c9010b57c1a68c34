namespace Marrowick.Engine;

/// <summary>Takes what the player types; usually a text field that has the focus. See <see cref="Keys.Typing"/>.</summary>
public interface ITyping
{
    /// <summary>Where the system's input method may open its list of candidates.</summary>
    Rect Area { get; }

    /// <summary>Finished text: a letter, a word from the input method, or what was pasted.</summary>
    void Type(string text);

    /// <summary>Shows what the input method is still working on at the caret. Empty when it is done.</summary>
    void Compose(string text);

    /// <summary>Changes the text with a key, or moves in it. With shift, that selects.</summary>
    void Edit(EditKey key, bool select);
}
