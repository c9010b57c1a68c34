using System.Globalization;

namespace Marrowick.Tests;

public class SavedMomentTests
{
    static readonly DateTime s_Now = new(2026, 3, 6, 12, 0, 0, DateTimeKind.Utc);

    public SavedMomentTests() => World.Headless().Root.Add(new CloudSaveManager());

    /// <summary>Covers all forms that earlier versions have saved. Here a moment may lie up to an hour ahead.</summary>
    [Theory]
    [InlineData("2026-03-06T10:00:00.0000000Z", "03-06 10:00", "03-06 10:00", "03-06")]
    [InlineData("2026-03-06T05:00:00.0000000+07:00", "03-05 22:00", "03-05 22:00", "03-06")] // the player has travelled since
    [InlineData("2026-03-06T10:00:00", "03-06 10:00", "03-06 10:00", "03-06")]
    [InlineData("2026-03-06T13:00:00.0000000Z", "03-06 13:00", "03-06 13:00", "03-06")]
    [InlineData("2999-01-01T00:00:00.0000000Z", "", "03-06 13:00", "")] // the clock stood wrong
    [InlineData("yesterday", "", "", "")]
    [InlineData("", "", "", "")]
    public void WhatWasSavedIsReadAndAWrongClockLastsNoLonger(string text, string value, string comesBack, string day)
    {
        CloudSaveManager.Ins.SaveData("moment", text);
        var (moment, faithful) = (Moment(false), Moment(true));
        Assert.Equal((value, day, text != ""), (Show(moment.Value, "MM-dd HH:mm"), Show(moment.Day, "MM-dd"), moment.IsSet));
        Assert.Equal(comesBack, Show(faithful.Value, "MM-dd HH:mm"));

        static SavedMoment Moment(bool comesBack) => new("moment", () => s_Now, ahead: TimeSpan.FromHours(1)) { ComesBack = comesBack };

        static string Show(DateTime? time, string form) => time?.ToString(form, CultureInfo.InvariantCulture) ?? "";
    }

    /// <summary>The clock is ahead again and again. Each time the moment must become the time at which the clock was put right.</summary>
    [Fact]
    public void AMomentThatCameBackIsForgottenWithTheNext()
    {
        var now = s_Now;
        var moment = new SavedMoment("moment", () => now) { ComesBack = true };
        foreach (var today in (DateTime[])[s_Now, s_Now.AddDays(5)])
        {
            moment.Value = today.AddYears(10);
            now = today;
            Assert.Equal(today, moment.Value);
            now = today.AddHours(3);
            Assert.Equal(today, moment.Value);
        }
    }
}
