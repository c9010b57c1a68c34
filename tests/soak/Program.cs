using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Marrowick;
using Marrowick.Soak;

const string usage = """
    Plays levels like a person that never tires, and says how often they are won.

      --levels 1-150   only these
      --deals 20       each so many times
      --more 5         with so many moves more
      --cores 3        how many play at a time

    Or one of these:

      --whole          plays the whole game like a person, from the first start on; --moves 100000 ends it
        --days 30      a sitting on each day, and a diary: what came up at which level, and what it brought
        --from 2026-10-10   the first day, such as two weeks before Halloween
        --seed 12      begins with the life in which there was trouble; --cores 1 plays no other beside it
        --pictures DIR shows how it ended; with --days, DIR/SEED is a data folder in which that life goes on
      --pace           seconds from the last card of a level to the first move of the next one, and how often a screen comes first
      --hasty 15       plays with a quick mouse at so many pictures a second: no drag may be lost
      --promises       lets people drop by for weeks, and says where the game breaks its word: what stops, is lost, comes for ever or isn't so
        --lives 30     so many of them, each for --days 30; --seed 12 --lives 1 is the one in which that happened
      --make           makes the levels anew, by tests/soak/curve.json
      --topics         names topics and pictures that players would mix up in a level; --mend gives such topics another one
      --pick 8         names so many topics that go together, others with another --seed
      --next           deals each level and names the topic that can be opened first, and how
      --roster         draws simulated players for content/events/weekly-board.json
    """;
if (args is ["--help"])
{
    Console.WriteLine(usage);
    return 0;
}
if (args.FirstOrDefault(arg => arg.StartsWith("--") && !Regex.Matches(usage, @"--\w+").Any(known => known.Value == arg)) is { } unknown)
{
    Console.WriteLine($"\"{unknown}\" isn't understood here. --help names all options.");
    return 2;
}
var cores = Number("--cores", Environment.ProcessorCount);
var clock = Stopwatch.StartNew();
Console.SetError(new GameLog(Console.Error));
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
    int[] levels = Option("--levels") == null ? [6, 16, 27, 34, 60, 120] : [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
    Pace.Run(levels, cores, Option("--pictures"));
    if (Option("--levels") == null) Pace.CountScreens();
    return 0;
}
if (args.Contains("--promises"))
{
    Console.SetError(TextWriter.Null); // without a network services complain a lot
    return new PromiseRun(cores, Number("--lives", 30), Number("--days", 30), Option("--levels") == null ? null : range[0], Day("--from")).Run(seed) ? 0 : 1;
}
if (args.Contains("--whole"))
{
    var plan = new LifePlan(range[0], range[^1]) { Days = Number("--days", 0), Folder = Option("--pictures"), From = Day("--from") };
    return new WholeRun(plan, cores, Number("--moves", 100_000)).Run(seed) ? 0 : 1;
}
return new Report(cores, Number("--deals", 20), Number("--more", 0)).Run(range[0], range[^1]) ? 0 : 1;

string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var place && place + 1 < args.Length ? args[place + 1] : null;

int Number(string name, int other) => Option(name) is { } text ? Parse(name, text) : other;

DateTime? Day(string name)
{
    if (Option(name) is not { } text) return null;
    if (DateTime.TryParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)) return day;
    Console.WriteLine($"{name} takes a day such as 2026-10-10, not \"{text}\"");
    Environment.Exit(2);
    return null;
}

static int Parse(string name, string text)
{
    if (int.TryParse(text, out var number)) return number;
    Console.WriteLine($"{name} takes numbers, not \"{text}\"");
    Environment.Exit(2);
    return 0;
}
