/*
 * Dispatches a command line of simulated play to one of several modes and turns the outcome into
 * an exit code. The options are checked first, then the values that several modes share are read:
 * cores, level range and seed. The modes are tested from top to bottom, so the first one that
 * matches runs and returns, and the win report at the end runs if none does. The code is 0 for
 * success, 1 if a check found something, and 2 for arguments that can't be used.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Marrowick;
using Marrowick.Soak;

const string usage = """
    Plays levels with simulated players, and prints how often they are won.

      --levels 1-150   plays only these levels
      --deals 20       plays each level 20 times
      --more 5         gives 5 extra moves
      --cores 3        plays 3 games at a time

    Other modes:

      --whole          plays the whole game, from the first start on; --moves 100000 ends after so many moves
        --days 30      plays once a day, and prints a diary: what opened at which level, and what it paid
        --from 2026-10-10   begins on this day, for example two weeks before Halloween
        --seed 12      begins with this player, to repeat a fault; --cores 1 plays no other at the same time
        --pictures DIR draws the last screen of each player; with --days, the game can go on from there with --data DIR/SEED
      --pace           measures the seconds between two levels, and how often a screen opens there
      --hasty 15       plays with a fast mouse at 15 frames a second, and checks that no drag is lost
      --promises       plays for weeks, and finds wins that don't count, lost rewards, screens that come again and again, and wrong signs
        --lives 30     simulates 30 players, each for --days 30; --seed 12 --lives 1 repeats the one with a fault
      --make           replaces all levels of the game with new ones from tests/soak/curve.json
      --topics         finds topics and pictures that players would mix up in a level; --mend replaces these topics
      --pick 8         suggests 8 topics that go together; --seed 12 suggests others
      --next           deals each level, and prints which topic can be opened first, and how
      --roster         generates simulated players for content/events/weekly-board.json
    """;
if (args is ["--help"])
{
    Console.WriteLine(usage);
    return 0;
}
// The usage text is also the list of known options: an argument that begins with two dashes must
// occur in it word for word. A new option therefore has to be named there, or it ends here with
// code 2. Values such as 1-150 pass unchecked, as they lack the dashes.
if (args.FirstOrDefault(arg => arg.StartsWith("--") && !Regex.Matches(usage, @"--\w+").Any(known => known.Value == arg)) is { } unknown)
{
    Console.WriteLine($"\"{unknown}\" is unknown. --help lists all options.");
    return 2;
}
var cores = Number("--cores", Environment.ProcessorCount);
var clock = Stopwatch.StartNew();
Console.SetError(new GameLog(Console.Error));
// The range may be a single number: "7" gives an array of one, so range[0] and range[^1] are both
// 7, while "1-150" gives 1 and 150.
var range = (Option("--levels") ?? (args.Contains("--make") || args.Contains("--topics") ? "1-1000" : "1-150"))
    .Split('-').Select(text => Parse("--levels", text)).ToArray();
var seed = Number("--seed", 1);
if (args.Contains("--make"))
{
    new LevelMaker(Curve.Load(Assets.Source("tests/soak/curve.json"))).Make(Assets.Source("content/levels/levels.json"), range[0], range[^1], cores);
    Console.WriteLine($"made in {clock.Elapsed:hh\\:mm\\:ss}");
    return 0;
}
if (args.Contains("--topics")) return new TopicCheck(Assets.Source("content/levels/levels.json"), seed).Run(range[0], range[^1], args.Contains("--mend")) ? 0 : 1;
if (args.Contains("--pick"))
{
    var topics = TopicSelector.Of(TopicCatalogue.Shipped, seed).PickTopicSet(Number("--pick", 8), requiredSprites: 3);
    // Finding no set of topics is printed like a result, and the exit code stays 0.
    Console.WriteLine(string.Join(", ", topics ?? ["none were found"]));
    return 0;
}
if (args.Contains("--roster"))
{
    new Roster(new Random(seed)).Print();
    return 0;
}
if (args.Contains("--next"))
{
    NextTopic.Run(range[0], range[^1], cores, seed);
    return 0;
}
if (args.Contains("--hasty")) return HastyHand.Run(range[0], range[^1], Number("--deals", 3), cores, Number("--hasty", 15)) ? 0 : 1;
if (args.Contains("--pace"))
{
    // The default of range can't be told from a wish for 1-150, so the option itself is asked
    // again. With --levels 10-12 the second argument of Enumerable.Range is a count: 12 - 10 + 1 =
    // 3 levels.
    int[] levels = Option("--levels") == null ? [6, 16, 27, 34, 60, 120] : [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
    Pace.Run(levels, cores, Option("--pictures"));
    if (Option("--levels") == null) Pace.CountScreens();
    return 0;
}
if (args.Contains("--promises"))
{
    Console.SetError(TextWriter.Null); // without a network services complain a lot
    // The first level is passed on only if --levels was given; null keeps the default range from
    // looking like a chosen start.
    return new PromiseRun(cores, Number("--lives", 30), Number("--days", 30), Option("--levels") == null ? null : range[0], Day("--from")).Run(seed) ? 0 : 1;
}
if (args.Contains("--whole"))
{
    var plan = new LifePlan(range[0], range[^1]) { Days = Number("--days", 0), Folder = Option("--pictures"), From = Day("--from") };
    return new WholeRun(plan, cores, Number("--moves", 100_000)).Run(seed) ? 0 : 1;
}
return new Report(cores, Number("--deals", 20), Number("--more", 0)).Run(range[0], range[^1]) ? 0 : 1;

// Returns the argument right after the name, whatever it looks like, or null if the name is
// missing or stands last. So --hasty at the very end still selects its mode and gets the default
// of 15 from Number.
string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var place && place + 1 < args.Length ? args[place + 1] : null;

int Number(string name, int other) => Option(name) is { } text ? Parse(name, text) : other;

// Returns null without the option. Only the form yyyy-MM-dd is taken, whatever the culture of the
// machine; other text ends the whole program with code 2.
DateTime? Day(string name)
{
    if (Option(name) is not { } text) return null;
    if (DateTime.TryParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)) return day;
    Console.WriteLine($"{name} takes a day such as 2026-10-10, not \"{text}\"");
    Environment.Exit(2);
    return null;
}

// Ends the process on text that isn't a whole number, so callers need no error path. The return
// after Exit is never reached, but the compiler asks for it.
static int Parse(string name, string text)
{
    if (int.TryParse(text, out var number)) return number;
    Console.WriteLine($"{name} takes numbers, not \"{text}\"");
    Environment.Exit(2);
    return 0;
}
