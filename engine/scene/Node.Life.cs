using System.Collections.Concurrent;
using System.Reflection;

namespace Marrowick.Engine;

/// <summary>The moments in its life at which a node may do something.</summary>
public partial class Node
{
    static readonly ConcurrentDictionary<Type, Steps> s_Steps = new();

    internal int FrameSlot = -1;
    internal int LateSlot = -1;
    internal bool IsCreated;
    internal bool IsStarted;

    internal Steps Wants => s_Steps.GetOrAdd(GetType(), FindSteps);

    /// <summary>Once: at the first activation, or earlier when <see cref="Create"/> asks for it.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Each time it becomes active in the tree.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Once, before its first frame.</summary>
    protected internal virtual void OnStarted() { }

    protected internal virtual void OnFrame() { }

    /// <summary>After all frame steps, routines and tweens.</summary>
    protected internal virtual void OnLate() { }

    /// <summary>Each time it stops being active, hidden or destroyed.</summary>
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
