namespace Marrowick;

/// <summary>
/// Creates the simulated racers and moves them. One of them wins in the end, unless the player is faster. They play as people do, a level
/// or two and then a rest. The time of each win is settled at the start, so it makes no difference whether the game runs meanwhile.
/// </summary>
static class RushRacers
{
    /// <summary>Seed of the first person.</summary>
    const int c_First = 4;

    /// <summary>Returns the number of simulated racers: four, three, and two in the last stage.</summary>
    static int CountOf(int stage) => 5 - stage;

    /// <param name="levels">Number of levels that win the stage.</param>
    public static IEnumerable<DataPlayer> Make(int stage, int levels)
    {
        var random = World.Current.Random;
        var count = CountOf(stage);
        var winner = random.Int(0, count);
        var first = c_First + Enumerable.Range(1, stage - 1).Sum(CountOf); // each stage has its own people, the same ones in every rush
        for (var i = 0; i < count; i++)
        {
            yield return new DataPlayer
            {
                IndexPlayer = i == 0 ? count : i, // 0 is the player's lane
                Dataforfile = Person(first + i, hasPass: i == 1),
                MaxScore = i == winner ? levels : Math.Min(levels - 1, random.Int(levels / 2, levels * 9 / 10 + 1)),
            };
        }
    }

    /// <summary>Returns the profile that belongs to this seed. It is the same each time.</summary>
    static Dataforfile Person(int seed, bool hasPass)
    {
        var random = new Xorshift(BotSeed.Spread(seed));
        var all = UserPofileData.Shipped;
        var level = random.Int(30, 1101);
        var frame = hasPass ? UserProfileManager.ZeltoPassFameName : random.Of(all.FameDatabase.FindAll(static row => row.LevelUnLock >= 0))!.FameName;
        return new Dataforfile
        {
            UserName = NameGen.NextRealistic(seed),
            Avatarkey = all.AvatarDatabase[1 + seed * 3 % (all.AvatarDatabase.Count - 1)].AvatarName,
            FrameKey = frame,
            HasZeltoPass = hasPass,
            Level = level,
            FirtTryWin = level * random.Int(70, 99) / 100,
            PropellerMaxStreak = random.Int(8, 21),
            ZeltoMaxStreak = random.Int(8, 21),
        };
    }

    /// <summary>Returns the number of levels that a racer has won after this time.</summary>
    /// <param name="most">Number of levels that the racer wins in the whole race.</param>
    /// <param name="whole">Length of the race in seconds. The last win comes before its end.</param>
    /// <param name="seed">Gives each racer a rhythm of their own.</param>
    public static int ScoreAt(double seconds, int most, double whole, int seed)
    {
        var random = new Xorshift(BotSeed.Spread(seed));
        List<int> sittings = [];
        for (var left = most; left > 0; left -= sittings[^1])
            sittings.Add(left == 1 ? 1 : Math.Min(left - 1, random.Int(1, 3))); // the last win is always a sitting of its own
        var share = whole / sittings.Count;
        var score = 0;
        for (var i = 0; i < sittings.Count; i++)
        {
            var pause = Math.Min(random.Int(150, 420), share * .4);
            var spread = random.Value();
            var end = i == 0 ? double.Lerp(2 * pause, share, spread * spread) : share * (i + 1 - spread * .4); // some win early
            for (var n = 0; n < sittings[i]; n++)
                if (end - n * pause <= seconds) score++;
        }
        return score;
    }
}
