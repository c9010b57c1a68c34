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
    [InlineData(false, UpdateStatus.Available, 1)]
    [InlineData(true, UpdateStatus.NotAvailable, 1)]
    [InlineData(true, UpdateStatus.Unknown, 1)]
    [InlineData(true, UpdateStatus.Downloaded, 0)]
    [InlineData(true, UpdateStatus.Available, 0)]
    public void TheGameGoesOnAtOnceUnlessThereIsAnUpdate(bool isAvailable, UpdateStatus status, int expected)
    {
        Start(isAvailable, status);
        var goneOn = 0;
        for (var i = 0; i < 2; i++) AppUpdateNotice.Ins.TryRunHomeUpdateGate(() => goneOn++);
        Assert.Equal(expected, goneOn);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LaterGoesOnUnlessTheUpdateIsForced(bool isForced)
    {
        var store = Start(true, UpdateStatus.Available);
        AppUpdateNotice.Ins.isForceUpdate = isForced;
        var goneOn = 0;
        AppUpdateNotice.Ins.TryRunHomeUpdateGate(() => goneOn++);
        m_World.Run(.5f);
        UIManager.Ins.GetUI<AppUpdateNoticeUI>().BackKey();
        m_World.Run(.5f);
        Assert.Equal((isForced ? 0 : 1, isForced), (goneOn, UIManager.Ins.IsOpened<AppUpdateNoticeUI>()));
        Assert.Empty(store.Asked);
    }

    [Fact]
    public void AReviewIsAskedForOnceEver()
    {
        var store = Start(true, UpdateStatus.NotAvailable);
        for (var i = 0; i < 2; i++) RateAppManager.Ins.TryAskForRating();
        Assert.Equal(["review"], store.Asked);
    }
}
