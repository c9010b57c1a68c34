/*
 * Checks that CloudFile keeps values and documents on disk. Each test gets a path in a temporary
 * folder of its own, which Dispose deletes afterwards.
 */
namespace Marrowick.Tests;

public sealed class CloudFileTests : IDisposable
{
    readonly string m_Path = Path.Combine(Directory.CreateTempSubdirectory("cloud").FullName, "cloud.db");

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(m_Path)!, recursive: true);

    [Fact]
    public void ValuesKeepTheirKindFromProcessToProcess()
    {
        var values = new Dictionary<string, object?> { ["int"] = 5, ["long"] = long.MinValue, ["float"] = .1f, ["on"] = true, ["text"] = "a:b é" };
        var seen = 0L;
        // Disposing the first file before opening the second stands for the end of one process and
        // the start of the next.
        using (var file = new CloudFile(m_Path)) file.Exchange("ana", ref seen, values);
        using (var file = new CloudFile(m_Path))
        {
            // Starting from 0 asks for all of ana's values. The count must end where the writer's
            // did, and ben must see none of them.
            var others = 0L;
            Assert.Equal(values, file.Exchange("ana", ref others, new Dictionary<string, object?>()));
            Assert.Equal(seen, others);
            Assert.Empty(file.Exchange("ben", ref others, new Dictionary<string, object?>()));
        }
    }

    [Fact]
    public void DamagedCloudIsKeptBesideTheNewOne()
    {
        // 5000 question marks are no database, so opening must move them aside and begin anew.
        File.WriteAllText(m_Path, new string('?', 5000));
        using var file = new CloudFile(m_Path);
        file.WriteDocument("a/b", "{}");
        Assert.Equal("{}", file.ReadDocument("a/b"));
        Assert.True(File.Exists(m_Path + ".damaged"));
    }
}
