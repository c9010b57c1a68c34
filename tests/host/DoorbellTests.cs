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
}
