namespace Marrowick;

/// <summary>The bus for messages between features. A message reaches the listeners of exactly its class, at once.</summary>
public static class EventManager
{
    /// <summary>The same listener registered twice still hears each message once.</summary>
    public static void AddListener<T>(Action<T> listener) where T : GameEvent
    {
        var lists = World.Current.Get<Listeners>().ByEvent;
        var list = lists.GetValueOrDefault(typeof(T)) ?? [];
        if (!list.Contains(listener)) lists[typeof(T)] = [.. list, listener];
    }

    public static void RemoveListener<T>(Action<T> listener) where T : GameEvent
    {
        var lists = World.Current.Get<Listeners>().ByEvent;
        if (lists.TryGetValue(typeof(T), out var list)) lists[typeof(T)] = [.. list.Where(known => !known.Equals(listener))];
    }

    /// <summary>Who joins or leaves while a message is being delivered does so from the next one on.</summary>
    public static void Trigger<T>(T message) where T : GameEvent
    {
        if (!World.Current.Get<Listeners>().ByEvent.TryGetValue(typeof(T), out var list)) return;
        foreach (var listener in list) ((Action<T>)listener)(message);
    }

    sealed class Listeners
    {
        public readonly Dictionary<Type, Delegate[]> ByEvent = [];
    }
}
