namespace Marrowick.Engine;

/// <summary>All sounds of the game, from content/sounds/*.json. Each is played into memory when it is first needed, and stays there.</summary>
public sealed class SoundBook
{
    readonly Dictionary<string, Entry> m_Entries = [];

    /// <summary>Names of the sounds in each series, the next one first.</summary>
    readonly Dictionary<string, Queue<string>> m_Series = [];

    sealed record Entry(Score Score, Recipe Recipe)
    {
        Lazy<Task<short[]>> m_Samples = ToRecord(Score, Recipe);

        public Task<short[]> Samples => m_Samples.Value;

        public bool IsMade => m_Samples.IsValueCreated;

        public void Forget() => m_Samples = ToRecord(Score, Recipe);

        static Lazy<Task<short[]>> ToRecord(Score score, Recipe recipe) => new(() => Task.Run(() => Studio.Record(score, recipe)));
    }

    /// <summary>Reads all sounds of a folder. A damaged one is reported, and the others stay.</summary>
    public SoundBook(string folder, Action<string> complain)
    {
        if (!Directory.Exists(folder)) complain($"no sounds in {folder}");
        else
            foreach (var file in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
                Content.ReadRows(file, complain, (name, row) => Add(name, Content.As<Recipe>(row)));
    }

    public IEnumerable<string> Effects => m_Entries.Where(entry => !entry.Value.Score.IsMusic).Select(entry => entry.Key);

    public Recipe? RecipeOf(string name) =>
        m_Entries.GetValueOrDefault(m_Series.TryGetValue(name, out var series) ? series.Peek() : name)?.Recipe;

    public float Length(string name) => m_Entries.TryGetValue(name, out var entry) ? entry.Score.Seconds : 0;

    public IReadOnlyList<string> Playlist(string name) =>
        m_Entries.Where(entry => entry.Value.Recipe.Playlist == name).Select(entry => entry.Key).ToList();

    /// <summary>
    /// Returns the samples of a sound, or null for unknown names. The name of a series returns its sounds in turns. Music is long, so only
    /// the track that was asked for last is kept: each playlist goes on with another one.
    /// </summary>
    public Task<short[]>? Samples(string name)
    {
        if (m_Series.TryGetValue(name, out var series)) series.Enqueue(name = series.Dequeue());
        if (!m_Entries.TryGetValue(name, out var entry)) return null;
        if (entry.Score.IsMusic) ForgetOthers(entry);
        return entry.Samples;
    }

    /// <summary>
    /// Drops all other tracks and collects their memory at once, in the background. By itself that
    /// happens so seldom that several would pile up.
    /// </summary>
    void ForgetOthers(Entry track)
    {
        var others = m_Entries.Values.Where(other => other != track && other.Score.IsMusic && other.IsMade).ToList();
        foreach (var other in others) other.Forget();
        if (others.Count > 0) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    void Add(string name, Recipe recipe)
    {
        if (recipe.Series == null)
        {
            Add(name, recipe, new Score(recipe));
            return;
        }
        foreach (var (i, notes) in recipe.Series.Split(recipe.Series.Contains('|') ? '|' : ' ').Index())
            Add($"{name}.{i}", recipe, new Score(recipe, notes));
        m_Series[name] = new Queue<string>(m_Entries.Keys.Where(key => key.StartsWith(name + ".")));
    }

    void Add(string name, Recipe recipe, Score score)
    {
        if (!m_Entries.TryAdd(name, new Entry(score, recipe))) throw new FormatException("it stands in another file already");
    }
}
