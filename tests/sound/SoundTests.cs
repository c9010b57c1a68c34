/*
 * Checks how lines of notes become a Score, and how a SoundBook reads recipes and hands out their
 * samples. Tests of notes go through Read and compare pitches through Hertz. Tests of whole sounds
 * await samples from s_Book, which gets Assert.Fail as its listener, so that a complaint about the
 * game's own folder is a failure. Tests that need faulty recipes or a series at its first turn
 * make a book of their own. Two tests also step a headless World, to time sounds against a fade
 * and against an opening chest.
 */
using System.Reflection;

namespace Marrowick.Tests;

public class SoundTests
{
    /// <summary>The game's sounds, shared by the tests, because each takes time to make.</summary>
    static readonly SoundBook s_Book = new(Assets.Path("content/sounds"), Assert.Fail);

    static Score Read(params string[] lines) => new(new Recipe { Lines = lines });

    /// <summary>
    /// Rounds to whole hertz so that pitches can be compared exactly: C4, at about 261.6, counts as
    /// 262.
    /// </summary>
    static float Hertz(Note note) => MathF.Round(note.Tone.Pitch);

    [Fact]
    public void NotesAreReadWithTheirLengthsRestsAndOptions()
    {
        // A step lasts half a second here. A4 starts at 0, the rest fills .5 to 1, the pair A5+E5
        // starts together at 1 and lasts two steps, so the gliding A3>A4 starts at 2.
        var score = Read("bell step=.5 volume=.5 A4 . A5+E5*2 A3>A4!");
        Assert.Equal([440, 880, 659, 220], score.Notes.Select(Hertz));
        Assert.Equal([0, 1, 1, 2], score.Notes.Select(note => note.Start));
        Assert.Equal([.5f, 1, 1, .5f], score.Notes.Select(note => note.Tone.Seconds));
        Assert.Equal(440, score.Notes[3].Tone.To, .1f);
        Assert.True(score.Notes[3].Volume > score.Notes[0].Volume);
    }

    [Fact]
    public void LinesFollowTheChordsUntilTheMusicEnds()
    {
        // At 120 beats a minute a beat takes .5 s, so the two chords of four beats each give 4
        // seconds. The digits pick notes of the chord: 1 3 is C4 and G4 over C, then A3 and E4
        // over Am. The wood line plays in the second chord alone, because from and to count chords
        // from one.
        var recipe = new Recipe { Lines = ["bass step=2 octave=4 1 3", "wood from=2 to=2 step=4 A4"], Chords = "C Am", Tempo = 120 };
        var score = new Score(recipe);
        Assert.Equal(4, score.Seconds);
        // Notes stand line after line, not by time: the wood note at 2 s comes after the last bass
        // note, which starts at 3 s.
        Assert.Equal([262, 392, 220, 330, 440], score.Notes.Select(Hertz));
        Assert.Equal(2, score.Notes[4].Start, .01f);
    }

    [Fact]
    public void ChordsLieNearEachOtherAndLateHalvesOfBeatsSwing()
    {
        // G is expected as D4 G4 B4 (294, 392, 494) and not from its root, because that lies
        // nearer to the F chord before it.
        var score = new Score(new Recipe { Lines = ["pad step=4 1+2+3", "wood step=.5 C4 D4 E4 F4"], Chords = "F G C", Swing = .2f });
        Assert.Equal([349, 440, 523, 294, 392, 494, 330, 392, 523], score.Notes.Take(9).Select(Hertz));
        // The nine notes of the pad come first and are skipped. A swing of .2 delays the second
        // half of a beat by a fifth of that half, from .5 to .6.
        Assert.Equal([0, .6f, 1, 1.6f], score.Notes.Skip(9).Take(4).Select(note => MathF.Round(note.Start, 1)));
        // Evenly timed, the chords would start at 0, 4 and 8 and end at 12. The second may hardly
        // move while the third and the end come clearly later, so the slowing has to gather
        // towards the end.
        var slower = new Score(new Recipe { Lines = ["pad step=4 1"], Chords = "F G C", Slows = 2 });
        Assert.True(slower.Notes[1].Start < 4.1f && slower.Notes[2].Start > 8.2f && slower.Seconds > 13);
    }

