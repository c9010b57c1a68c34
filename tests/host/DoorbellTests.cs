namespace Marrowick.Tests;

public class DoorbellTests
{
    [Fact]
    public void ASecondStartReachesTheGameThatRunsWithTheSameData()
    {
        var folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        using var rung = new ManualResetEventSlim();
        Doorbell.Answer(folder, () => rung.Set());
        Assert.True(Doorbell.Ring(folder));
        Assert.True(rung.Wait(5000));
        Assert.False(Doorbell.Ring(folder + "2"));
    }

    [Fact]
    public void ADoorbellThatBelongsToAnotherUserKeepsNobodyFromPlaying()
    {
        if (OperatingSystem.IsWindows()) return; // no files there
        var folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        var bell = Path.Combine(Path.GetTempPath(), $"CoreFxPipe_marrowick-{StableHash.Of(folder):x8}");
        Directory.CreateDirectory(bell); // nobody can replace that either
        Doorbell.Answer(folder, static () => { });
        Assert.False(Doorbell.Ring(folder));
        Directory.Delete(bell);
    }
}
