using System.Collections.Concurrent;

namespace Marrowick.Engine;

/// <summary>
/// One running game: its tree, clocks, tweens, pointer and random generators. Several can live side by side, each on its own thread or
/// taking turns on one; <see cref="Current"/> is the one that is being stepped.
/// </summary>
public sealed partial class World
{
    [ThreadStatic] static World? t_Current;

    readonly Dictionary<Type, object> m_Things = [];
    readonly ConcurrentQueue<Action> m_Posted = new();
    readonly Context m_Context;
    readonly List<Node?> m_Frame = [];
    readonly List<Node?> m_Late = [];
    readonly List<Node> m_Starting = [];
    readonly List<Routine> m_Routines = [];
    readonly DrawList m_DrawList;

    public World()
    {
        m_Context = new Context(this);
        MakeCurrent();
        Clock = new Clock();
        Random = new Xorshift();
        Tweens = new Tweens(this);
        Pointer = new Pointer(this);
        Root = new Rect(Width, Height) { Name = "Root" };
        m_DrawList = new DrawList(Root);
        Root.Activate();
    }

    public static World Current => t_Current ?? throw new InvalidOperationException("no world on this thread");

    /// <summary>
    /// Root of the tree. It is always active, with its origin at the centre and y pointing up. Narrow windows make it taller than 1920.
    /// </summary>
    public Rect Root { get; }

    public Clock Clock { get; }
    public Xorshift Random { get; }

    /// <summary>Random generator that only <see cref="ListExtensions.Shuffle"/> uses.</summary>
    internal Xorshift ShuffleRandom { get; } = new();

    /// <summary>Random generator for sparks, flying coins and the like, which must not change what the game draws by lot.</summary>
    public Xorshift SparkRandom { get; } = new();

    /// <summary>Saved values. All writes of one frame are saved together. They stay in memory unless the host sets a file.</summary>
    public Preferences Prefs { get; set; } = new();

    public Tweens Tweens { get; }
    public Pointer Pointer { get; }
    public Keys Keys { get; } = new();

    /// <summary>Real time at which the player last pressed anything.</summary>
    public double LastInput { get; internal set; } = double.NegativeInfinity;

    /// <summary>Real time at which the player last pressed anything or moved the mouse.</summary>
    public double LastSeen => Math.Max(LastInput, Pointer.LastMove);

    /// <summary>
    /// True after some minutes without input. Endless motion stands still then, and what the player could open next isn't kept ready.
    /// </summary>
    public bool IsAway => Clock.RealTime > Math.Max(LastSeen, 0) + c_Away;

    /// <summary>False if nobody will ever look, as when a program plays. What merely pleases the eye can be left out then.</summary>
    public bool Watched { get; set; } = true;

    /// <summary>True if something visible has changed since the last drawing.</summary>
    public bool Changed { get; private set; } = true;

    /// <summary>True if more than idle motion has changed something in this frame.</summary>
    public bool IsLively { get; private set; }

    /// <summary>True while idle motion is advanced, so that its changes don't count as lively.</summary>
    internal bool Idles { get; set; }

    public event Action? Paused;
    public event Action? Resumed;
    public event Action? Quitting;

    /// <summary>Called by <see cref="Run"/> before its first frame. The gallery films a page from the last call on.</summary>
    public event Action? Running;

    /// <summary>A world that a test steps by hand: no window, a clock that only moves when told.</summary>
    public static World Headless(int seed = 1)
    {
        var world = new World();
        world.Clock.Set(new DateTime(2026, 3, 2, 9, 0, 0, DateTimeKind.Local));
        world.Seed(seed);
        return world;
    }

    /// <summary>Seeds all random generators, so that a run can be repeated.</summary>
    public void Seed(int seed)
    {
        Random.Seed(seed);
        ShuffleRandom.Seed(seed);
        SparkRandom.Seed(seed);
    }

    /// <summary>
    /// Makes this world the <see cref="Current"/> one, for code outside of <see cref="Step"/>
    /// when several share a thread. Awaits return to it.
    /// </summary>
    public void MakeCurrent()
    {
        t_Current = this;
        SynchronizationContext.SetSynchronizationContext(m_Context);
    }

    /// <summary>Returns the world's only T, made on first use. It takes the place of static fields.</summary>
    public T Get<T>() where T : class, new()
    {
        if (m_Things.TryGetValue(typeof(T), out var thing)) return (T)thing;
        var made = new T();
        m_Things[typeof(T)] = made;
        return made;
    }

    public void Set<T>(T thing) where T : class => m_Things[typeof(T)] = thing;

    /// <summary>Returns the first live node of this type, hidden ones included, or null.</summary>
    public T? Find<T>() where T : class => Root.Find<T>();

    public IEnumerable<T> FindAll<T>() where T : class => Root.All<T>();

    /// <summary>Runs the action on the game's own thread in the next frame. Can be called from any thread.</summary>
    public void Post(Action action) => m_Posted.Enqueue(action);

    /// <param name="idly">True for endless motion that only pleases the eye.</param>
    public void Touch(bool idly = false)
    {
        Changed = true;
        IsLively |= !idly && !Idles;
    }

