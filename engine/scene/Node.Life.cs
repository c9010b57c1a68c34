using System.Collections.Concurrent;
using System.Reflection;

namespace Marrowick.Engine;

/// <summary>Callbacks in the life of a node.</summary>
public partial class Node
{
    static readonly ConcurrentDictionary<Type, Steps> s_Steps = new();

    internal int FrameSlot = -1;
    internal int LateSlot = -1;
    internal bool IsCreated;
    internal bool IsStarted;

    internal Steps Wants => s_Steps.GetOrAdd(GetType(), FindSteps);

    /// <summary>Called once: when the node first becomes active, or earlier by <see cref="Create"/>.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Called each time the node becomes active in the tree.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Called once, before the node's first frame.</summary>
    protected internal virtual void OnStarted() { }

    protected internal virtual void OnFrame() { }

    /// <summary>Called in each frame, after all <see cref="OnFrame"/> callbacks, routines and tweens.</summary>
    protected internal virtual void OnLate() { }

    /// <summary>Called each time the node stops being active: when it is hidden, removed or destroyed.</summary>
    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    internal void CreateOnce()
    {
        if (IsCreated) return;
        IsCreated = true;
        OnCreated();
    }

    static Steps FindSteps(Type type)
    {
        bool Overrides(string name) => type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])
            ?.DeclaringType != typeof(Node);
        return (Overrides(nameof(OnFrame)) ? Steps.Frame : 0) | (Overrides(nameof(OnLate)) ? Steps.Late : 0)
            | (Overrides(nameof(OnStarted)) ? Steps.Start : 0);
    }

    [Flags]
    internal enum Steps { Frame = 1, Late = 2, Start = 4 }
}
