namespace Marrowick;

/// <summary>
/// Makes each screen on its first use and keeps it hidden for the next one. From the open screens it reads who gets the back key,
/// whether the board takes taps and what the top bar shows; nobody switches those by hand.
/// </summary>
public class UIManager : Singleton<UIManager>
{
    readonly Dictionary<Type, UICanvas> m_Screens = [];

    /// <summary>Open screens in the order of their opening. A screen that is opened again moves to the end.</summary>
    readonly List<UICanvas> m_Open = [];

    public UIManager()
    {
        Stretch();
        FollowsReader = true;
        canvasParentTF = AddParent(nameof(canvasParentTF));
        canvasHight = AddParent(nameof(canvasHight));
        EffectCanva = AddParent(nameof(EffectCanva));
    }

    /// <summary>Parent of new screens. The other two parents lie above it, in this order.</summary>
    public Rect canvasParentTF { get; }
    public Rect canvasHight { get; }
    public Rect EffectCanva { get; }

    /// <summary>Number of screens that have opened over a page so far.</summary>
    public int Openings { get; private set; }

    /// <summary>True if a screen is open over the board, which ignores taps meanwhile.</summary>
    public bool IsBlockRay => m_Open.Exists(static screen => screen is { IsHere: true, BlocksBoard: true });

    /// <summary>
    /// What the top bar shows: the wish of the screen that was opened last, of those with a wish.
    /// One that slides or fades away has none any more.
    /// </summary>
    public TopBar Bar => m_Open.FindLast(static screen => screen is { IsHere: true, Interactable: true, Bar: not null })?.Bar ?? TopBar.Hidden;

    /// <summary>Screen that gets the back key. While it fades away, no other one gets it.</summary>
    public UICanvas? BackTopUI => m_Open.FindLast(static screen => screen.Active);

    /// <summary>Screen that covered everything and fades away now, or null. Also null if another screen has opened since.</summary>
    internal UICanvas? LeavingCover =>
        m_Open.FindLast(static screen => screen.IsHere || screen is FadingUI { Active: true, CoversAll: true }) is { Leaving: true } last ? last : null;

    internal UICanvas? LastPopup => m_Open.FindLast(static screen => screen is (PopupUI or InfoUI) and { IsHere: true });

    public T GetUI<T>() where T : UICanvas, new()
    {
        if (m_Screens.GetValueOrDefault(typeof(T)) is T { Alive: true } known)
        {
            if (known is { Active: true } or { IsOutdated: false }) return known;
            known.Destroy();
        }
        var made = new T();
        made.SetActive(false);
        m_Screens[typeof(T)] = canvasParentTF.Add(made);
        made.Create();
        return made;
    }

    public T OpenUI<T>() where T : UICanvas, new()
    {
        var screen = GetUI<T>();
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

    /// <summary>Closes all popups, because the player is led to a page and nothing may lie over it.</summary>
    /// <param name="seconds">Seconds in which they fade away, where that can be seen.</param>
    public void ClosePopups(float seconds = 0)
    {
        foreach (var popup in m_Open.FindAll(static screen => screen is PopupUI { IsHere: true })) popup.Close(seconds);
    }

    public bool IsLoaded<T>() where T : UICanvas => m_Screens.GetValueOrDefault(typeof(T));

    public bool IsOpened<T>() where T : UICanvas => m_Screens.GetValueOrDefault(typeof(T)) is { Alive: true, Active: true };

    /// <summary>Returns the screen drawn last, but none that lies above the top bar.</summary>
    public UICanvas? GetTopUI() => canvasParentTF.Children.OfType<UICanvas>().LastOrDefault(screen => screen.Active);

    /// <summary>Returns true if no other screen is open.</summary>
    public bool IsAlone(UICanvas screen) => m_Open.TrueForAll(other => other == screen || !other.Active || other.GivesWay);

    /// <summary>
    /// Called when a screen opens. A page comes below popups that are open already, such as one
    /// for a purchase that arrives on the way home.
    /// </summary>
    internal void Opened(UICanvas screen)
    {
        World.Current.Pointer.Renew();
        m_Open.Remove(screen);
        m_Open.Insert(screen.LiesBelow ? 0 : m_Open.Count, screen);
        if (screen.LiesBelow)
        {
            screen.ToBack();
            return;
        }
        Openings++;
        if (!HighCanvas.Ins.IsCovered && !HighCanvas.Ins.IsCarried) // what flies above the cover goes on there
            foreach (var flight in HighCanvas.Ins.Flights.Children.ToList()) flight.SetParent(canvasParentTF); // or they would cross this screen
        screen.ToFront();
    }

    protected override void OnEnabled() => this.EverySecond(() =>
    {
        if (BackTopUI is { Leaving: false, IsOver: true } top) top.Close(.25f);
    });

    protected override void OnLate()
    {
        if (World.Current.Keys.Back && TakesKeys && BackTopUI is { Leaving: false } top) top.BackKey();
        if (World.Current.Keys.Enter && TakesKeys) (GreenButton ?? OnlyWay)?.Click();
        foreach (var screen in m_Open.FindAll(static screen => !screen.IsHere))
        {
            if (!screen.Active) m_Open.Remove(screen);
            World.Current.Pointer.Renew();
            screen.TellClosed();
        }
        LeaveOutCovered();
    }

    /// <summary>
    /// Scrolls the list of the topmost screen wherever the mouse is, because it may still be where the player clicked to open the screen.
    /// </summary>
    protected override bool OnWheel(float lines) =>
        TopScreen?.All<ScrollView>().FirstOrDefault(static list => list is { Active: true, Horizontal: false })?.Turn(lines) == true;

    /// <summary>False in the frame in which a screen comes or goes, so that the key that led there does nothing more.</summary>
    bool TakesKeys => World.Current.Pointer.RenewedAt != World.Current.Clock.RealTime;

    /// <summary>Leaves out the drawing of screens that others cover.</summary>
    void LeaveOutCovered()
    {
        var isCovered = false;
        for (var i = canvasParentTF.Children.Count - 1; i >= 0; i--)
        {
            var child = canvasParentTF.Children[i];
            child.Culled = isCovered;
            isCovered |= child is UICanvas { Active: true, CoversAll: true, Alpha: 1 };
        }
    }

    /// <summary>Screen that was opened last, or null. A page that slides away doesn't count.</summary>
    public UICanvas? TopScreen => m_Open.FindLast(static screen => screen is { IsHere: true, Interactable: true });

    /// <summary>
    /// Button that Enter presses without a green one: the cross of a sheet that only tells something,
    /// or the whole screen if a tap anywhere leads on.
    /// </summary>
    BaseButton? OnlyWay
    {
        get
        {
            if (TopScreen is not { } screen) return null;
            var sheet = screen.All<PopupFrame>().LastOrDefault(static frame => frame.Active)?.Sheet;
            var buttons = (sheet ?? screen).All<BaseButton>().Where(static button => button.Active).ToList();
            if (sheet == null && buttons.Find(button => button.Face == null && button.Size == screen.Size) is { } anywhere) return anywhere;
            return buttons is [var only] && (sheet != null || only.Face == null) ? only : null;
        }
    }

    /// <summary>
    /// What the player most likely wants next on the topmost screen, or null: Enter presses it. Small buttons don't count.
    /// </summary>
    public BaseButton? GreenButton => TopScreen?.All<SlabButton>()
        .Where(static button => button is { Active: true, IsInteractable: true, Costs: false, Width: > 200, LeadsOn: true } && button.IsReachable)
        .MaxBy(static button => button.Width * button.Height);

    Rect AddParent(string name) => Add(new Rect { Name = name }.Stretch());
}
