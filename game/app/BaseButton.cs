namespace Marrowick;

/// <summary>The one button of all screens: it shrinks under the finger, clicks, and can also be held and swiped.</summary>
public class BaseButton : Rect
{
    public BaseButton() => Touch = true;

    public BaseButton(Look look, float width, float height) : this()
    {
        Size = new Vector2(width, height);
        Face = Add(new Image(look, width, height));
    }

    /// <summary>Its picture; null on a button that is only an area.</summary>
    public Image? Face { get; set; }

    public bool IsInteractable { get; private set; } = true;

    /// <summary>Asked at the press and at the tap; false refuses both.</summary>
    public Func<bool>? CanPress { get; set; }

    /// <summary>Sound of the click; null plays "Click".</summary>
    public string? clickSFX { get; set; }

    /// <summary>The one action of a tap; a second call replaces the first.</summary>
    public void AddListener(Action action) { }
    public void RemoveListener() { }

    /// <summary>Each frame while the finger stays down.</summary>
    public void AddListenerHold(Action action, float initialHoldDelay = 0) { }
    public void AddListenerUp(Action action) { }
    public void AddListenerOnPointerDown(Action action) { }
    public void RemoveListenerOnPointerDown() { }
    public void AddListenerSlideLeft(Action action) { }
    public void AddListenerSlideRight(Action action) { }
    public void AddListenerSlideUp(Action action) { }
    public void AddListenerSlideDown(Action action) { }

    /// <summary>Takes taps or not; with effect it also turns grey meanwhile.</summary>
    public void SetInteractable(bool isInteractable, bool needEffect = false) => IsInteractable = isInteractable;

    /// <summary>For reward screens that close on a tap anywhere, but not while they still play.</summary>
    public void SetDismissInputEnabled(bool enabled) => SetInteractable(enabled);
}
