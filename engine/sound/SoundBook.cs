namespace Marrowick.Engine;

/// <summary>All sounds of the game, from content/sounds/*.json. Each is played into memory once, when it is first needed.</summary>
public sealed class SoundBook
{
    readonly Dictionary<string, Entry> m_Entries = [];

    sealed record Entry(Score Score, Recipe Recipe, Lazy<Task<short[]>> Samples);

    /// <summary>What is damaged costs one line and leaves the rest.</summary>
    public SoundBook(string folder, Action<string> complain)
    {
        if (!Directory.Exists(folder)) complain($"no sounds in {folder}");
        else
            foreach (var file in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal)) Read(file, complain);
    }

    public IEnumerable<string> Effects => m_Entries.Where(entry => !entry.Value.Score.IsMusic).Select(entry => entry.Key);

    public float Length(string name) => m_Entries.TryGetValue(name, out var entry) ? entry.Score.Seconds : 0;

    public IReadOnlyList<string> Playlist(string name) =>
        m_Entries.Where(entry => entry.Value.Recipe.Playlist == name).Select(entry => entry.Key).ToList();

    /// <summary>Null for unknown names.</summary>
    public Task<short[]>? Samples(string name) => m_Entries.GetValueOrDefault(name)?.Samples.Value;

    void Read(string file, Action<string> complain)
    {
        try
        {
            foreach (var (name, recipe) in Recipe.ReadFile(file)) Add(name, recipe, Path.GetFileName(file), complain);
        }
        catch (Exception fault) when (Content.IsBadFile(fault))
        {
            complain($"{Path.GetFileName(file)} can't be read: {fault.Message}");
        }
    }

    void Add(string name, Recipe recipe, string file, Action<string> complain)
    {
        try
        {
            if (recipe.Series == null) Add(name, recipe, new Score(recipe));
            else
                foreach (var (i, note) in recipe.Series.Split(' ').Index()) Add($"{name}.{i}", recipe, new Score(recipe, note));
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException)
        {
            complain($"{file}: {name}: {fault.Message}");
        }
    }

    void Add(string name, Recipe recipe, Score score) =>
        m_Entries.Add(name, new Entry(score, recipe, new(() => Task.Run(() => Studio.Record(score, recipe)))));
}
