using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Marrowick.Platform;

/// <summary>
/// The server side of all services: one SQLite file with everything that devices and players share. Games that open the same file at the
/// same time are devices on one network. Without a path it stays in memory.
/// </summary>
public sealed class CloudFile : IDisposable
{
    const int c_CantOpen = 14;

    /// <summary>
    /// Commands that prepare the database. They run one by one: a command that returns rows would hide the faults of those behind it.
    /// </summary>
    static readonly string[] s_Setup =
    [
        "PRAGMA busy_timeout = 100", // devices that write at once wait for a millisecond, not for 150
        "PRAGMA journal_mode = WAL",
        "PRAGMA synchronous = NORMAL",
        "CREATE TABLE IF NOT EXISTS entries (user TEXT, key TEXT, value TEXT, change INTEGER, PRIMARY KEY (user, key))",
        "CREATE INDEX IF NOT EXISTS changes ON entries (user, change)",
        "CREATE TABLE IF NOT EXISTS documents (path TEXT PRIMARY KEY, fields TEXT NOT NULL)",
    ];

    readonly Lazy<SqliteConnection> m_Connection;

    public CloudFile(string? path = null) =>
        m_Connection = new Lazy<SqliteConnection>(() => path == null ? Open(null) : DamagedFile.Open(path, () => Open(path)),
            LazyThreadSafetyMode.PublicationOnly); // tries again later if the file can't be opened now

    static SqliteConnection Open(string? path)
    {
        if (path != null) MakeFolder(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var options = new SqliteConnectionStringBuilder { DataSource = path ?? ":memory:", Pooling = false, DefaultTimeout = 2 };
        var connection = new SqliteConnection(options.ToString());
        try
        {
            connection.Open();
            foreach (var text in s_Setup)
            {
                using var command = connection.CreateCommand();
                command.CommandText = text;
                command.ExecuteNonQuery();
            }
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Makes a folder. If that fails, the database counts as one that can't be opened.</summary>
    static void MakeFolder(string path)
    {
        try
        {
            Directory.CreateDirectory(path);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new SqliteException(fault.Message, c_CantOpen);
        }
    }

    SqliteCommand Command(string text, params (string Name, object? Value)[] parameters)
    {
        var command = m_Connection.Value.CreateCommand();
        command.CommandText = text;
        foreach (var (name, value) in parameters) command.Parameters.AddWithValue(name, value ?? DBNull.Value);
        return command;
    }

    /// <summary>Returns the number of the last change to a user's values.</summary>
    public long LastChange(string user)
    {
        using var command = Command("SELECT coalesce(max(change), 0) FROM entries WHERE user = $user", ("$user", user));
        return (long)command.ExecuteScalar()!;
    }

    /// <summary>
    /// Writes a device's values, unless others wrote since that device last looked. Then nothing is written, and the others' values are
    /// returned. Null stands for a removed value.
    /// </summary>
    public Dictionary<string, object?> Exchange(string user, ref long seen, Dictionary<string, object?> writes)
    {
        using var transaction = m_Connection.Value.BeginTransaction();
        var news = new Dictionary<string, object?>();
        using (var command = Command("SELECT key, value FROM entries WHERE user = $user AND change > $seen", ("$user", user), ("$seen", seen)))
        using (var rows = command.ExecuteReader())
            while (rows.Read()) news[rows.GetString(0)] = rows.IsDBNull(1) ? null : Unpack(rows.GetString(1));
        var last = LastChange(user);
        if (news.Count > 0 || writes.Count == 0)
        {
            seen = last;
            return news;
        }
        using var write = Command("INSERT OR REPLACE INTO entries VALUES ($user, $key, $value, $change)",
            ("$user", user), ("$key", ""), ("$value", null), ("$change", last + 1));
        foreach (var (key, value) in writes)
        {
            write.Parameters["$key"].Value = key;
            write.Parameters["$value"].Value = value == null ? DBNull.Value : Pack(value);
            write.ExecuteNonQuery();
        }
        transaction.Commit();
        seen = last + 1;
        return news;
    }

    /// <summary>Returns a value as text, together with its type.</summary>
    internal static string Pack(object value) => $"{(int)Type.GetTypeCode(value.GetType())}:{Convert.ToString(value, CultureInfo.InvariantCulture)}";

    /// <summary>
    /// Returns the value in a text of <see cref="Pack"/>, or null, as if removed, if another
    /// version of the game has written something unknown.
    /// </summary>
    internal static object? Unpack(string text)
    {
        var parts = text.Split(':', 2);
        try
        {
            return int.TryParse(parts[0], out var kind) ? Convert.ChangeType(parts[^1], (TypeCode)kind, CultureInfo.InvariantCulture) : null;
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or InvalidCastException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>Returns the JSON text of a document's fields, or null if there is no such document.</summary>
    public string? ReadDocument(string path)
    {
        using var command = Command("SELECT fields FROM documents WHERE path = $path", ("$path", path));
        return (string?)command.ExecuteScalar();
    }

    public void WriteDocument(string path, string fields)
    {
        using var command = Command("INSERT OR REPLACE INTO documents VALUES ($path, $fields)", ("$path", path), ("$fields", fields));
        command.ExecuteNonQuery();
    }

    public void DeleteDocument(string path)
    {
        using var command = Command("DELETE FROM documents WHERE path = $path", ("$path", path));
        command.ExecuteNonQuery();
    }

    /// <summary>Returns the ids and fields of all documents in a collection.</summary>
    public List<(string Id, string Fields)> ReadCollection(string collection)
    {
        var found = new List<(string, string)>();
        using var command = Command("SELECT path, fields FROM documents WHERE path >= $from AND path < $to ORDER BY path",
            ("$from", collection + "/"), ("$to", collection + "0"));
        using var rows = command.ExecuteReader();
        while (rows.Read()) found.Add((rows.GetString(0)[(collection.Length + 1)..], rows.GetString(1)));
        return found;
    }

    /// <summary>Runs several reads and writes with no other device in between.</summary>
    public T InOneStep<T>(Func<T> steps)
    {
        using var transaction = m_Connection.Value.BeginTransaction();
        var result = steps();
        transaction.Commit();
        return result;
    }

    public void Dispose()
    {
        if (m_Connection.IsValueCreated) m_Connection.Value.Dispose();
    }
}
