using System.Collections;

namespace Marrowick.Engine;

/// <summary>Element in the tree of the game. Children are drawn after their parent, in their order.</summary>
public partial class Node
{
    readonly List<Node> m_Children = [];
    List<Routine>? m_Routines;
    internal List<Tween>? Moving;
    internal Tween? Fading;

    public Node() => Name = GetType().Name;

    public string Name { get; set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => m_Children;
    internal List<Node> ChildList => m_Children;

    /// <summary>False once the node is destroyed. <c>if (node)</c> is false then, too.</summary>
    public bool Alive { get; private set; } = true;

    /// <summary>True unless this node itself was switched off; see <see cref="Active"/>.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>True if the node and all its parents up to the root are switched on.</summary>
    public bool Active { get; private set; }

    /// <summary>False: nothing in this subtree reacts to taps, but it still catches them.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>False: taps fall through this subtree to what lies below.</summary>
    public bool BlocksInput { get; set; } = true;

    /// <summary>True if layers within this node, except the topmost, are drawn in its place and not over the whole picture.</summary>
    public bool KeepsLayers { get; set; }

    internal float ShownAlpha;
    internal bool ShownGrey;

    /// <summary>True if the node was drawn since it was last activated.</summary>
    internal bool WasDrawn;
    internal SkiaSharp.SKMatrix DrawnAt;

    /// <summary>
    /// True if the node is out of sight, in a scroll view or behind another screen. It isn't drawn then, but stays active.
    /// </summary>
    public bool Culled { get; set { if (Change(ref field, value)) Reordered(); } }

    /// <summary>True if the node is active, neither it nor a parent is culled, and the player isn't away.</summary>
    public bool IsSeen
    {
        get
        {
            for (var node = this; node != null; node = node.Parent)
                if (node.Culled) return false;
            return Active && !World.Current.IsAway;
        }
    }

    public static implicit operator bool(Node? node) => node is { Alive: true };

    // Place in the tree

    public int Index
    {
        get => Parent?.m_Children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null) return;
            var siblings = Parent.m_Children;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Reordered();
        }
    }

    /// <summary>Makes the node the last among its siblings, so that it is drawn above them.</summary>
    public void ToFront() => Index = int.MaxValue;

    public void ToBack() => Index = 0;

    public T Add<T>(T child) where T : Node
    {
        child.SetParent(this, keepWorld: false);
        return child;
    }

    public void SetParent(Node? parent, bool keepWorld = true)
    {
        if (parent == Parent)
        {
            ToFront();
            return;
        }
        for (var above = parent; above != null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"{Name} can't become a child of its own child {parent!.Name}");
        var world = keepWorld ? WorldMatrix : default;
        Parent?.m_Children.Remove(this);
        Parent = parent;
        parent?.m_Children.Add(this);
        if (keepWorld) TakeWorldPose(world);
        MarkMoved();
        Reordered();
        if (parent is { Active: true }) Activate();
        else Deactivate();
    }

    // Switching on and off

    public void SetActive(bool on)
    {
        if (ActiveSelf == on) return;
        ActiveSelf = on;
        Reordered();
        if (!on) Deactivate();
        else if (Parent is { Active: true }) Activate();
    }

    /// <summary>Calls <see cref="OnCreated"/> in this subtree now, without showing it.</summary>
    public void Create()
    {
        CreateOnce();
        for (var i = 0; i < m_Children.Count; i++) m_Children[i].Create();
    }

    internal void Activate()
    {
        if (Active || !ActiveSelf || !Alive) return;
        Active = true;
        (ShownAlpha, WasDrawn) = (0, false);
        CreateOnce();
        if (!Active) return;
        World.Current.Enlist(this);
        OnEnabled();
        for (var i = 0; i < m_Children.Count && Active; i++) m_Children[i].Activate();
    }

    /// <summary>Called once, when the node is next hidden or destroyed. Others use it to end what they do for the node.</summary>
    public event Action? Disabled;

    void Deactivate()
    {
        if (!Active) return;
        Active = false;
        World.Current.Delist(this);
        StopRoutines();
        OnDisabled();
        var disabled = Disabled;
        Disabled = null;
        disabled?.Invoke();
        for (var i = m_Children.Count - 1; i >= 0; i--)
            if (i < m_Children.Count) m_Children[i].Deactivate();
    }

    /// <summary>Removes the node from the tree for good, with all its children, routines and tweens.</summary>
    public void Destroy()
    {
        if (!Alive) return;
        SetParent(null, keepWorld: false);
        Bury();
    }

    void Bury()
    {
        Alive = false;
        this.KillTweens();
        if (IsCreated) OnDestroyed();
        foreach (var child in m_Children) child.Bury();
    }

    public void DestroyChildren()
    {
        for (var i = m_Children.Count - 1; i >= 0; i--) m_Children[i].Destroy();
    }

    // Search

    /// <summary>Returns the first node of this type in the subtree, depth first, hidden ones included, or null.</summary>
    public T? Find<T>() where T : class
    {
        if (this is T own) return own;
        for (var i = 0; i < m_Children.Count; i++)
            if (m_Children[i].Find<T>() is { } found) return found;
        return null;
    }

    /// <summary>Returns all nodes of this type in the subtree, depth first, hidden ones included.</summary>
    public IEnumerable<T> All<T>() where T : class
    {
        var ahead = new Stack<Node>([this]);
        while (ahead.TryPop(out var node))
        {
            if (node is T own) yield return own;
            for (var i = node.m_Children.Count - 1; i >= 0; i--) ahead.Push(node.m_Children[i]);
        }
    }

    // Routines

    /// <summary>
    /// Runs steps over time, at once up to the first wait. They stop when the node is hidden or destroyed, and never begin on a hidden one.
    /// </summary>
    public Routine Run(IEnumerator steps)
    {
        var routine = new Routine(this, steps);
        if (!Active) return routine;
        (m_Routines ??= []).Add(routine);
        World.Current.Start(routine);
        return routine;
    }

    public void StopRoutines()
    {
        if (m_Routines == null) return;
        var running = m_Routines;
        m_Routines = null;
        foreach (var routine in running) routine.Stop();
    }

    internal void Forget(Routine routine) => m_Routines?.Remove(routine);

    // Looks

    /// <summary>Opacity from 0 to 1. It is multiplied by that of the parents.</summary>
    public float Alpha { get; set { if (Change(ref field, value) && Active) World.Current.Touch(); } } = 1;

    /// <summary>Layer in which the node is drawn, later than its place in the tree says. Null: in its place.</summary>
    public Layers? Layer { get; set { if (Change(ref field, value)) Reordered(); } }

    /// <summary>Order within a layer. Higher numbers are drawn later.</summary>
    public int Order { get; set { if (Change(ref field, value)) Reordered(); } }

    /// <summary>Sets a field and returns true, or returns false if it has this value already.</summary>
    private protected static bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        return true;
    }

    void Reordered() => World.Current.MarkReordered();

    /// <summary>
    /// Called before drawing whenever nodes came, went or changed places. Bitmaps can be made on other cores from here on.
    /// </summary>
    protected internal virtual void OnPrepare() { }

    /// <summary>Draws this node without its children. The canvas has its origin at the node, y pointing down.</summary>
    protected internal virtual void OnDraw(Painter painter) { }

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";
}
