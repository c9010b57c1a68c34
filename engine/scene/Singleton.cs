namespace Marrowick.Engine;

/// <summary>Base of every manager: there is one in a running game, and everybody reaches it through <see cref="Ins"/>.</summary>
public abstract class Singleton<T> : Rect where T : Singleton<T>, new()
{
    /// <summary>Found in the tree on first use, hidden ones included, and made if there is none.</summary>
    public static T Ins
    {
        get
        {
            var slot = World.Current.Get<Slot>();
            return slot.Node ? slot.Node! : slot.Node = World.Current.Find<T>() ?? Make();
        }
    }

    /// <summary>Reads its state, when the game starts and again when progress has come from another device.</summary>
    public virtual void Load() { }

    /// <summary>Somebody used it already and it still lives. Neither searches nor makes one.</summary>
    public static bool Exists() => World.Current.Get<Slot>().Node;

    /// <summary>It is there, used or not. Doesn't make one.</summary>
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