    /// <summary>A note must be stronger at its own pitch than a fifth of a semitone beside it.</summary>
    [Theory]
    [InlineData("harp")]
    [InlineData("pluck")]
    public void StringsAreInTune(string instrument)
    {
        foreach (var note in Read($"{instrument} step=1 C5 G5 B5 D6 E6 F6 A6").Notes)
        {
            using var tape = note.Voice.Play(note.Tone);
            var samples = tape.Samples.ToArray();
            var strength = Strength(note.Tone.Pitch);
            // 1.0116 is the sixtieth root of 2, a fifth of a semitone. For A6, at 1760 hertz, the
            // neighbours are about 1780 and 1740.
            Assert.True(strength > Strength(note.Tone.Pitch * 1.0116f) && strength > Strength(note.Tone.Pitch / 1.0116f), $"{Hertz(note)} hertz");

            // One term of a Fourier transform: each sample is turned back by the angle that the
            // pitch has reached by then. Samples that keep step with the pitch add up, others
            // cancel out, and the magnitude leaves the phase aside.
            double Strength(float pitch) =>
                samples.Select((sample, i) => sample * Complex.FromPolarCoordinates(1, -Math.Tau * pitch * i / Voice.Rate)).Aggregate(Complex.Add).Magnitude;
        }
    }

    [Theory]
    [InlineData("kazoo C4", "\"kazoo C4\" begins with no instrument")]
    [InlineData("bell C4 H5", "\"H\" is no note")]
    [InlineData("bell C", "\"C\" is no note")]
    [InlineData("bell loud=2 C4", "unknown option loud")]
    [InlineData("bell step=fast C4", "\"fast\" is no number")]
    public void AMistakeIsNamed(string line, string message) =>
        Assert.Contains(message, Assert.Throws<FormatException>(() => Read(line)).Message);

