/*
 * Checks that a purchase removing ads gives one answer and survives a new installation. Start
 * builds a fresh world around the same cloud file, so that file is what links two starts.
 */
namespace Marrowick.Tests;

public sealed class IAPManagerTests : IDisposable
{
    const string c_Product = "marrowick.removeads_single";

    readonly CloudFile m_File = new();

    public void Dispose() => m_File.Dispose();

    World Start(Trouble trouble = Trouble.None)
    {
        var world = TestBoard.Headless(World.Headless());
        world.Set(new Services(null, m_File, null) { Trouble = trouble });
        world.Root.Add(new IAPManager());
        IAPManager.Ins.InitializedIAPValues();
        IAPManager.Ins.InitializeIAP();
        world.Run(1);
        Assert.True(IAPManager.Ins.DoneInitialize);
        return world;
    }

    [Theory]
    [InlineData(Trouble.None, true)]
    [InlineData(Trouble.ConfirmationLost, true)]
    [InlineData(Trouble.PurchaseFails, false)]
    [InlineData(Trouble.Offline, false)]
    public void AdsCanBeBoughtAwayForGood(Trouble trouble, bool expected)
    {
        var world = Start(trouble);
        var answers = new List<bool>();
        IAPManager.Ins.Buy(c_Product, "test", answers.Add);
        world.Run(1);
        // Exactly one answer, also when the confirmation is lost, in which case the purchase still
        // counts.
        Assert.Equal([expected], answers);
        Assert.Equal(expected, IAPManager.Ins.RemoveAds);
        // Started without trouble, so a failed purchase must not turn up later either.
        Start(); // another installation of the same player
        Assert.Equal(expected, IAPManager.Ins.RemoveAds);
    }
}
