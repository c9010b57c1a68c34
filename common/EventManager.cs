namespace Marrowick;

/// <summary>The bus for messages between features. A message reaches the listeners of exactly its class, at once.</summary>
public static class EventManager
{
    /// <summary>Listens to a message until the node is hidden. To be called in its OnEnabled.</summary>
    public static void Listen<T>(this Node node, Action<T> listener) where T : GameEvent
    {
        AddListener(listener);
        node.Disabled += () => RemoveListener(listener);
    }

    /// <summary>Adds a listener. If it is added twice, it still hears each message once.</summary>
    public static void AddListener<T>(Action<T> listener) where T : GameEvent
    {
        var lists = World.Current.Get<Listeners>().ByEvent;
        var list = lists.GetValueOrDefault(typeof(T)) ?? [];
        if (!Array.Exists(list, known => known.Who.Equals(listener))) lists[typeof(T)] = [.. list, new(listener, message => listener((T)message))];
    }

    public static void RemoveListener<T>(Action<T> listener) where T : GameEvent
    {
        var lists = World.Current.Get<Listeners>().ByEvent;
        if (lists.TryGetValue(typeof(T), out var list)) lists[typeof(T)] = Array.FindAll(list, known => !known.Who.Equals(listener));
    }

    /// <summary>
    /// Sends a message to its listeners. Those added or removed meanwhile count from the next message on. A listener that fails is logged,
    /// and all others still hear the message.
    /// </summary>
    public static void Trigger(GameEvent message)
    {
        if (!World.Current.Get<Listeners>().ByEvent.TryGetValue(message.GetType(), out var list)) return;
        foreach (var listener in list) World.Current.Guard(() => listener.Hear(message));
    }

    sealed record Listener(Delegate Who, Action<GameEvent> Hear);

    sealed class Listeners
    {
        public readonly Dictionary<Type, Listener[]> ByEvent = [];
    }
}
