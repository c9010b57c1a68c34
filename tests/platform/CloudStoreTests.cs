/*
 * Runs LocalCloudStore against one cloud file and one set of device preferences, which outlive the
 * stores that a test starts. Values are set under one player, then the player changes or the game
 * pauses, and the tests look at the device's copy and at the cloud.
 */
namespace Marrowick.Tests;

/// <summary>Tests what a device writes to the cloud, and what it keeps for itself.</summary>
public sealed class CloudStoreTests : IDisposable
{
    readonly CloudFile m_File = new();
    readonly Preferences m_Device = new();

    public void Dispose() => m_File.Dispose();

    LocalCloudStore Start(string? user)
    {
        // A fresh world and store over the same file and preferences act like a restart of the
        // game.
        var world = World.Headless();
        var store = new LocalCloudStore(new Services(), m_File, m_Device, user);
        store.Connect();
        world.Run(2);
        return store;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EachPlayerFindsWhatTheyWroteHereLast(bool startsAgain)
    {
        var store = Start("ana");
        // Each entry names the player, what they must find and what they write next. Ana writes 5
        // and finds 5 again after ben and the nameless player wrote 7 and 9, so the copies don't
        // mix.
        foreach (var (user, found, coins) in new[] { ("ana", "", 5), ("ben", "", 7), (null, "", 9), ("ana", "[coins, 5]", 6), ("ben", "[coins, 7]", 8), ("ana", "[coins, 6]", 6) })
        {
            if (startsAgain) store = Start(user);
            else store.SignIn(user);
            Assert.Equal(found, string.Join(", ", store.DeviceCopy));
            store.Set("coins", coins);
            store.Set("gone", 1);
            store.Remove("gone");
            World.Current.Run(.1f);
            Assert.True(m_Device.IsSaved);
        }
    }

    [Fact]
    public void WhatIsSentOnTheWayOutArrivesOnceAndIsNoNewsHere()
    {
        var store = Start("ana");
        var news = 0;
        store.DataChanged += (_, _) => news++;
        store.Set("coins", 5);
        // Pausing must send the 5 at once. The three seconds after it may neither send it again
        // nor report it as a change from elsewhere.
        World.Current.Pause();
        var sent = m_File.LastChange("ana");
        World.Current.Run(3);
        Assert.Equal((0, sent), (news, m_File.LastChange("ana")));

        store.Set("coins", 6);
        // The 6 is still unsent when the player changes. It must reach ana's values, not ben's.
        store.SignIn("ben");
        World.Current.Run(3);
        var (ana, ben) = (0L, 0L);
        Assert.Equal(6, m_File.Exchange("ana", ref ana, [])["coins"]);
        Assert.Empty(m_File.Exchange("ben", ref ben, []));
    }
}
