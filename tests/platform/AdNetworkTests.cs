/*
 * Checks what the simulated ad network reports and when it shows a banner. The tests choose a
 * Trouble and a stage, load and show through Services.Ads, and run the world in between, because
 * the answers to a load come only as time passes. What was told is then compared as one line of
 * text, so order and repetition count.
 */
namespace Marrowick.Tests;

public class AdNetworkTests
{
    internal sealed class ImpatientPlayer : IStage
    {
        public bool SeesBanner { get; private set; }

        /// <summary>
        /// Closes the ad at once, unfinished but clicked. That is why the expected moments contain
        /// Clicked and lack Rewarded, even for a rewarded ad.
        /// </summary>
        public void ShowAd(AdSpot ad, Action<AdResult> closed) => closed(new AdResult(false, Clicked: true));
        public void ShowBanner(bool on) => SeesBanner = on;
        public void AskToBuy(Product product, Action<bool> answered) => answered(false);
        public void Ask(SystemQuestion question, Action<bool> answered) => answered(false);
        public void AskForReview(Action<int> answered) => answered(0);
    }

    [Theory]
    [InlineData(AdKind.Rewarded, Trouble.None, false, "Loaded Displayed Paid Rewarded Hidden")]
    [InlineData(AdKind.Rewarded, Trouble.None, true, "Loaded Displayed Paid Clicked Hidden")]
    [InlineData(AdKind.Interstitial, Trouble.None, false, "Loaded Displayed Paid Hidden")]
    [InlineData(AdKind.Interstitial, Trouble.NoFill, false, "LoadFailed")]
    [InlineData(AdKind.Interstitial, Trouble.Offline, false, "LoadFailed")]
    [InlineData(AdKind.Interstitial, Trouble.AdBreaks, false, "Loaded DisplayFailed")]
    [InlineData(AdKind.Interstitial, Trouble.Silent, false, "")]
    public void ReportsEachMomentInOrder(AdKind kind, Trouble trouble, bool isImpatient, string expected)
    {
        var world = World.Headless();
        var services = new Services { Trouble = trouble };
        if (isImpatient) services.Stage = new ImpatientPlayer();
        var moments = new List<AdMoment>();
        services.Ads.Told += news => moments.Add(news.Moment);
        services.Ads.Load(kind, "unit");
        world.Run(1);
        services.Ads.Show("unit");
        // One load is good for one showing, so this second call must add no moment. Where nothing
        // was loaded, neither call may add one.
        services.Ads.Show("unit");
        world.Run(1);
        Assert.Equal(expected, string.Join(' ', moments));
    }

    [Fact]
    public void ABannerThatWasAskedForEarlyShowsAsSoonAsThereIsOne()
    {
        var (world, player) = (World.Headless(), new ImpatientPlayer());
        var services = new Services { Stage = player, Trouble = Trouble.NoFill };
        services.Ads.ShowBanner(true);
        services.Ads.Load(AdKind.Banner, "unit");
        // This load finds no ad, so the wish for a banner stays open.
        world.Run(1);
        services.Trouble = Trouble.None;
        Assert.False(player.SeesBanner);
        // Load isn't called again. The network itself must try once more within these 31 seconds
        // and then remember that the banner was asked for.
        world.Run(31);
        Assert.True(player.SeesBanner);
    }
}
