/*
 * Runs Preferences against a real database in a temporary folder. Most tests write, close the
 * store and open it again, so that what they read comes from the file and not from memory. Others
 * damage the file, cut it off or block its folder between two openings, and check that the game
 * can still start and save. OnDisk looks at the file while a store still has it open, by opening a
 * copy. Stores must be closed before Dispose deletes the folder, which is why they sit in using
 * statements.
 */
using Microsoft.Data.Sqlite;

namespace Marrowick.Tests;

public sealed class PreferencesTests : IDisposable
{
    readonly string m_Folder = Directory.CreateTempSubdirectory("prefs").FullName;

    /// <summary>
    /// The "saves" folder isn't created here, so the first opening has to create it. The name hides
    /// the File class, hence the full System.IO.File below.
    /// </summary>
    string File => Path.Combine(m_Folder, "saves", "preferences.db");

    /// <summary>
    /// xUnit makes a new instance for each test, so this runs after each one and no test sees
    /// another's files.
    /// </summary>
    public void Dispose() => Directory.Delete(m_Folder, recursive: true);

    [Fact]
    public void EverythingComesBackAsItWas()
    {
        using (var prefs = Preferences.Open(File))
        {
            prefs.Set("int", int.MinValue);
            prefs.Set("float", .1f);
            prefs.Set("whole float", 3f);
            prefs.Set("no number", float.NaN);
            prefs.Set("text", "ŝ 絵 \0 'quoted'");
            prefs.Set("less than nothing", -0f);
            // Half of a surrogate pair has no valid UTF-8 form. Storing it must not throw or spoil
            // the entries around it.
            prefs.Set("half a smile", "\ud83d");
            prefs.Set("kind changes", "text");
            // The same key changes from text to number. The later value must replace the earlier
            // one, not stand beside it.
            prefs.Set("kind changes", 7);
            prefs.Set("gone", 1);
            prefs.Delete("gone");
        }
        using (var prefs = Preferences.Open(File))
        {
            Assert.Equal(int.MinValue, prefs.GetInt("int"));
            Assert.Equal(.1f, prefs.GetFloat("float"));
            Assert.Equal(3f, prefs.GetFloat("whole float"));
            // The default of 1 isn't returned, so the key counts as present and its NaN reads as
            // 0.
            Assert.Equal(0, prefs.GetFloat("no number", 1));
            Assert.Equal("ŝ 絵 \0 'quoted'", prefs.GetString("text"));
            Assert.Equal(7, prefs.GetInt("kind changes"));
            Assert.Equal("", prefs.GetString("kind changes"));
            Assert.False(prefs.Has("gone"));
            // The deletion and the next write share a session. If they reached the disk in the
            // other order, "after" would be gone too.
            prefs.DeleteAll();
            prefs.Set("after", 1);
        }
        using (var prefs = Preferences.Open(File)) Assert.Equal(["after"], prefs.Keys);
    }

    /// <summary>Other threads may still draw pictures. The game can't be started again before it has ended.</summary>
    [Fact]
    public void GameEndsAtOnceThoughOtherThreadsAreBusy()
    {
        // Stays unset while the game ends, so the tasks below block and use up the thread pool. If
        // Dispose needed a pool thread to finish writing, it would hang and the Join would time
        // out.
        var ready = new ManualResetEventSlim();
        var prefs = Preferences.Open(File);
        var game = new Thread(() =>
        {
            for (var i = 0; i < Environment.ProcessorCount * 16; i++) _ = Task.Run(ready.Wait); // more than there are threads for
            prefs.Set("coins", 7);
            prefs.Dispose();
        });
        game.Start();
        var hasEnded = game.Join(5000);
        // The result is asserted only after the tasks are released, so that a failure leaves no
        // blocked threads behind.
        ready.Set();
        game.Join();
        Assert.True(hasEnded);
        using var again = Preferences.Open(File);
        Assert.Equal(7, again.GetInt("coins"));
    }

