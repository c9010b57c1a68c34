using Microsoft.Data.Sqlite;

namespace Marrowick.Engine;

/// <summary>Opens databases. A damaged database is never overwritten: it moves aside, and a new one takes its place.</summary>
public static class DamagedFile
{
    const int c_OtherTables = 1, c_Corrupt = 11, c_NotADatabase = 26;

    /// <summary>SQLite's error for a file that ends within a page. Other read errors come from the disk, and may pass.</summary>
    const int c_CutOff = 522;

    /// <summary>Opens a database. If it is damaged, it is set aside, and a new one opened.</summary>
    public static T Open<T>(string path, Func<T> open)
    {
        try
        {
            return open();
        }
        catch (SqliteException fault) when (IsDamage(fault))
        {
            Log.Error($"{path} is damaged ({fault.Message}); it is kept as {SetAside(path)}, and the game starts with a new one");
            return open();
        }
    }

    static bool IsDamage(SqliteException fault) =>
        fault.SqliteErrorCode is c_OtherTables or c_Corrupt or c_NotADatabase || fault.SqliteExtendedErrorCode == c_CutOff;

    static string SetAside(string path)
    {
        var aside = $"{path}.damaged";
        for (var i = 2; File.Exists(aside); i++) aside = $"{path}.damaged{i}";
        foreach (var end in new[] { "", "-wal", "-shm" }) // another running game may go on with all three
            if (File.Exists(path + end)) File.Move(path + end, aside + end, overwrite: true);
        return aside;
    }
}
