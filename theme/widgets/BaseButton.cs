namespace Marrowick;

/// <summary>Base of all buttons: it shrinks under the finger and clicks.</summary>
public class BaseButton : Rect
{
    const float c_SwipeDistance = 50;
    const float c_LeastTouchSize = 96;

    /// <summary>Seconds in which nobody can react to a new button. A press within them was meant for what was there before.</summary>
    const float c_Unseen = .3f;

    Action? m_OnTap, m_OnUp, m_OnDown;
    bool m_IsPressed;
    double m_ShownAt;

    /// <summary>True if the press won't count as a tap: it is a swipe, was refused, or was meant for what was there before.</summary>
    bool m_IsNoTap;

    Tween? m_Squeeze;

    public BaseButton() => Touch = true;

    public BaseButton(Look? look, float width, float height) : this()
    {
        Size = new Vector2(width, height);
        Face = Add(new Image(look, width, height));
    }

    /// <summary>Picture of the button. Null for a mere area, which neither changes the mouse pointer nor shrinks.</summary>
    public Image? Face { get; set; }

    public bool IsInteractable { get; private set; } = true;

    /// <summary>
    /// True if a tap takes money, coins, boosters, hearts or the time for an ad. Such a button ignores Enter, and taps that began before it
    /// could be seen.
    /// </summary>
    public bool Costs { get; init; }

    /// <summary>Seconds that players who tap on and on need to notice the button and to stop. Until then their taps don't count.</summary>
    public float NoticedAfter { get => field == 0 && Costs ? .8f : field; init; }

    /// <summary>Called at the press and at the tap. If it returns false, the tap is refused.</summary>
    public Func<bool>? CanPress { get; set; }

    /// <summary>Sound of the click; null plays the usual one.</summary>
    public string? clickSFX { get; set; }

    /// <summary>Other nodes that react like the button: a tag that hangs on it, or the row in which it stands.</summary>
    public Rect[] Reach { get; set; } = [];

    /// <summary>How far it shrinks under the finger.</summary>
    public float SizeClick { get; set; } = .9f;

    /// <summary>Sets the action of a tap. A second call replaces the first one's.</summary>
    public void SetListener(Action action) => m_OnTap = action;

    public void RemoveListener() => m_OnTap = null;

    public void SetListenerUp(Action action) => m_OnUp = action;
    public void SetListenerOnPointerDown(Action action) => m_OnDown = action;

    /// <summary>Enables or disables the button. With effect, it is grey while disabled.</summary>
    public void SetInteractable(bool isInteractable, bool needEffect = false)
    {
        IsInteractable = isInteractable;
        if (needEffect) TurnGrey(!isInteractable);
    }

    protected virtual void TurnGrey(bool on)
    {
        if (Face != null) Face.Grey = on;
    }

    /// <summary>True if the point hits the button. Pressing it doesn't shrink this area, and small buttons have a larger one.</summary>
    public override bool Contains(Vector2 world)
    {
        if (Scale.X < .01f) return false;
        foreach (var part in Reach)
            if (part.Active && part.Contains(world)) return true;
        var local = ToLocal(world) * Scale;
        var box = Bounds;
        var reach = Vector2.Max(Size, new Vector2(c_LeastTouchSize)) / 2;
        return MathF.Abs(local.X - box.MidX) <= reach.X && MathF.Abs(local.Y + box.MidY) <= reach.Y;
    }

    protected override bool Invites => Face != null && (m_OnTap ?? m_OnDown) != null && IsInteractable;

    protected override void OnHover(bool over)
    {
        if (Face != null) Face.Lit = over && Invites;
    }

    protected override void OnEnabled() => m_ShownAt = World.Current.Clock.RealTime;

    protected override void OnPress()
    {
        var pointer = World.Current.Pointer;
        var now = World.Current.Clock.RealTime;
        var shown = Math.Max(m_ShownAt, pointer.RenewedAt);
        var isUnseen = pointer.RowBegan <= shown || now < m_ShownAt + c_Unseen;
        var isHasty = pointer.BeatBegan <= shown && now < shown + NoticedAfter;
        m_IsNoTap = pointer.IsStray || isHasty || Costs && isUnseen || CanPress?.Invoke() == false;
        if (m_IsNoTap || !IsInteractable) return;
        m_OnDown?.Invoke();
        m_IsPressed = true;
        ShowPressed(true);
    }

    protected override void OnRelease()
    {
        if (!m_IsPressed) return;
        LetGo();
        if (!IsInteractable) return;
        m_OnUp?.Invoke();
        m_IsNoTap |= Vector2.Distance(World.Current.Pointer.Position, World.Current.Pointer.PressedAt) >= c_SwipeDistance;
    }

    void LetGo()
    {
        m_IsPressed = false;
        ShowPressed(false);
    }

    /// <summary>True if nothing covers the button.</summary>
    public bool IsReachable => World.Current.TouchedAt(WorldPosition) == this;

    /// <summary>Does the same as a tap, for keys. Does nothing if the button is covered, since no finger could reach it either.</summary>
    public void Click()
    {
        m_IsNoTap = false;
        if (IsReachable) OnTap();
    }

    protected override void OnTap()
    {
        if (m_IsNoTap || m_OnTap == null || !IsInteractable || CanPress?.Invoke() == false) return;
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        if (clickSFX != null) AudioControler.Ins.PlayAudio(clickSFX, 1);
        else AudioControler.Ins.PlayAudio(AudioControler.Click, .65f);
        var action = m_OnTap;
        action();
        if (m_OnTap != action) World.Current.Pointer.Renew(); // a second click would mean something else
    }

    /// <summary>Shrinks the button quickly while it is pressed, and lets it spring back.</summary>
    protected virtual void ShowPressed(bool pressed)
    {
        if (Face == null) return;
        m_Squeeze?.Kill();
        m_Squeeze = pressed
            ? this.ScaleTo(SizeClick, .08f).Real()
            : this.ScaleTo(1, .18f).Ease(Ease.OutBackBy(2.5f)).Real();
    }

    protected override void OnDisabled()
    {
        if (m_IsPressed) LetGo();
        if (m_Squeeze is not { Alive: true }) return;
        m_Squeeze.Kill();
        Zoom = 1;
    }
}