    /// <summary>True if the language is read from right to left. Set by <see cref="Language"/>.</summary>
    internal bool ReadsFromRight
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Root.MarkMoved();
        }
    }

    internal void MarkReordered()
    {
        m_DrawList.Stale = true;
        Touch();
    }

    // One frame

    public void Step(float seconds)
    {
        MakeCurrent();
        using var saves = Prefs.Batch();
        IsLively = false;
        Clock.Advance(seconds);
        for (var i = m_Posted.Count; i > 0 && m_Posted.TryDequeue(out var action); i--) Guard(action);
        if (Keys.Back || Keys.Enter) LastInput = Clock.RealTime;
        Guard(static pointer => pointer.Begin(), Pointer);
        RunStarts();
        RunAll(m_Frame, static node => node.OnFrame(), static (node, slot) => node.FrameSlot = slot);
        RunRoutines(atEnd: false);
        Tweens.Step(Clock.Delta, Clock.RealDelta);
        RunAll(m_Late, static node => node.OnLate(), static (node, slot) => node.LateSlot = slot, withNew: true);
        RunRoutines(atEnd: true);
        Pointer.End();
        Keys.End();
        Bakery.FreeGone();
        if (IsAway && Bakery.IsSortingDue) Touch(idly: true); // unused bitmaps only go after a drawing, even if nothing moves any more
    }

    /// <summary>Runs the game for this long, in frames of a sixtieth of a second.</summary>
    public void Run(float seconds)
    {
        Running?.Invoke();
        for (var frames = (int)MathF.Ceiling(seconds * 60 - .001f); frames > 0; frames--) Step(1 / 60f);
    }

    /// <summary>
    /// Called with each exception of the game, so that one fault doesn't stop the rest of the
    /// frame. Null: they are thrown, as tests want it.
    /// </summary>
    public Action<Exception>? OnFault { get; set; }

    /// <summary>Runs the action and passes its exceptions to <see cref="OnFault"/>. Returns false after one.</summary>
    public bool Guard(Action action) => Guard(static action => action(), action);

    /// <summary>Guards an action like the other overload, but without a new delegate in every frame.</summary>
    internal bool Guard<T>(Action<T> action, T on)
    {
        try
        {
            action(on);
            return true;
        }
        catch (Exception fault) when (OnFault != null)
        {
            OnFault(fault);
            return false;
        }
    }

    void RunStarts()
    {
        for (var i = 0; i < m_Starting.Count; i++)
        {
            var node = m_Starting[i];
            if (!node.Active || node.IsStarted) continue;
            node.IsStarted = true;
            Guard(node.OnStarted);
        }
        m_Starting.Clear();
    }

    /// <param name="withNew">True if added nodes run at once. Otherwise a long list would be drawn whole in its first frame.</param>
    void RunAll(List<Node?> list, Action<Node> step, Action<Node, int> place, bool withNew = false)
    {
        var count = list.Count;
        var gaps = 0;
        for (var i = 0; i < (withNew ? list.Count : count); i++)
            if (list[i] is { } node) Guard(step, node);
            else gaps++;
        if (gaps < 32 || gaps < count / 2) return;
        list.RemoveAll(node => node == null);
        for (var i = 0; i < list.Count; i++) place(list[i]!, i);
    }

    void RunRoutines(bool atEnd)
    {
        var count = m_Routines.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = m_Routines[i];
            if (routine.AtEndOfFrame == atEnd) Guard(static routine => routine.Step(), routine);
        }
        if (atEnd) m_Routines.RemoveAll(static routine => !routine.Running);
    }

    internal void Start(Routine routine)
    {
        Guard(static routine => routine.Step(), routine);
        if (routine.Running) m_Routines.Add(routine);
    }

    internal void Enlist(Node node)
    {
        var wants = node.Wants;
        if ((wants & Node.Steps.Start) != 0 && !node.IsStarted) m_Starting.Add(node);
        if ((wants & Node.Steps.Frame) != 0 && node.FrameSlot < 0)
        {
            node.FrameSlot = m_Frame.Count;
            m_Frame.Add(node);
        }
        if ((wants & Node.Steps.Late) != 0 && node.LateSlot < 0)
        {
            node.LateSlot = m_Late.Count;
            m_Late.Add(node);
        }
    }

    internal void Delist(Node node)
    {
        if (node.FrameSlot >= 0) m_Frame[node.FrameSlot] = null;
        if (node.LateSlot >= 0) m_Late[node.LateSlot] = null;
        node.FrameSlot = node.LateSlot = -1;
    }

    // The device around it

    /// <summary>Called by the host when the window is minimised or hidden.</summary>
    public void Pause() => Tell(Paused);

    public void Resume() => Tell(Resumed);

    public void Quit() => Tell(Quitting);

    void Tell(Action? listeners)
    {
        MakeCurrent();
        using var saves = Prefs.Batch();
        foreach (var listener in listeners?.GetInvocationList() ?? []) Guard((Action)listener);
    }

    // Finding things under a point

    /// <summary>
    /// Returns the interface element that catches the pointer here, or null. Beside the picture of a wide window there is none.
    /// </summary>
    public Rect? TouchedAt(Vector2 point) => Root.Contains(point) ? m_DrawList.TouchedAt(point) : null;

    /// <summary>Runs the code after an await on the game's thread.</summary>
    sealed class Context(World world) : SynchronizationContext
    {
        public override void Post(SendOrPostCallback callback, object? state) => world.Post(() => callback(state));

        public override void Send(SendOrPostCallback callback, object? state) => callback(state);
    }
}
