/*
 * Checks when LocalNotifications shows its reminders. Look moves to an hour counted from midnight
 * and compares all titles shown so far, so a reminder shown twice or too late is noticed.
 */
namespace Marrowick.Tests;

public class NotificationsTests
{
    [Fact]
    public void WhatFellDueWhileTheComputerSleptIsNotShownLater()
    {
        World.Headless();
        var shown = "";
        var reminders = new LocalNotifications(new Services(), (title, _) => shown += title);
        var day = new DateTime(2026, 3, 2);
        reminders.Schedule("lunch", "lunch ", "", day.AddHours(12));
        reminders.Schedule("race", "ends soon ", "", day.AddHours(20));
        reminders.Schedule("fox", "fox ", "", day.AddHours(33));
        Look(11.9, "");
        Look(12.01, "lunch ");
        // The race's reminder was due at hour 20, twelve hours before this look. It is dropped for
        // good, while fox at 33 still comes in time.
        Look(32, "lunch ");
        Look(33.01, "lunch fox ");
        reminders.CancelAll();

        void Look(double hours, string all)
        {
            reminders.ShowDue(day.AddHours(hours));
            Assert.Equal(all, shown);
        }
    }
}
