namespace Marrowick.Engine;

/// <summary>Base of every manager: there is one in a running game, and everybody reaches it through <see cref="Ins"/>.</summary>
public abstract class Singleton<T> : Rect where T : Singleton<T>, new()
{
    /// <summary>
    /// The one manager of this type. It is searched in the tree on first use, hidden nodes included, and made if there is none.
    /// </summary>
    public static T Ins
    {
        get
        {
            var slot = World.Current.Get<Slot>();
            return slot.Node ? slot.Node! : slot.Node = World.Current.Find<T>() ?? Make();
        }
    }

    /// <summary>Reads the saved state. Called when the game starts, and again when progress has come from another device.</summary>
    public virtual void Load() { }

    /// <summary>True if <see cref="Ins"/> was used before and the manager is still alive. Neither searches nor makes one.</summary>
    public static bool Exists() => World.Current.Get<Slot>().Node;

    /// <summary>True if the manager is in the tree, whether it was used or not. Doesn't make one.</summary>
    public static bool ExistsInScene() => Exists() || World.Current.Find<T>() != null;

    static T Make()
    {
        Log.Error($"[Singleton] AUTO CREATE: {typeof(T).Name}\nCall Stack:\n{Environment.StackTrace}");
        return World.Current.Root.Add(new T());
    }

    sealed class Slot
    {
        public T? Node;
    }
}
