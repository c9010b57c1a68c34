namespace Marrowick;

/// <summary>Makes each screen on its first use, keeps it hidden for the next one, and hands it the back key.</summary>
public class UIManager : Singleton<UIManager>
{
    readonly Dictionary<Type, UICanvas> m_Screens = [];
    readonly List<UICanvas> m_BackStack = [];

    public UIManager()
    {
        Stretch();
        canvasParentTF = AddParent(nameof(canvasParentTF));
        PanelCanva = AddParent(nameof(PanelCanva));
        canvasHight = AddParent(nameof(canvasHight));
        EffectCanva = AddParent(nameof(EffectCanva));
    }

    /// <summary>Where screens are made. The three other parents lie above it, in this order.</summary>
    public Rect canvasParentTF { get; }
    public Rect PanelCanva { get; }
    public Rect canvasHight { get; }
    public Rect EffectCanva { get; }

    /// <summary>A popup comes or goes: the board ignores taps meanwhile.</summary>
    public bool IsBlockRay { get; set; }

    public UICanvas? BackTopUI => m_BackStack.LastOrDefault();

    public T GetUI<T>() where T : UICanvas, new()
    {
        if (m_Screens.GetValueOrDefault(typeof(T)) is T { Alive: true } known) return known;
        var made = new T();
        made.SetActive(false);
        m_Screens[typeof(T)] = canvasParentTF.Add(made);
        made.Create();
        return made;
    }

    public T OpenUI<T>() where T : UICanvas, new()
    {
        var screen = GetUI<T>();
        screen.Setup();
        screen.Open();
        return screen;
    }

    public void CloseUI<T>() where T : UICanvas, new()
    {
        if (IsOpened<T>()) GetUI<T>().CloseDirectly();
    }

    public void CloseUI<T>(float delayTime) where T : UICanvas, new()
    {
        if (IsOpened<T>()) GetUI<T>().Close(delayTime);
    }

    public bool IsLoaded<T>() where T : UICanvas => m_Screens.GetValueOrDefault(typeof(T));

    public bool IsOpened<T>() where T : UICanvas => m_Screens.GetValueOrDefault(typeof(T)) is { Alive: true, Active: true };

    public bool IsTopUI<T>() where T : UICanvas => GetTopUI() is T;

    /// <summary>The screen drawn last, moved ones left out.</summary>
    public UICanvas? GetTopUI() => canvasParentTF.Children.OfType<UICanvas>().LastOrDefault(screen => screen.Active);

    public void AddBackUI(UICanvas screen)
    {
        if (!m_BackStack.Contains(screen)) m_BackStack.Add(screen);
    }

    public void RemoveBackUI(UICanvas screen) => m_BackStack.Remove(screen);

    protected override void OnLate()
    {
        if (World.Current.Keys.Back && !(GamePlayManager.Exists() && GamePlayManager.Ins.UndoRunning)) BackTopUI?.BackKey();
    }

    Rect AddParent(string name) => Add(new Rect { Name = name }.Stretch());
}
