using Marrowick.Soak;

namespace Marrowick.Tests;

public class CloudSaveManagerTests
{
    enum Kind { None, Magnet }

    readonly World m_World = World.Headless();
    readonly CloudSaveManager m_Store;

    public CloudSaveManagerTests() => m_Store = m_World.Root.Add(new CloudSaveManager());

    [Fact]
    public void ValuesComeBackInTheirKind()
    {
        var time = new DateTime(2026, 3, 2, 1, 2, 3, DateTimeKind.Utc).AddTicks(7);
        m_Store.SaveData("int", -5);
        m_Store.SaveData("float", .1f);
        m_Store.SaveData("text", "hé");
        m_Store.SaveData("long", long.MinValue);
        m_Store.SaveData("on", true);
        m_Store.SaveData("time", time);
        m_Store.SaveData("kind", Kind.Magnet);
        m_World.Prefs.Set("KIND", "magnet");
        m_World.Prefs.Set("two", 2);

        Assert.Equal((-5, .1f, "hé", long.MinValue),
            (m_Store.LoadData<int>("int"), m_Store.LoadData<float>("float"), m_Store.LoadData<string>("text"), m_Store.LoadData<long>("long")));
        Assert.Equal((true, 1, false), (m_Store.LoadData<bool>("on"), m_Store.LoadData<int>("on"), m_Store.LoadData<bool>("two")));
        Assert.Equal((time.Ticks, DateTimeKind.Unspecified), (m_Store.LoadData<DateTime>("time").Ticks, m_Store.LoadData<DateTime>("time").Kind));
        Assert.Equal(
            (Kind.Magnet, Kind.Magnet, Kind.None),
            (m_Store.LoadData<Kind>("kind"), m_Store.LoadData<Kind>("KIND"), m_Store.LoadData<Kind>("missing")));
        Assert.Equal((0, "", default), (m_Store.LoadData<int>("missing"), m_Store.LoadData<string>("missing"), m_Store.LoadData<DateTime>("missing")));
        Assert.False(m_Store.HasKey("missing"));
    }

    [Fact]
    public void KeyListKeepsTheFirstPlaceAndTheLastKind()
    {
        m_Store.SaveData("PLAYER_COIN", 5);
        m_Store.SaveData("SOUND_ON", true);
        m_Store.SaveData("PLAYER_COIN", "text");
        m_Store.SaveData("gone", 1);
        m_Store.RemoveKey("gone");
        Assert.Equal(
            """{"ListKeyPlayerKey":[{"type":2,"key":"PLAYER_COIN"},{"type":3,"key":"SOUND_ON"}]}""",
            m_World.Prefs.GetString("ListDataPlayerCloud"));
    }

    [Fact]
    public void WhatCannotBeSavedChangesNothing()
    {
        var before = m_World.Prefs.Keys.ToArray();
        Assert.Contains("Cannot save null for key 'a'.", Assert.Throws<ArgumentNullException>(() => m_Store.SaveData("a", null!)).Message);
        Assert.Equal("Unsupported cloud save type: Decimal", Assert.Throws<ArgumentException>(() => m_Store.SaveData("a", 1m)).Message);
        Assert.Equal(before, m_World.Prefs.Keys);
    }

    [Theory]
    [InlineData("PLAYER_COIN", typeData.Int)]
    [InlineData("SuggestUnlock", typeData.Bool)]
    [InlineData("UndoAmount", typeData.Int)]
    [InlineData("NoneAmount", null)]
    [InlineData("CompleteLevelcurrentAmount", typeData.Int)]
    [InlineData("WatchAds_usedToday", typeData.Bool)]
    [InlineData("UseBoostersboosterReward", typeData.String)]
    [InlineData("UseBoostersboosterRewardAmount", typeData.Int)]
    [InlineData("task 3isReady", typeData.Bool)]
    [InlineData("isReady", null)]
    [InlineData("isClaimed", null)]
    [InlineData("JourneyClaimedLevels", typeData.String)]
    [InlineData("JourneyClaimed7", typeData.Bool)]
    [InlineData("MissionStage_Progress_2", typeData.Int)]
    [InlineData("STATE_GAME_JSON", null)]
    [InlineData("FlagSyncKey", null)]
    [InlineData("player_coin", null)]
    [InlineData("", null)]
    public void RegistryKnowsTheKindOfAKey(string key, typeData? kind) =>
        Assert.Equal(kind, CloudSaveKeyConst.TryGetValueType(key, out var found) ? found : null);

    /// <summary>A key that the registry doesn't know never comes back from the cloud.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void RegistryKnowsWhatTheGameSaves(int level)
    {
        var world = World.Headless();
        App.StartAtHome(world, level);
        world.Run(5);
        new SavedKeys().Check();
    }
}