    [Fact]
    public void BatchLandsAsAWholeWhenTheOutermostEnds()
    {
        using var prefs = Preferences.Open(File);
        prefs.Set("coins", 1);
        using (prefs.Batch())
        {
            // Registered twice, but run once and at the very end: it then counts "coins" and
            // "mark", which gives 2. Run at once it would count 1, and a second run would count
            // its own "keys" as well and give 3.
            prefs.WriteLast(CountKeys);
            prefs.Set("coins", 2);
            prefs.WriteLast(CountKeys);
            // The end of the inner batch must write nothing by itself, as the checks below show.
            using (prefs.Batch()) prefs.Set("mark", "paid");
            // Reads within the batch see the new value, while the disk still holds the old one.
            Assert.Equal(2, prefs.GetInt("coins"));
            Assert.Equal(["coins=1"], OnDisk());
        }
        Assert.Equal(["coins=2", "keys=2", "mark=paid"], OnDisk());

        void CountKeys() => prefs.Set("keys", prefs.Keys.Count);
    }

    [Fact]
    public void WritesOfOneFrameLandTogether()
    {
        var world = World.Headless();
        world.Prefs = Preferences.Open(File);
        world.Post(() => world.Prefs.Set("coins", 2));
        // Runs in the same step as the write above, and must still find nothing on disk. The write
        // lands when the step is over.
        world.Post(() => Assert.Empty(OnDisk()));
        world.Step(.1f);
        Assert.Equal(["coins=2"], OnDisk());
        world.Prefs.Dispose();
    }

    [Theory]
    [InlineData("no database at all, but long enough to look like one")]
    [InlineData(null)]
    public void DamagedFileIsKeptBesideTheNewOne(string? content)
    {
        using (var prefs = Preferences.Open(File))
            for (var i = 0; i < 2000; i++) prefs.Set($"key {i}", i);
        var bytes = content == null ? System.IO.File.ReadAllBytes(File) : System.Text.Encoding.UTF8.GetBytes(content);
        // Overwrites bytes 4096 to 12287 only. The header stays whole, so the file still looks
        // like a database and the damage lies further in.
        if (content == null) Array.Fill(bytes, (byte)0x5A, 4096, 8192);
        System.IO.File.WriteAllBytes(File, bytes);

        // The first opening finds the damage and starts afresh. The second must find "new" in the
        // fresh file, and must not replace the damaged copy.
        for (var time = 1; time <= 2; time++)
        {
            using var prefs = Preferences.Open(File);
            Assert.Equal(time == 1, !prefs.Has("new"));
            prefs.Set("new", 1);
        }
        Assert.Equal(bytes, System.IO.File.ReadAllBytes(File + ".damaged"));
    }

    [Fact]
    public void NoFileThatWasCutOffKeepsTheGameFromSaving()
    {
        using (var prefs = Preferences.Open(File))
            for (var i = 0; i < 20; i++) prefs.Set($"key {i}", new string('x', 4000));
        var bytes = System.IO.File.ReadAllBytes(File);
        // Cuts the file shorter by 1500 bytes each round, starting with just the last byte
        // missing.
        for (var length = bytes.Length - 1; length > 0; length -= 1500)
        {
            System.IO.File.WriteAllBytes(File, bytes[..length]);
            using var prefs = Preferences.Open(File);
            prefs.Set("new", 1);
            // Either the file was given up and holds only "new", or all 20 old keys survived
            // beside it. A count in between would mean that progress was lost silently.
            Assert.True(prefs is { IsFailing: false, Keys.Count: 1 or 21 }, $"cut off at {length}");
        }
    }

