namespace Marrowick.Engine;

/// <summary>All sounds of one world, by their names, and the device that plays them, if there is one. Unknown names are silent.</summary>
public sealed class SoundBoard
{
    static readonly Lazy<SoundBook> s_Book = new(() => new SoundBook(Assets.Path("content/sounds"), Log.Error));

    readonly Dictionary<string, double> m_Started = [];
    Noise m_Chance = new(3);
    Speaker? m_Speaker;

    public static SoundBoard Current => World.Current.Get<SoundBoard>();

    /// <summary>Called for every sound that is asked for, heard or not, with its name and volume.</summary>
    public event Action<string, float>? Played;

    /// <summary>True if there is a device to play on.</summary>
    internal bool IsHeard => m_Speaker != null;

    /// <summary>Makes this world audible, as soon as there is a device to play on.</summary>
    internal void Open(World world)
    {
        world.Paused += () => m_Speaker?.Pause(true);
        world.Resumed += () => m_Speaker?.Pause(false);
        Connect();
        if (!IsHeard) Log.Info("no sound device: playing silently");
    }

    /// <summary>
    /// Opens the sound device, if there is one. Some machines have no loudspeaker, and their headphones come when the game has long begun.
    /// </summary>
    internal void Connect()
    {
        if (IsHeard) return;
        m_Speaker = Speaker.Open();
        if (IsHeard) Task.Run(PrepareEffects);
    }

    internal void Close() => m_Speaker?.Close();

    internal void Step(float seconds) => m_Speaker?.Step(seconds);

    /// <summary>Plays a sound once, over whatever else is heard.</summary>
    public void Play(string name, float volume = 1)
    {
        Played?.Invoke(name, volume);
        if (volume <= 0 || m_Speaker == null) return;
        if (s_Book.Value.Samples(name) is not { } samples)
        {
            // "Combo.9" may lie past the end of its series
            if (!name.Contains('.') && m_Started.TryAdd(name, 0)) Log.Warn($"no sound is called \"{name}\"");
            return;
        }
        var recipe = s_Book.Value.RecipeOf(name)!;
        var now = World.Current.Clock.RealTime;
        if (m_Started.TryGetValue(name, out var last) && now < last + recipe.Apart) return;
        m_Started[name] = now;
        m_Speaker.Play(samples, volume, 1 + recipe.Stray * m_Chance.Next(), leads: recipe.Leads);
    }

    /// <summary>Returns the length of a sound in seconds, or 0 for unknown names.</summary>
    public float Length(string name) => s_Book.Value.Length(name);

    /// <summary>Returns the names of the tracks that belong to a playlist, in the order of playing.</summary>
    public IReadOnlyList<string> Playlist(string name) => s_Book.Value.Playlist(name);

    internal Speaker.Channel? Start(SoundSource source) =>
        source.Clip != null && m_Speaker != null && s_Book.Value.Samples(source.Clip) is { } samples
            ? m_Speaker.Play(samples, source.Volume, 1, source)
            : null;

    /// <summary>
    /// Makes all effects ahead, so that the first press of each button is heard at once. They are
    /// made one by one, or the start would be slowed down.
    /// </summary>
    static async Task PrepareEffects()
    {
        foreach (var name in s_Book.Value.Effects) await s_Book.Value.Samples(name)!;
    }
}
