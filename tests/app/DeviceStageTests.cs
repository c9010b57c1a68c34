/*
 * Drives the device stage with its ads, banners and system questions in a world without a window,
 * and checks what is on screen and which results come back. The constructor puts a stage into the
 * world, Show opens an ad on it, and the ad's result lands in m_Results. The tests move game time
 * on by Run and Step, so many checks depend on the seconds played so far, of which Show has
 * already used one.
 */
namespace Marrowick.Tests;

public class DeviceStageTests
{
    readonly World m_World = TestBoard.Headless(World.Headless());
    readonly DeviceStage m_Stage;
    readonly List<AdResult> m_Results = [];

    public DeviceStageTests() => m_Stage = m_World.Root.Add(new DeviceStage());

    void Show(AdKind kind)
    {
        m_Stage.ShowAd(new AdSpot(kind, "Test Ads", 5), m_Results.Add);
        m_World.Run(1);
    }

    /// <summary>
    /// Leaves half a second for the answer to the key to appear or fade. Tests that look at the
    /// moment right after the key press it through Keys instead.
    /// </summary>
    void PressBack()
    {
        m_World.Keys.PressBack();
        m_World.Run(.5f);
    }

    [Fact]
    public void TheGameStandsStillUntilThePlayerClosesTheAd()
    {
        var time = m_World.Clock.Time;
        Show(AdKind.Interstitial);
        PressBack(); // too early to close the ad
        Assert.DoesNotContain(m_World.Find<FullScreenAd>()!.Children.OfType<SlabButton>(), static cross => cross.Active);
        m_World.Run(4);
        // The ad has been up for 5.5 seconds (1 in Show, .5 in PressBack, 4 here), but the game's
        // clock still shows the time from before it.
        Assert.Equal((time, 0), (m_World.Clock.Time, m_Results.Count));
        m_World.Tap(m_World.FindAll<SlabButton>().Last(button => button.Active));
        Assert.Equal([new AdResult(true)], m_Results);
        m_World.Run(1);
        Assert.Equal(time + 1, m_World.Clock.Time, .1f);
        Assert.Null(m_World.Find<FullScreenAd>());
    }

    [Fact]
    public void ATuneThatEndsDuringAnAdIsFollowedByTheNextOneAfterwards()
    {
        AudioControler.Ins.SwitchMusicMode(MusicMode.Home);
        m_World.Run(.1f);
        var music = AudioControler.Ins.Music;
        Show(AdKind.Interstitial);
        // A single step as long as the tune takes it past its end while the ad is up. The next
        // tune may only start once the ad has gone.
        m_World.Step(music.Length);
        m_World.Run(1);
        Assert.False(music.Playing);
        PressBack();
        Assert.Equal((true, .8f), (music.Playing, music.Volume));
    }

    [Fact]
    public void LeavingAnAdEarlyIsAskedAboutAndCostsTheReward()
    {
        Show(AdKind.Rewarded);
        PressBack();
        // The back key closes the question but not the ad, so the next press brings the question
        // up again.
        m_World.Keys.PressBack();
        m_World.Run(.05f);
        Assert.Equal((false, true), (m_World.Find<SystemDialog>() != null, m_Stage.Find<Dimmer>() != null)); // only its picture still fades
        PressBack();
        m_World.Find<SystemDialog>()!.Back();
        Assert.Equal([new AdResult(false)], m_Results);
        Show(AdKind.Rewarded);
        PressBack();
        // With the 1.5 seconds before, the ad has now run for 5.5, which is enough for the reward.
        m_World.Run(4);
        Assert.Null(m_World.Find<SystemDialog>()); // the reward was earned while the dialog asked, which closes it
        PressBack();
        Assert.True(m_Results[1].WatchedToTheEnd);
    }

    /// <summary>The back key must not answer a question that can't be refused, as one about a required update.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AQuestionWithoutARefusalIsOnlyAgreedTo(bool canRefuse)
    {
        List<bool> answers = [];
        // A refusable question takes the back key as false. The other must ignore the key, so its
        // one button gives the only answer, true.
        m_Stage.Ask(new SystemQuestion("Update", "", canRefuse), answers.Add);
        PressBack();
        if (!canRefuse) m_World.Tap(m_World.Find<SystemDialog>()!.All<TextButton>().Single());
        Assert.Equal([!canRefuse], answers);
    }