    [Fact]
    public void NoChangedByteBecomesAnotherValue()
    {
        const int keys = 60;
        using (var prefs = Preferences.Open(File))
        {
            for (var i = 0; i < keys; i++) prefs.Set($"key {i}", i * 1001);
            prefs.Delete("key 7");
            prefs.Set("key 7", "seven");
        }
        var bytes = System.IO.File.ReadAllBytes(File);
        var (intact, setAside) = (0, 0);
        // Zero bytes are passed one by one. After a changed byte the loop jumps 31 ahead, which
        // keeps the number of openings bearable.
        for (var at = 0; at < bytes.Length; at += bytes[at] == 0 ? 1 : 31)
        {
            if (bytes[at] == 0) continue;
            bytes[at] ^= 1;
            System.IO.File.WriteAllBytes(File, bytes);
            // Flipping the same bit again restores the array, so each round differs from the good
            // file in one byte.
            bytes[at] ^= 1;
            using var prefs = Preferences.Open(File);
            if (prefs.Keys.Count == 0) setAside++;
            else
            {
                intact++;
                // The offset is on both sides only so that a failure shows it.
                Assert.Equal((at, keys, "seven"), (at, prefs.Keys.Count, prefs.GetString("key 7")));
                for (var i = 0; i < keys; i++) Assert.True(i == 7 || prefs.GetInt($"key {i}") == i * 1001, $"byte {at} changed key {i}");
            }
        }
        // Both outcomes must occur, or the loop has proved nothing about one of them.
        Assert.True(intact > 0 && setAside > 10, $"{intact} {setAside}");
    }

    [Fact]
    public void GameRunsWhereNothingCanBeWritten()
    {
        // A file of this name keeps the folder from being created. Values then live in memory for
        // the session.
        System.IO.File.WriteAllText(Path.Combine(m_Folder, "saves"), "a file where the folder should be");
        using var prefs = Preferences.Open(File);
        prefs.Set("coins", 5);
        Assert.Equal(5, prefs.GetInt("coins"));
    }

    [Fact]
    public void ProgressThatCannotBeWrittenCanStillBeRead()
    {
        using (var prefs = Preferences.Open(File)) prefs.Set("coins", 5);
        // SQLite keeps its write-ahead log under this name. A folder there gets in the way of
        // writing, but what was saved must stay readable.
        Directory.CreateDirectory(File + "-wal");
        using (var prefs = Preferences.Open(File)) Assert.Equal(5, prefs.GetInt("coins"));
    }

    [Fact]
    public void FileOfANewerGameStaysInUse()
    {
        using (var prefs = Preferences.Open(File)) prefs.Set("coins", 5);
        // Without pooling, disposing the connection really closes the file, so the game can open
        // it next.
        using (var newer = new SqliteConnection($"Data Source={File};Pooling=False"))
        {
            newer.Open();
            using var command = newer.CreateCommand();
            command.CommandText = "ALTER TABLE preferences ADD COLUMN changed INTEGER NOT NULL DEFAULT 0";
            command.ExecuteNonQuery();
        }
        // The unknown column has a default, so the game can write rows without naming it. The next
        // line checks that the file was kept and not started afresh.
        using (var prefs = Preferences.Open(File)) prefs.Set("coins", prefs.GetInt("coins") + 1);
        using (var prefs = Preferences.Open(File)) Assert.Equal(6, prefs.GetInt("coins"));
    }

    [Fact]
    public void SecondGameDoesNotTouchTheFile()
    {
        using var first = Preferences.Open(File);
        first.Set("coins", 5);
        Assert.Throws<InUseException>(() => Preferences.Open(File));
        Assert.Equal(["coins=5"], OnDisk());
    }

    /// <summary>Returns what a start after a crash at this moment would find.</summary>
    List<string> OnDisk()
    {
        // Copies the log too, because the latest commits may be only there. The original can't be
        // opened a second time while a store uses it.
        var copy = Path.Combine(m_Folder, Guid.NewGuid().ToString());
        foreach (var end in new[] { "", "-wal" })
            if (System.IO.File.Exists(File + end)) System.IO.File.Copy(File + end, copy + end);
        using var prefs = Preferences.Open(copy);
        // GetString returns "" for a number, so an entry without text is read as an int.
        return prefs.Keys.Order().Select(key => $"{key}={(prefs.GetString(key) is { Length: > 0 } text ? text : prefs.GetInt(key))}").ToList();
    }
}
