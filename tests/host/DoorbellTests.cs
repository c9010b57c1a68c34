namespace Marrowick.Tests;

public class DoorbellTests
{
    [Fact]
    public void ASecondStartReachesTheGameThatRunsWithTheSameData()
    {
        var folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        using var rung = new ManualResetEventSlim();
        Doorbell.Answer(folder, () =>
        {
            rung.Set();
            return true;
        });
        Assert.True(Doorbell.Ring(folder));
        Assert.True(rung.Wait(5000));
        Assert.False(Doorbell.Ring(folder + "2"));
    }

    /// <summary>A player who gets no window at once clicks again, so several starts may ring together.</summary>
    [Fact]
    public async Task AllAreHeardWhoRingAtOnce()
    {
        var folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        Doorbell.Answer(folder, static () => true);
        for (var i = 0; i < 10; i++)
            Assert.DoesNotContain(false, await Task.WhenAll(Enumerable.Range(0, 6).Select(_ => Task.Run(() => Doorbell.Ring(folder)))));
    }

    [Fact]
    public void AGameThatIsJustEndingLeavesItsProgressToTheNext()
    {
        var folder = Directory.CreateTempSubdirectory("ending").FullName;
        var file = Path.Combine(folder, "preferences.db");
        var first = Preferences.Open(file);
        Doorbell.Answer(folder, () =>
        {
            first.Dispose();
            return false;
        });
        using (var next = Doorbell.Open(folder, () => Preferences.Open(file))) Assert.NotNull(next);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>When the old game has ended at last, one start gets the progress. The other must reach that game instead of complaining.</summary>
    [Fact]
    public void OfTwoStartsWhileAGameEndsNoneComplains()
    {
        var folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        var rings = 0;
        Doorbell.Answer(folder, () => ++rings == 4);
        Assert.Null(Doorbell.Open<Preferences>(folder, static () => throw new IOException("in use")));
    }

    [Fact]
    public void ADoorbellThatBelongsToAnotherUserKeepsNobodyFromPlaying()
    {
        if (OperatingSystem.IsWindows()) return; // there the doorbell is no file
        var folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString());
        var bell = Path.Combine(Path.GetTempPath(), $"CoreFxPipe_marrowick-{StableHash.Of(folder):x8}");
        Directory.CreateDirectory(bell); // like another user's file, a folder can't be replaced
        Doorbell.Answer(folder, static () => true);
        Assert.False(Doorbell.Ring(folder));
        Directory.Delete(bell);
    }
}
