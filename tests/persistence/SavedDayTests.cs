namespace Marrowick.Tests;

public class SavedDayTests
{
    static readonly Saved<string> s_Text = new("LastSpinDate");

    /// <summary>Days in the order in which the player visits them. "!" marks those on which something must begin.</summary>
    [Theory]
    [InlineData("0! 0 1! 1 5!")]
    [InlineData("0! 1! 0 1 0 1 2!")]
    [InlineData("0! 3! 4! 0 1! 2! 3 4 5!")] // what was taken ahead doesn't come again, all else does
    [InlineData("0! 3! 4! 0 1! 2!")]
    [InlineData("0! 30! 0 30 0 30 29 30 31!")]
    [InlineData("0! 900! 0 1! 2! 10!")] // a clock that was years ahead costs one day
    [InlineData("0! -900 0 1!")] // a clock that was far behind costs one day as well
    public void ATurnedClockBringsNothingTwiceAndKeepsNobodyWaiting(string days)
    {
        World.Headless().Root.Add(new CloudSaveManager());
        var (day, now) = (new SavedDay(s_Text, "yyyyMMdd"), default(DateTime));
        var seen = days.Split(' ').Select(text => text.TrimEnd('!')).Select(text =>
        {
            now = new DateTime(2026, 3, 2, 15, 0, 0).AddDays(int.Parse(text));
            var begins = day.IsOver(now);
            Assert.Equal(begins, day.Begin(now));
            Assert.False(day.IsOver(now));
            return begins ? text + "!" : text;
        });
        Assert.Equal(days, string.Join(' ', seen));
        Assert.True(day.IsOver(now + day.UntilNext(now))); // home's signs show this time
    }

    /// <summary>Claims all that is free, by turns today and some days ahead. That must come to an end.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(30)]
    public void NoFeatureGivesWithoutEnd(int days)
    {
        var taken = 0;
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00", SetNumbers, ('T', () => taken += TakeAll()));
        for (var turn = 0; turn < 8; turn++) game.Play($"T +{days}d R T -{days}d R");
        Assert.InRange(taken, 20, 60);
        taken = 0;
        for (var turn = 0; turn < 8; turn++) game.Play($"T +{days}d R T -{days}d R");
        Assert.Equal(0, taken);

        static void SetNumbers() => GameSetting.Ins.HourlyGiftsPerDay = MissionManager.Ins.Config.freeTaskMaxClaimsPerDay = 6;

        static int TakeAll()
        {
            SeverTime.SetServerTime(World.Current.Clock.UtcNow);
            DailyLoginManger.Ins.RefreshIfNewDay();
            MissionManager.Ins.RefreshIfNewDay();
            var count = 0;
            while (LuckySpin.SpinsLeftToday > 0 && LuckySpin.Ins.Spin().Prize.Count > 0) count++;
            while (HourlyGiftManager.Claim() != null) count++;
            while (DailyLoginManger.Ins.LoginClaimDay() != null) count++;
            while (EndlessOfferManager.Ins.ClaimFree(EndlessOfferManager.Ins.GetActiveStepIndex()) != null) count++;
            for (var task = 0; task < MissionManager.Ins.Tasks.Count; task++)
                if (MissionManager.Ins.ClaimTask(task) != null) count++;
            return count;
        }
    }
}
