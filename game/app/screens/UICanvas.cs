namespace Marrowick;

/// <summary>
/// Base of every screen and popup. Its constructor builds the looks and stands in a file of its own, WinUI.Layout.cs;
/// what the screen does stands in WinUI.cs.
/// </summary>
public abstract class UICanvas : Rect
{
    Tween? m_Closing;

    protected UICanvas()
    {
        Stretch();
    }

    /// <summary>A new one is made each time it opens.</summary>
    public bool IsDestroyOnClose { get; protected set; }

    /// <summary>Joins the back key's stack. <see cref="UIManager.OpenUI{T}"/> calls it before <see cref="Open"/>.</summary>
    public virtual void Setup() => UIManager.Ins.AddBackUI(this);

    /// <summary>The device's back key, while this screen is on top of the stack.</summary>
    public virtual void BackKey() { }

    public virtual void Open()
    {
        m_Closing?.Kill();
        SetActive(true);
        ToFront();
    }

    /// <summary>Above the top bar.</summary>
    public virtual void OpenInHight()
    {
        Open();
        SetParent(UIManager.Ins.canvasHight);
    }

    public virtual void OpenInpanel()
    {
        Open();
        SetParent(UIManager.Ins.PanelCanva);
    }

    /// <summary>Above everything but the input blocker.</summary>
    public virtual void OpenInEffect()
    {
        Open();
        SetParent(UIManager.Ins.EffectCanva);
    }

    public virtual void CloseDirectly()
    {
        m_Closing?.Kill();
        UIManager.Ins.RemoveBackUI(this);
        SetActive(false);
        if (IsDestroyOnClose) Destroy();
        else ToBack();
    }

    /// <summary>After so many game seconds, unless it is opened again before.</summary>
    public virtual void Close(float delayTime)
    {
        m_Closing?.Kill();
        if (delayTime <= 0) CloseDirectly();
        else m_Closing = Tween.Call(delayTime, CloseDirectly).Link(this);
    }
}
