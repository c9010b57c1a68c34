using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marrowick.Soak;

/// <summary>What the levels should be like from the first to the last: the recipe that <see cref="LevelMaker"/> follows.</summary>
sealed record Curve
{
    static readonly JsonSerializerOptions s_Json = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter() },
    };

    public required int Seed { get; init; }
    public required int Levels { get; init; }

    /// <summary>The level that the tutorial plays.</summary>
    public required LevelRecipe First { get; init; }

    /// <summary>Number of moves that are added to those with which a level is won as often as wanted.</summary>
    public required int Grace { get; init; }

    public required int EasyUntil { get; init; }
    public required Beat Easy { get; init; }

    /// <summary>Difficulty of the levels of a round, which comes again every ten levels: tension rises, breaks and rises further.</summary>
    public required Beat[] Round { get; init; }

    public required Stage[] Growth { get; init; }

    /// <summary>Shapes of levels by name. Each level takes the next one, so that neighbours feel different.</summary>
    public required Dictionary<string, Shape> Shapes { get; init; }

    public required Dictionary<Mode, Schedule> Modes { get; init; }

    /// <summary>Levels in which only a few topics come up at a time, with their number of groups.</summary>
    public required Dictionary<int, int> Groups { get; init; }

    public static Curve Load(string path) => JsonSerializer.Deserialize<Curve>(File.ReadAllText(path), s_Json)!;

    public Beat BeatOf(int level) => level <= EasyUntil ? Easy : Round[(level - 1) % Round.Length];

    /// <summary>Returns the shape to try. If it brings nothing good, the next turn tries one that no neighbour can have.</summary>
    public Shape ShapeOf(int level, int turn) => StageOf(level).Shape ?? Shapes.Values.ElementAt((level + 3 * (turn % 2)) % Shapes.Count);

    public Stage StageOf(int level) => Growth.Last(stage => stage.From <= level);

    /// <summary>Returns what makes a level special. Anything new comes alone, as do keys and locks. Of all else two may meet.</summary>
    public List<Mode> ModesOf(int level)
    {
        var modes = Modes.Keys.Where(mode => Modes[mode].Includes(level)).ToList();
        var alone = modes.FindAll(mode => mode == Mode.Locks || Modes[mode].From == level);
        return alone.Count > 0 ? alone : [.. modes.TakeLast(2)];
    }

    /// <summary>Limits from a level on: range of cards, number of topics to choose from, and a shape for levels that are small.</summary>
    public sealed record Stage(int From, int[] Cards, int Topics, Shape? Shape);

    /// <summary>Ranges of a level: topics, cards of each, docks, cards in the lowest dock (each next has one more), topic docks.</summary>
    public sealed record Shape(int[] Topics, int[] Size, int[] Docks, int[] Lowest, int[] TopicDocks);

    /// <summary>Levels in which something comes: the first one, the next ones, then one every few levels, and some more.</summary>
    public sealed record Schedule(int From, int[] Again, int Every, int[]? Also = null)
    {
        public bool Includes(int level) =>
            level == From || Again.Contains(level) || level > Again[^1] && (level - From) % Every == 0 || Also?.Contains(level) == true;
    }
}
