using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Marrowick.Engine;

/// <summary>
/// Named numbers and texts that outlive the game. Read from memory, written through to one SQLite file at once;
/// writes inside a <see cref="Batch"/> land together or not at all. A frame of a world is such a batch.
/// </summary>
public sealed class Preferences : IDisposable
{
    const int c_RetryMilliseconds = 1000;
    const long c_Never = long.MaxValue;

    readonly Dictionary<string, object> m_Values;
    readonly HashSet<string> m_Unsaved = [];
    readonly HashSet<Action> m_Last = [];
    readonly PreferencesFile? m_File;
    int m_Depth;
    long m_RetryAt;

    /// <summary>Makes preferences that are only kept in memory, for tests.</summary>
    public Preferences() : this([], null) { }

    Preferences(Dictionary<string, object> values, PreferencesFile? file) => (m_Values, m_File) = (values, file);

    public IReadOnlyCollection<string> Keys => m_Values.Keys;

    /// <summary>
    /// Opens a file of preferences. A damaged one is set aside, and a new one begun. If no file can be written, the game runs on memory
    /// alone, with what can be read. Throws an <see cref="InUseException"/> if another running game holds the file.
    /// </summary>
    public static Preferences Open(string path)
    {
        try
        {
            var prefs = DamagedFile.Open(path, () => OpenFile(path));
            prefs.Write(); // there are no values to write yet, but a full disk shows at once
            return prefs;
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode == PreferencesFile.Busy)
        {
            throw new InUseException($"The game is already running and uses {path}", fault);
        }
        catch (Exception fault) when (IsOfTheDisk(fault))
        {
            Log.Error($"{path} can't be opened ({fault.Message}); nothing will be saved");
            return Read(path);
        }
    }

    static bool IsOfTheDisk(Exception fault) => fault is SqliteException or IOException or UnauthorizedAccessException;

    static Preferences Read(string path)
    {
        try
        {
            return new Preferences(PreferencesFile.ReadCopy(path), null) { m_RetryAt = c_Never };
        }
        catch (Exception fault) when (IsOfTheDisk(fault))
        {
            Log.Error($"{path} can't be read either ({fault.Message})");
            return new Preferences { m_RetryAt = c_Never };
        }
    }

    static Preferences OpenFile(string path)
    {
        var file = new PreferencesFile(path);
        try
        {
            return new Preferences(file.Read(), file);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>True while the disk takes nothing. If that stays so, what is written now is lost when the game ends.</summary>
    public bool IsFailing => m_RetryAt != 0;

    /// <summary>True if everything written so far will outlive the game.</summary>
    public bool IsSaved => m_Unsaved.Count == 0;

    public bool Has(string key) => m_Values.ContainsKey(key);

    /// <summary>Returns the saved number, or the fallback if there is none or something other than a whole number.</summary>
    public int GetInt(string key, int fallback = 0) => m_Values.GetValueOrDefault(key) is int number ? number : fallback;

    /// <summary>Returns the saved switch, or false if there is none. It is saved as 1 or 0.</summary>
    public bool GetBool(string key) => GetInt(key) == 1;

    /// <summary>Returns the saved number, or null if there is none. It is saved as text, because the file's numbers have 32 bits.</summary>
    public long? GetLong(string key) =>
        long.TryParse(GetString(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : null;

    public float GetFloat(string key, float fallback = 0) => m_Values.GetValueOrDefault(key) is float number ? number : fallback;

    /// <summary>Returns the saved text, or "" if there is none.</summary>
    public string GetString(string key) => m_Values.GetValueOrDefault(key) is string text ? text : "";

    public void Set(string key, int value) => Put(key, value);

    public void Set(string key, bool value) => Put(key, value ? 1 : 0);

    public void Set(string key, long value) => Put(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Saves a number. NaN is saved as 0, because the file would refuse it, and everything else with it.</summary>
    public void Set(string key, float value) => Put(key, float.IsNaN(value) ? 0 : value);

    public void Set(string key, string value) => Put(key, value);

    void Put(string key, object value)
    {
        if (m_Values.TryGetValue(key, out var old) && old.Equals(value)) return;
        m_Values[key] = value;
        m_Unsaved.Add(key);
        Land();
    }

    public void Delete(string key)
    {
        if (!m_Values.Remove(key)) return;
        m_Unsaved.Add(key);
        Land();
    }

    /// <summary>Moves a value to another key, if there is one.</summary>
    public void Move(string from, string to)
    {
        if (!m_Values.TryGetValue(from, out var value)) return;
        Put(to, value);
        Delete(from);
    }

    public void DeleteAll()
    {
        m_Unsaved.UnionWith(m_Values.Keys);
        m_Values.Clear();
        Land();
    }

    /// <summary>
    /// Saves everything that is written until the end of the using block in one transaction. A batch within another joins it.
    /// </summary>
    public Block Batch()
    {
        m_Depth++;
        return new Block(this);
    }

    /// <summary>
    /// Runs a write once at the end of the batch, however often it was asked for. For values that depend on many others, such as a list of
    /// all keys.
    /// </summary>
    public void WriteLast(Action write)
    {
        using var batch = Batch();
        m_Last.Add(write);
    }

    /// <summary>Runs writes that belong together. If one throws, all are undone, and the caller gets the exception.</summary>
    public void AllOrNothing(Action writes)
    {
        using var together = Batch();
        var before = new Dictionary<string, object>(m_Values);
        try
        {
            writes();
        }
        catch
        {
            foreach (var key in before.Keys.Union(m_Values.Keys).ToArray())
                if (before.TryGetValue(key, out var value)) Put(key, value);
                else Delete(key);
            throw;
        }
    }

    void EndBatch()
    {
        if (m_Depth == 1)
        {
            foreach (var write in m_Last) write();
            m_Last.Clear();
        }
        m_Depth--;
        Land();
    }

    void Land()
    {
        if (m_Depth == 0 && (m_Unsaved.Count > 0 || IsFailing) && Environment.TickCount64 >= m_RetryAt) Write();
    }

    /// <summary>
    /// Writes all unsaved values. If that fails, they stay due, as a full disk may have room later, and the file keeps its last good state.
    /// </summary>
    void Write()
    {
        try
        {
            m_File?.Write(m_Unsaved, m_Values);
            m_Unsaved.Clear();
            if (m_RetryAt != 0) Log.Info("saving works again");
            m_RetryAt = 0;
        }
        catch (SqliteException fault)
        {
            if (m_RetryAt == 0) Log.Error($"{m_File!.Path} can't be written ({fault.Message}); trying again until it works");
            m_RetryAt = Environment.TickCount64 + c_RetryMilliseconds;
        }
    }

    public void Dispose()
    {
        if (m_File == null) return;
        if (m_Unsaved.Count > 0) Write();
        m_File.Dispose();
    }

    public readonly struct Block(Preferences owner) : IDisposable
    {
        public void Dispose() => owner.EndBatch();
    }
}
