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

    /// <summary>Kept in memory alone, for tests.</summary>
    public Preferences() : this([], null) { }

    Preferences(Dictionary<string, object> values, PreferencesFile? file) => (m_Values, m_File) = (values, file);

    public IReadOnlyCollection<string> Keys => m_Values.Keys;

    /// <summary>
    /// A damaged file is set aside and a new one begun. Where none can be written, the game runs on memory alone, from what can be read.
    /// A file that another running game holds is an error.
    /// </summary>
    public static Preferences Open(string path)
    {
        try
        {
            var prefs = DamagedFile.Open(path, () => OpenFile(path));
            prefs.Write(); // nothing yet, but a full disk shows at once
            return prefs;
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode == PreferencesFile.Busy)
        {
            throw new IOException($"{path} is in use by another running game", fault);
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

    /// <summary>The disk takes nothing: if that stays so, what is written now is gone when the game ends.</summary>
    public bool IsFailing => m_RetryAt != 0;

    /// <summary>Everything written so far would outlive the end of the game.</summary>
    public bool IsSaved => m_Unsaved.Count == 0;

    public bool Has(string key) => m_Values.ContainsKey(key);

    /// <summary>The stored number; the fallback when there is none, or something that is no whole number.</summary>
    public int GetInt(string key, int fallback = 0) => m_Values.GetValueOrDefault(key) is int number ? number : fallback;

    /// <summary>Stored as 1 or 0.</summary>
    public bool GetBool(string key) => GetInt(key) == 1;

    /// <summary>Stored as text: numbers of the file have 32 bits. Null when there is none.</summary>
    public long? GetLong(string key) =>
        long.TryParse(GetString(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : null;

    public float GetFloat(string key, float fallback = 0) => m_Values.GetValueOrDefault(key) is float number ? number : fallback;

    /// <summary>"" when there is none.</summary>
    public string GetString(string key) => m_Values.GetValueOrDefault(key) is string text ? text : "";

    public void Set(string key, int value) => Put(key, value);

    public void Set(string key, bool value) => Put(key, value ? 1 : 0);

    public void Set(string key, long value) => Put(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>The file takes no NaN, and with it nothing else: 0 stands for it.</summary>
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

    /// <summary>It stands under another key from now on, if there is something.</summary>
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
    /// What is written until the end of the using block lands in one transaction. A batch within another joins it.
    /// </summary>
    public Block Batch()
    {
        m_Depth++;
        return new Block(this);
    }

    /// <summary>The last write of a batch, however often it was asked for: what lists all others needn't be put together anew for each.</summary>
    public void WriteLast(Action write)
    {
        using var batch = Batch();
        m_Last.Add(write);
    }

    /// <summary>Writes that belong together: if one fails, none was made, and whoever asked hears of it.</summary>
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

    /// <summary>A disk that is full now may have room later: what failed stays due, and the file keeps its last good state.</summary>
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
