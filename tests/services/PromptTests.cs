/*
 * Checks the two prompts that involve the app store: the notice of an update and the request for a
 * review. A fake store gives a fixed answer about updates and records each prompt it is asked to
 * show. Start puts it into the services before adding the two managers, and the tests then read
 * the open screens and the store's list.
 */
namespace Marrowick.Tests;

public class PromptTests
{
    sealed class AppStore(bool isAvailable, UpdateStatus status) : IAppStore
    {
        public readonly List<string> Asked = [];
        public bool IsAvailable => isAvailable;
        public void PromptUpdate(string title, string message, bool isForced) => Asked.Add(title);
        public void AskForReview() => Asked.Add("review");

        public void CheckForUpdate(Action<UpdateStatus> answered, Action<string> failed)
        {
            // Unknown stands for a check that failed, so the error path is taken rather than an
            // answer given.
            if (status == UpdateStatus.Unknown) failed("no network");
            else answered(status);
        }
    }

    readonly World m_World = TestBoard.Headless(World.Headless());

    AppStore Start(bool isAvailable, UpdateStatus status)
    {
        var store = new AppStore(isAvailable, status);
        m_World.Set(new Services { AppStore = store });
        FirebaseManager.Ins.AllowCheckUpdate = true;
        m_World.Root.Add(new AppUpdateNotice());
        m_World.Root.Add(new RateAppManager());
        return store;
    }

    [Theory]
    [InlineData(false, UpdateStatus.Available, false, 0)]
    [InlineData(true, UpdateStatus.NotAvailable, false, 0)]
    [InlineData(true, UpdateStatus.Unknown, false, 0)]
    [InlineData(true, UpdateStatus.Downloaded, false, 1)]
    [InlineData(true, UpdateStatus.Available, true, 0)]
    public void OnlyAnUpdateHoldsThePlayerUpAndOnlyOnce(bool isAvailable, UpdateStatus status, bool isTold, int asked)
    {
        var store = Start(isAvailable, status);
        // Called twice, as when the player comes home again. An update that is already downloaded
        // must prompt the store once, not twice.
        for (var i = 0; i < 2; i++) AppUpdateNotice.Ins.TryRunHomeUpdateGate();
        // An available update opens the game's own notice and leaves the store alone until the
        // player agrees.
        Assert.Equal((isTold, asked), (UIManager.Ins.IsOpened<AppUpdateNoticeUI>(), store.Asked.Count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheUpdateCanWaitUnlessItIsForced(bool isForced)
    {
        var store = Start(true, UpdateStatus.Available);
        AppUpdateNotice.Ins.isForceUpdate = isForced;
        AppUpdateNotice.Ins.TryRunHomeUpdateGate();
        m_World.Run(.5f);
        UIManager.Ins.GetUI<AppUpdateNoticeUI>().BackKey();
        m_World.Run(.5f);
        // Back closes the notice only if the update is optional. A forced one stays open, and in
        // neither case has the store been asked.
        Assert.Equal(isForced, UIManager.Ins.IsOpened<AppUpdateNoticeUI>());
        Assert.Empty(store.Asked);
        // Brings the notice up again for the optional case, where Back has just closed it.
        AppUpdateNotice.Ins.ShowCustomUpdateNotice(isForced);
        m_World.Run(.5f);
        // The last text button is the one that agrees to the update.
        m_World.Tap(UIManager.Ins.GetUI<AppUpdateNoticeUI>().All<TextButton>().Last());
        m_World.Run(.5f);
        Assert.Equal([Texts.Get(isForced ? "Update_Required" : "Update_Available")], store.Asked);
    }

    [Fact]
    public void AReviewIsAskedForOnceEver()
    {
        var store = Start(true, UpdateStatus.NotAvailable);
        LevelManager.Ins.IndexLevel = 20;
        // Wins two levels, going home after each. The second win gives the manager another chance
        // to ask, which it must not take.
        for (var win = 0; win < 2; win++)
        {
            GamePlayManager.Ins.EventStartGame();
            m_World.Run(1);
            GamePlayManager.Ins.WinCheat();
            m_World.LeaveUntil(UIManager.Ins.IsOpened<HomeUI>);
        }
        Assert.Equal(["review"], store.Asked);
    }
}
