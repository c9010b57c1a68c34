namespace Marrowick;

/// <summary>The bus for notices by name, which the board and the tutorials use among themselves.</summary>
public static class ObSever
{
    /// <summary>Who is added twice is called twice.</summary>
    public static void AddObSever(string NameListener, Action<object[]> callback) => Channel(NameListener).Add(callback);

    public static void RemoveObSever(string NameListener, Action<object[]> callback) => Channel(NameListener).Remove(callback);

    public static void RemoveObSever(string NameListener) => Channel(NameListener).Clear();

    /// <summary>A callback that fails is logged, and the others still run.</summary>
    public static void Notifi(string NameListener, params object[] Datas)
    {
        foreach (var callback in Channel(NameListener).ToArray()) World.Current.Guard(() => callback(Datas));
    }

    static List<Action<object[]>> Channel(string name)
    {
        var channels = World.Current.Get<Channels>().ByName;
        return channels.TryGetValue(name, out var channel) ? channel : channels[name] = [];
    }

    sealed class Channels
    {
        public readonly Dictionary<string, List<Action<object[]>>> ByName = [];
    }
}
