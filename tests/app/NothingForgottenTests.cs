/*
 * Compares lists found by reflection, enums or data files with what the running game has made, so
 * a new class or enum value is tested without a change here. The constructor starts a game at home
 * for each test, and the tests reach it through World.Current and the managers' Ins. Messages name
 * the file that lacks the entry.
 */
using SkiaSharp;

namespace Marrowick.Tests;

/// <summary>Fails when a new feature is missing in a place that must know of it, and names that place.</summary>
public class NothingForgottenTests
{
    public NothingForgottenTests() => App.StartAtHome(World.Headless());

    /// <summary>
    /// Climbs the base classes until one is a Singleton&lt;&gt; of whatever type, or until none is
    /// left: for a class A : Singleton&lt;A&gt;, the second call finds it.
    /// </summary>
    static bool IsManager(Type? type) =>
        type != null && (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Singleton<>) || IsManager(type.BaseType));

    [Fact]
    public void EveryManagerIsMadeWithTheGame()
    {
        var made = World.Current.FindAll<Rect>().Select(node => node.GetType()).ToHashSet();
        // A manager also counts as made when only a subclass of it stands in the world.
        Assert.All(Floors.Classes.Where(IsManager), type => Assert.True(made.Any(type.IsAssignableFrom), $"{type.Name} has no line in game/app/Features.cs"));
    }

    [Fact]
    public void EveryFeatureHasItsButtonAtHome()
    {
        var shown = UIManager.Ins.GetUI<HomeUI>().All<FeatureButton>().Select(button => button.GetType()).ToHashSet();
        Assert.All(Floors.Classes.Where(type => type.IsSubclassOf(typeof(FeatureButton))),
            type => Assert.True(shown.Contains(type), $"{type.Name} stands nowhere in game/home/HomeButtons.cs"));
    }

    [Fact]
    public void EveryKindOfRewardComesIntoThePurseAndShowsItsPicture()
    {
        // Opens the album. Below this level packs are paid in coins, which would hide a pack that
        // is booked nowhere.
        LevelManager.Ins.IndexLevel = CollectionManager.Ins.Config.MinLevel;
        Assert.All(Enum.GetValues<RewardType>().Where(static type => type != RewardType.None), static type =>
        {
            var before = Saved();
            var given = Rewards.Grant([new(type, 1)], "test");
            Assert.True(before != Saved(), $"{type} is booked nowhere in game/app/Rewards.cs");
            // Packs are tested for their booking only, because PackIcon is their rightful picture.
            // For other kinds it means that they have none of their own.
            if (type.IsPack()) return;
            Assert.True(RewardIcon.Of(type) is not PackIcon, $"{type} has no picture in theme/icons/RewardIcon.cs");
            var flying = HighCanvas.Ins.PopupIconHudPushCount;
            Rewards.Fly(given);
            Assert.True(HighCanvas.Ins.PopupIconHudPushCount > flying, $"{type} flies nowhere in game/app/Rewards.cs");
        });

        // Joins all preferences into one text, to be compared before and after a grant. Keys are
        // sorted so that their order can't make a difference, and each is read as text and as
        // number because its type isn't known here.
        static string Saved()
        {
            var prefs = World.Current.Prefs;
            return string.Join('\n', prefs.Keys.Order().Select(key => $"{key} {prefs.GetString(key)} {prefs.GetInt(key)}"));
        }
    }

    [Fact]
    public void WhateverALevelCountsIsSavedWithItsBoard()
    {
        var counts = new LevelCounts();
        // Gives each property its own number, 1, 2, 3 and so on, so that one left out or swapped
        // on the way through the saved state breaks the equality.
        foreach (var (i, count) in typeof(LevelCounts).GetProperties().Index()) count.SetValue(counts, i + 1);
        Assert.Equal(counts, new CurrenStateGame { Counts = counts }.Counts);
    }

    [Fact]
    public void EveryBoosterHasItsButtonItsPictureAndItsWords()
    {
        var places = UIManager.Ins.GetUI<GameplayUI>().boosterContainers.Count;
        Assert.All(BoosterDataBase.LoadAll(), (booster, i) =>
        {
            var type = booster.BoosterType;
            // Places count from 0: with 4 of them, the fifth booster has index 4 and fails.
            Assert.True(i < places, $"{type} has no place in the bar: GameplayUI.Layout.cs makes {places}, which fill it");
            foreach (var key in new[] { $"Booster_{type}_Name", $"Booster_{type}_Description", booster.Notice })
                Assert.True(Texts.Has(key), $"'{key}' of {type} stands nowhere in content/texts");
            using var picture = new SKBitmap(100, 100);
            using var canvas = new SKCanvas(picture);
            new BoosterIcon(type).Draw(canvas, 100, 100);
            // One pixel that isn't fully transparent proves that something was drawn.
            Assert.True(picture.Pixels.Any(static pixel => pixel.Alpha > 0), $"{type} has no picture in theme/icons/BoosterIcon.cs");
            Assert.True(Enum.GetValues<RewardType>().Any(reward => reward.Booster() == type), $"{type} can't be won: theme/kinds/RewardType.cs");
        });
    }
}
