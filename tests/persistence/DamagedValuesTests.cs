/*
 * Puts values that cannot be right into a game's saved data and checks that the game still starts
 * and goes on. One test damages a known key in a running game, then follows it through a grant,
 * the arena screen and into play. The other plays once to fill Preferences, then starts a new
 * world per key with only that key damaged.
 */
namespace Marrowick.Tests;

public class DamagedValuesTests
{
    [Theory]
    [InlineData("PLAYER_HEART", -2000000000)]
    [InlineData("MagnetAmount", -3)]
    [InlineData("MagnetAmount", int.MaxValue)]
    [InlineData("ArenaRace_UserStreak", -1)]
    [InlineData("ArenaRace_DayEventStart", "9999-12-31T23:59:59.9999999Z")]
    [InlineData("FakeLB_WeekEventStart", "9999-12-31T23:59:59.9999999Z")]
    public void NobodyStaysInDebtOrLockedOutByAValueThatCannotBeTrue(string key, object value)
    {
        var game = new EventGame(EventGame.AllOpen, "2026-03-02 10:00");
        game.Play("W");
        CloudSaveManager.Ins.SaveData("ArenaRace_WaitingForRecycle", true);
        CloudSaveManager.Ins.SaveData(key, value);
        game.Play("R +2h R");
        Rewards.Grant([new(RewardType.Booster2, 3)], "test");
        // Had -3 been kept, three more would make 0, and int.MaxValue plus 3 would wrap round to a
        // negative number. Both fall outside this range.
        Assert.InRange(BoosterManager.Ins.GetBooster(BoosterType.Magnet)!.Amount, 3, int.MaxValue);
        UIManager.Ins.OpenUI<ArenaRaceUI>();
        game.World.Run(1);
        UIManager.Ins.CloseUI<ArenaRaceUI>();
        HomeUI.Play();
        game.World.Run(3);
        Assert.True(UIManager.Ins.IsOpened<GameplayUI>());
    }

    /// <summary>Damages each saved value in turn: it is cut in half, of another kind, or far too large.</summary>
    [Fact]
    public void NoSavedValueKeepsTheGameFromStarting()
    {
        var game = new EventGame(EventGame.AllOpen, "2026-12-12 10:00");
        game.Play("A WWW L +1d R WW A");
        RaceStreakManager.Ins.TryStart();
        ZeltoRushManager.Ins.OpenState();
        LuckySpin.Ins.Spin();
        IAPManager.Ins.Effects[SeasonPassManager.Product]();
        game.Play("WWWW R +1d R");
        var saved = game.World.Prefs;
        Assert.All(saved.Keys.Order().ToList(), (key, i) =>
        {
            var prefs = new Preferences();
            foreach (var other in saved.Keys) Copy(other, prefs);
            // The key's place in the sorted list picks the damage. Text at places 0, 3 and 6
            // becomes -7, at 1, 4 and 7 its first half (9 characters leave 4), at 2, 5 and 8 a far
            // date. A value that yields no text becomes a word at even places and int.MaxValue at
            // odd ones.
            if (saved.GetString(key) is not { Length: > 0 } text)
            {
                if (i % 2 == 0) prefs.Set(key, "many");
                else prefs.Set(key, int.MaxValue);
            }
            else if (i % 3 == 0) prefs.Set(key, -7);
            else prefs.Set(key, i % 3 == 1 ? text[..(text.Length / 2)] : "9999-12-31T23:59:59.9999999Z");
            var world = World.Headless();
            world.Watched = false;
            world.Prefs = prefs;
            world.Clock.Set(game.World.Clock.Now);
            App.StartAtHome(world);
            HomeUI.Only = null;
            world.Run(.5f);
            EventManager.Trigger(new OnCompleteLevel(3) { Level = 66 });
        });

        void Copy(string key, Preferences prefs)
        {
            if (saved.GetString(key) is { Length: > 0 } text) prefs.Set(key, text);
            else prefs.Set(key, saved.GetInt(key));
        }
    }
}
