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
        Assert.Empty(m_Folder.GetFiles());
        Parallel.For(0, 5000, i =>
        {
            log.Add("always the same");
            log.Add($"always another one: {i} {new string('x', 1000)}");
        });
        Assert.StartsWith("version 1", File.ReadAllText(path));
        Assert.Single(File.ReadLines(path), static line => line.EndsWith("always the same"));
        Assert.InRange(m_Folder.GetFiles().Sum(static file => file.Length), 500_000, 1_100_000);
    }

    [Fact]
    public void WhereNothingCanBeWrittenTheGameGoesOn()
    {
        var file = Path.Combine(m_Folder.FullName, "a file");
        File.WriteAllText(file, "");
        new LogFile(Path.Combine(file, "log.txt"), "").Add("a fault"); // a file can't hold another one
        new LogFile(m_Folder.FullName, "").Add("a fault"); // and a folder can't be written like a file
    }
}
