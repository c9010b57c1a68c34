using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using Microsoft.Data.Sqlite;
using Microsoft.Win32.SafeHandles;

namespace Marrowick.Engine;

/// <summary>
/// The SQLite file behind <see cref="Preferences"/>. A committed write survives the death of the process at once;
/// another thread makes it survive a power cut moments later, so no frame waits for the disk.
/// </summary>
sealed class PreferencesFile : IDisposable
{
    public const int Busy = 5;
    const int c_Corrupt = 11, c_Full = 13;

    readonly SqliteConnection m_Connection;
    /// <summary>
    /// Checksum of each row. Their sum is saved with every write, as nothing else shows that a byte within a value has changed.
    /// </summary>
    readonly Dictionary<string, uint> m_Checksums = [];

    readonly SqliteCommand m_Begin, m_Put, m_Remove, m_Commit, m_Rollback, m_Fold;
    SafeFileHandle? m_Journal;
    readonly Lock m_Syncing = new();
    Task m_Sync = Task.CompletedTask;
    int m_SyncDue;
    bool m_IsClosed;

    public PreferencesFile(string path)
    {
        Path = System.IO.Path.GetFullPath(path);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(Path)!);
        m_Connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = Path, Pooling = false, DefaultTimeout = 1 }.ToString());
        m_Begin = Command("BEGIN IMMEDIATE");
        m_Put = Command("INSERT OR REPLACE INTO preferences (key, value) VALUES ($key, $value)", "$key", "$value");
        m_Remove = Command("DELETE FROM preferences WHERE key = $key", "$key");
        m_Commit = Command("COMMIT");
        m_Rollback = Command("ROLLBACK");
        m_Fold = Command("PRAGMA wal_checkpoint(RESTART)");
        try
        {
            m_Connection.Open();
            Ask("PRAGMA locking_mode = EXCLUSIVE");
            Ask("PRAGMA journal_mode = WAL");
            Ask("PRAGMA synchronous = NORMAL");
            // Folding the journal into the file waits for the disk, so it is done seldom, and best when the game ends
            Ask("PRAGMA wal_autocheckpoint = 4000");
            if (Ask("PRAGMA quick_check(1)") is not "ok") throw new SqliteException("the database fails its own check", c_Corrupt);
            Ask("CREATE TABLE IF NOT EXISTS preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
        }
        catch
        {
            m_Connection.Dispose();
            throw;
        }
    }

    public string Path { get; }

    /// <summary>Reads a file that can't be written. This needs a copy, because reading changes the file's journal.</summary>
    public static Dictionary<string, object> ReadCopy(string path)
    {
        var folder = Directory.CreateTempSubdirectory("preferences");
        try
        {
            var copy = System.IO.Path.Combine(folder.FullName, "copy");
            foreach (var end in new[] { "", "-wal" })
                if (File.Exists(path + end)) File.WriteAllBytes(copy + end, File.ReadAllBytes(path + end));
            using var file = new PreferencesFile(copy);
            return file.Read();
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    SqliteCommand Command(string text, params string[] parameters)
    {
        var command = m_Connection.CreateCommand();
        command.CommandText = text;
        foreach (var name in parameters) command.Parameters.Add(new SqliteParameter { ParameterName = name });
        return command;
    }

    /// <summary>
    /// Runs a command and returns its first value. A command that isn't disposed would keep the file
    /// open after closing, and its journal beside it.
    /// </summary>
    object? Ask(string text)
    {
        using var command = Command(text);
        return command.ExecuteScalar();
    }

    public Dictionary<string, object> Read()
    {
        var values = new Dictionary<string, object>();
        using var command = Command("SELECT key, value FROM preferences");
        using var rows = command.ExecuteReader();
        while (rows.Read())
            values[rows.GetString(0)] = rows.GetValue(1) switch
            {
                long number => (int)Math.Clamp(number, int.MinValue, int.MaxValue),
                double number => (float)number,
                var text => text,
            };
        foreach (var (key, value) in values) m_Checksums[key] = ChecksumOf(key, value);
        var expected = (int)(long)Ask("PRAGMA user_version")!; // 0 in a file that has no checksum yet
        if (expected != 0 && expected != Checksum) throw new SqliteException("the values don't match their checksum", c_Corrupt);
        return values;
    }

    int Checksum => (int)m_Checksums.Values.Aggregate(0u, static (sum, row) => sum + row);

    static uint ChecksumOf(string key, object value)
    {
        var bytes = Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"{key}\0{value.GetType().Name}\0{value}"));
        var sum = 0u;
        foreach (var word in MemoryMarshal.Cast<byte, ulong>(bytes)) sum = BitOperations.Crc32C(sum, word);
        foreach (var rest in bytes.AsSpan(bytes.Length & ~7)) sum = BitOperations.Crc32C(sum, rest);
        return sum;
    }

    /// <summary>Saves the present values of these keys, all or none of them. Keys without a value are removed.</summary>
    public void Write(IReadOnlyCollection<string> keys, Dictionary<string, object> values)
    {
        try
        {
            Commit(keys, values);
        }
        catch (SqliteException fault) when (fault.SqliteErrorCode == c_Full)
        {
            // The room of the journal can be used again once all of it is in the file
            m_Fold.ExecuteNonQuery();
            Commit(keys, values);
        }
        SyncSoon();
    }

    void Commit(IReadOnlyCollection<string> keys, Dictionary<string, object> values)
    {
        m_Begin.ExecuteNonQuery();
        try
        {
            foreach (var key in keys)
            {
                var found = values.TryGetValue(key, out var value);
                var command = found ? m_Put : m_Remove;
                command.Parameters[0].Value = key;
                if (found) command.Parameters[1].Value = value;
                command.ExecuteNonQuery();
                if (found) m_Checksums[key] = ChecksumOf(key, value!);
                else m_Checksums.Remove(key);
            }
            Ask(FormattableString.Invariant($"PRAGMA user_version = {Checksum}"));
            m_Commit.ExecuteNonQuery();
        }
        catch
        {
            RollBack();
            throw;
        }
    }

    void RollBack()
    {
        try
        {
            m_Rollback.ExecuteNonQuery();
        }
        catch (SqliteException)
        {
            // a full disk has ended the transaction already
        }
    }

    /// <summary>
    /// Has the journal written to the disk by another thread. At most one run waits while another is busy, however often the game writes.
    /// </summary>
    void SyncSoon()
    {
        if (Interlocked.Exchange(ref m_SyncDue, 1) == 0) m_Sync = m_Sync.ContinueWith(_ => Sync(), TaskScheduler.Default);
    }

    void Sync()
    {
        lock (m_Syncing)
        {
            if (m_IsClosed) return;
            m_SyncDue = 0;
            m_Journal ??= File.OpenHandle(Path + "-wal", access: FileAccess.ReadWrite, share: FileShare.ReadWrite | FileShare.Delete);
            RandomAccess.FlushToDisk(m_Journal);
        }
    }

    /// <summary>
    /// Closes the file, which brings everything onto the disk. A <see cref="Sync"/> that still waits for a free thread does nothing
    /// afterwards.
    /// </summary>
    public void Dispose()
    {
        lock (m_Syncing)
        {
            m_IsClosed = true;
            m_Journal?.Dispose();
        }
        m_Connection.Dispose();
    }
}
