/*
 * Writes real files into a temporary folder made for each test, to check that LogFile limits its
 * size under a flood from many threads and reports a failure instead of throwing.
 */
namespace Marrowick.Tests;

public sealed class LogFileTests : IDisposable
{
    readonly DirectoryInfo m_Folder = Directory.CreateTempSubdirectory("log");

    public void Dispose() => m_Folder.Delete(recursive: true);

    [Fact]
    public void FaultsInEveryFrameNeverFillTheDisk()
    {
        var path = Path.Combine(m_Folder.FullName, "log.txt");
        var log = new LogFile(path, "version 1");
        // Creating the log writes nothing; the file comes with the first message.
        Assert.Empty(m_Folder.GetFiles());
        Parallel.For(0, 5000, i =>
        {
            log.Add("always the same");
            log.Add($"always another one: {i} {new string('x', 1000)}");
        });
        Assert.StartsWith("version 1", File.ReadAllText(path));
        Assert.Single(File.ReadLines(path), static line => line.EndsWith("always the same"));
        // The 5000 differing messages hold over 5 MB, so most must be dropped, yet at least half a
        // megabyte stays.
        Assert.InRange(m_Folder.GetFiles().Sum(static file => file.Length), 500_000, 1_100_000);
    }

    [Fact]
    public void WhereNothingCanBeWrittenTheGameGoesOn()
    {
        var file = Path.Combine(m_Folder.FullName, "a file");
        File.WriteAllText(file, "");
        foreach (var path in (string[])[Path.Combine(file, "log.txt"), m_Folder.FullName]) // in a file, and where a folder has its name
        {
            var log = new LogFile(path, "");
            log.Add("a fault");
            Assert.True(log.IsFailing); // the last message then tells the fault itself
        }
    }
}