    [Fact]
    public void AMistakeCostsOneLineAndLeavesTheRest()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "a.json"), """
            {
              "Good": { "lines": ["bell C5"] }, "Bad": { "lines": ["bell X"] }, "Odd": { "lines": ["bell C5"], "colour": 1 },
              "Mute": { "lines": [] }, "Good": { "lines": ["bell C4"] }
            }
            """);
        File.WriteAllText(Path.Combine(folder, "b.json"), """{ "Good": { "lines": ["bell C5"] }, "Last": { "lines": ["bell C5"] } }""");
        File.WriteAllText(Path.Combine(folder, "c.json"), "{\n  \"Lost\": { \"lines\": [\"bell C5\"] }\n  \"Comma\": {}\n}");
        var complaints = new List<string>();
        var book = new SoundBook(folder, complaints.Add);
        // The folder goes before the book is asked anything, so the constructor must have read the
        // files and made its complaints by then.
        Directory.Delete(folder, true);
        Assert.Equal(["Good", "Last"], book.Effects);
        string[] expected =
        [
            "a.json: \"Bad\" .* is no note", "a.json: \"Odd\" .*colour", "a.json: \"Mute\" .* no notes", "a.json: \"Good\" .* same name",
            "b.json: \"Good\" .* another file", "c.json can't be read: line 3: ",
        ];
        // Zip stops at the shorter list, so a missing or surplus complaint would slip through
        // without this count.
        Assert.Equal(expected.Length, complaints.Count);
        Assert.All(expected.Zip(complaints), static line => Assert.Matches(line.First, line.Second));
    }

    [Fact]
    public void ASeriesAnswersToItsOwnNameInTurns()
    {
        // A new book starts the series at its first member. In s_Book the turn would depend on
        // which tests ran before.
        var book = new SoundBook(Assets.Path("content/sounds"), Assert.Fail);
        var heard = Enumerable.Range(0, 4).Select(_ => book.Samples(AudioControler.StreakLevel)!).ToList();
        Assert.Equal(3, heard.Distinct().Count());
        Assert.Same(book.Samples("StreakLevel.0"), heard[3]);
    }

    [Fact]
    public void AFadingSoundEndsUnlessItIsPlayedAgain()
    {
        var world = World.Headless();
        var source = new SoundSource { Clip = AudioControler.RaceStreakFindingPlayer };
        source.Play();
        source.FadeOut(.5f);
        world.Run(.3f);
        source.Volume = 1;
        source.Play();
        // The first fade would have ended .5 s after it began, and .8 s have now passed. Playing
        // on at full volume shows that the second Play called it off.
        world.Run(.5f);
        Assert.Equal((true, 1f), (source.Playing, source.Volume));
        source.FadeOut(.5f);
        world.Run(.6f);
        Assert.False(source.Playing);
    }

    [Fact]
    public async Task EverySoundOfTheGameCanBeHeardAndNoneIsDistorted()
    {
        // Reading the constants by reflection brings a new one into the test by itself. A public
        // static field that is no string constant would make this line throw.
        var names = typeof(AudioControler).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => (string)field.GetRawConstantValue()!);
        string[] all = [.. names, "ArenaFire.4", "RewardChessEndLessSpawn.9"];
        Assert.All(all, name => Assert.NotNull(s_Book.Samples(name)));
        // ToList asks for the samples of all effects before the first is awaited, so that they
        // needn't be made one after another.
        foreach (var (name, making) in s_Book.Effects.Select(name => (name, s_Book.Samples(name)!)).ToList())
        {
            var samples = await making;
            // The cast to int matters: Math.Abs of a short throws for -32768, which has no
            // positive counterpart.
            var peak = samples.Max(sample => Math.Abs((int)sample));
            Assert.True(peak is > 3000 and < 29000, $"{name} peaks at {peak}");
            Assert.True(Math.Abs((int)samples[0]) < 800 && Math.Abs((int)samples[^1]) < 100, $"{name} begins or ends with a click");
        }
    }

    /// <summary>Each voice must lead up to the moment in which the chest bursts open, and be loudest there.</summary>
    [Fact]
    public async Task VoicesOfPrizesComeOutWithTheirChest()
    {
        string[] names =
        [
            AudioControler.SkyStreakReward, AudioControler.MissionStageRewardPopupOpen,
            AudioControler.BigRewardZeltoRush, AudioControler.SeasonPassChestRewardClaim,
            AudioControler.SeasonPassPremiumPurchaseDone, AudioControler.SmallJourneyReward, AudioControler.WeekReward, AudioControler.ArenaReward,
            AudioControler.AlbumReward, AudioControler.VaultReward, AudioControler.DailyReward,
            AudioControler.MissionReward, AudioControler.PartyReward, AudioControler.GiftReward,
        ];
        // WhenAll keeps the order of the names, which the Zip below relies on.
        var voices = await Task.WhenAll(names.Select(name => s_Book.Samples(name)!));

        var world = World.Headless();
        App.StartAtHome(world);
        var prize = PrizeUI.Show([new Reward(RewardType.Coin, 50)], "Vault", Spotlight.Gold, new ChestIcon());
        var start = world.Clock.RealTime;
        // Steps frame by frame until an active image shows an open chest. It gives up after 90
        // frames, 1.5 s, so that a chest that stays shut can't hang the test.
        for (var i = 0; i < 90 && !prize.All<Image>().Any(image => image is { Active: true, Look: ChestIcon { Open: true } }); i++) world.Step(1 / 60f);
        var burst = world.Clock.RealTime - start;

        Assert.All(names.Zip(voices), voice => Assert.True(Power(voice.Second, burst + .05) > 2 * Power(voice.Second, burst - .15), voice.First));

        // Two values stand for each moment, so Rate / 5 values last .1 s. The caller thus compares
        // .05 to .15 s after the burst with the same span before it.
        static double Power(short[] samples, double from) =>
            samples.Skip(2 * (int)(from * Voice.Rate)).Take(Voice.Rate / 5).Average(static sample => (double)sample * sample);
    }

    /// <summary>At the volume that music has in the game, it must stay below the sounds of the cards, but be heard.</summary>
    [Theory]
    [InlineData("Home")]
    [InlineData("Game")]
    public async Task MusicIsNeitherLostNorInTheWay(string playlist)
    {
        foreach (var (track, making) in s_Book.Playlist(playlist).Select(track => (track, s_Book.Samples(track)!)).ToList())
        {
            var samples = await making;
            // Dividing twice by the largest sample makes full scale 1. The volume of .8 takes off
            // about 1.9 decibels, with a factor of 20 because it scales amplitude, not power.
            // Silence gives minus infinity and fails too.
            var power = samples.Average(sample => (double)sample * sample) / short.MaxValue / short.MaxValue;
            Assert.True(10 * Math.Log10(power) + 20 * Math.Log10(.8) is > -26 and < -22, $"{track} is too loud or too soft");
            Assert.True(samples.All(sample => Math.Abs((int)sample) < 29000), $"{track} is distorted");
        }
    }
}
