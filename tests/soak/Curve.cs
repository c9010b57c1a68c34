using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marrowick.Soak;

/// <summary>What the levels shall be like from the first to the last: the recipe that <see cref="LevelMaker"/> follows.</summary>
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

    /// <summary>Moves that levels give beyond those by which they are won as often as wanted.</summary>
    public required int Grace { get; init; }

    public required int EasyUntil { get; init; }
    public required Beat Easy { get; init; }

    /// <summary>Comes again every ten levels: tension rises, breaks and rises further.</summary>
    public required Beat[] Round { get; init; }

    public required Stage[] Growth { get; init; }

    /// <summary>How a level is built: each takes the next one, so that neighbours feel different.</summary>
    public required Dictionary<string, Shape> Shapes { get; init; }

    public required Dictionary<Mode, Schedule> Modes { get; init; }

    /// <summary>Levels in which a few topics come up at a time, and in how many groups.</summary>
    public required Dictionary<int, int> Groups { get; init; }

    public static Curve Load(string path) => JsonSerializer.Deserialize<Curve>(File.ReadAllText(path), s_Json)!;

    public Beat BeatOf(int level) => level <= EasyUntil ? Easy : Round[(level - 1) % Round.Length];

    /// <summary>Where a shape brings nothing good, another one gets its turn that no neighbour can have; then the first again.</summary>
    public Shape ShapeOf(int level, int turn) => StageOf(level).Shape ?? Shapes.Values.ElementAt((level + 3 * (turn % 2)) % Shapes.Count);

    public Stage StageOf(int level) => Growth.Last(stage => stage.From <= level);

    /// <summary>What is new is enough by itself, as are keys and locks; of all else two may come together.</summary>
    public List<Mode> ModesOf(int level)
    {
        var modes = Modes.Keys.Where(mode => Modes[mode].Includes(level)).ToList();
        var alone = modes.FindAll(mode => mode == Mode.Locks || Modes[mode].From == level);
        return alone.Count > 0 ? alone : [.. modes.TakeLast(2)];
    }

    /// <summary>From this level on: a range of cards, topics of the catalogue that may come, and the shape of levels too small for the others.</summary>
    public sealed record Stage(int From, int[] Cards, int Topics, Shape? Shape);

    /// <summary>Ranges: topics, cards of each beside its title, docks, cards in the lowest one (each further has one more), topic docks.</summary>
    public sealed record Shape(int[] Topics, int[] Size, int[] Docks, int[] Lowest, int[] TopicDocks);

    /// <summary>When something new comes, when again, and then every few levels. Some more levels can have it, too.</summary>
    public sealed record Schedule(int From, int[] Again, int Every, int[]? Also = null)
    {
        public bool Includes(int level) =>
            level == From || Again.Contains(level) || level > Again[^1] && (level - From) % Every == 0 || Also?.Contains(level) == true;
    }
}