    /// <summary>Escape pressed twice in a row must not show the question in full for a moment before it fades.</summary>
    [Fact]
    public void WhatLeavesWhileItStillComesOnlyGrowsFainter()
    {
        Show(AdKind.Rewarded);
        m_World.Keys.PressBack();
        m_World.Run(.05f);
        // After .05 seconds the question is still fading in. The frame after the second key press
        // must not be any brighter than this.
        var before = m_Stage.Find<Dimmer>()!.Parent!.Alpha;
        m_World.Keys.PressBack();
        m_World.Step(1 / 60f);
        Assert.InRange(m_Stage.Find<Dimmer>()!.Parent!.Alpha, 0, before);
    }

    [Fact]
    public void GetItLeadsToTheRewardOnceThatIsEarned()
    {
        Show(AdKind.Rewarded);
        m_World.Run(3);
        // After 4 seconds the button has no result to give yet; after 6 it ends the ad with the
        // reward, and the result's second flag is set.
        m_World.Tap(m_World.Find<AdvertScene>()!.Get);
        Assert.Empty(m_Results);
        m_World.Run(2);
        m_World.Tap(m_World.Find<AdvertScene>()!.Get);
        Assert.Equal([new AdResult(true, true)], m_Results);
    }

    [Fact]
    public void ADoubleClickThatLeavesAnAdBeginsNoOther()
    {
        var begun = 0;
        var ad = m_World.Root.Add(new TextButton(Hue.Leaf, "Ad_Get", 400) { Costs = true });
        ad.ToBack();
        ad.SetListener(() => begun++);
        Show(AdKind.Rewarded);
        PressBack();
        var leave = m_World.Find<SystemDialog>()!.All<TextButton>().Last();
        // The button now lies under the one that leaves the ad, so the second tap of a double
        // click falls on it. The same tap a second later must work, which shows that only the
        // haste was refused.
        ad.WorldPosition = leave.WorldMiddle;
        m_World.Tap(leave);
        m_World.Tap(ad);
        Assert.Equal((1, 0), (m_Results.Count, begun));
        m_World.Run(1);
        m_World.Tap(ad);
        Assert.Equal(1, begun);
    }

    [Fact]
    public void APopupLiesAboveTheBanner()
    {
        UIManager.Ins.OpenUI<GameplayUI>();
        m_Stage.ShowBanner(true);
        m_World.Run(.5f);
        var banner = m_World.Find<AdBanner>()!;
        Assert.True(IsTouched());
        UIManager.Ins.OpenUI<PauseUI>();
        m_World.Run(.5f);
        Assert.False(IsTouched());
        m_Stage.ShowBanner(false);
        m_World.Run(.5f);
        Assert.Null(m_World.Find<AdBanner>());

        // Asks which node gets a touch to the side of the banner's middle. A direct child counts
        // as the banner; a popup above it makes the answer another node.
        bool IsTouched() => m_World.TouchedAt(banner.WorldPosition + new Vector2(-300, 50)) is { } touched
            && (touched == banner || touched.Parent == banner);
    }

    [Fact]
    public void TheBannerComesAndGoesSoftlyEvenWhereTheNextOneFollowsAtOnce()
    {
        UIManager.Ins.OpenUI<GameplayUI>();
        m_World.Run(.5f);
        var before = 0f;
        foreach (var on in (bool[])[true, false, true, false])
        {
            m_Stage.ShowBanner(on);
            // Twelve frames are a fifth of a second, so a banner may still be fading when the next
            // one comes. That is why the opacity of all banners is summed up: the sum may change
            // by .2 a frame at most.
            for (var frame = 0; frame < 12; frame++)
            {
                m_World.Step(1 / 60f);
                var seen = m_World.FindAll<AdBanner>().Sum(static banner => banner.Alpha);
                Assert.InRange(seen - before, -.2f, .2f);
                before = seen;
            }
            Assert.Equal(on, m_World.FindAll<AdBanner>().Any(static banner => banner.BlocksInput && banner.Find<TextButton>() != null));
        }
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 1)]
    public void ClosingTheWindowDoesNotCostAnEarnedReward(float seconds, int expected)
    {
        Show(AdKind.Rewarded);
        // Show has already played one second, so the ad has run for 1 or 5 seconds when the window
        // closes. No time passes after Quit, so an earned reward must be reported at once.
        m_World.Run(seconds - 1);
        m_World.Quit();
        Assert.Equal(expected, m_Results.Count(result => result.WatchedToTheEnd));
    }
}
