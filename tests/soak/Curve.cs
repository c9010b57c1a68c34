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

    public required int EasyUntil { get; init; }
    public required Beat Easy { get; init; }

    /// <summary>Comes again every ten levels: tension rises, breaks and rises further.</summary>
    public required Beat[] Round { get; init; }

    public required Stage[] Growth { get; init; }
    public required Dictionary<Mode, Schedule> Modes { get; init; }

    public static Curve Load(string path) => JsonSerializer.Deserialize<Curve>(File.ReadAllText(path), s_Json)!;

    public Beat BeatOf(int level) => level <= EasyUntil ? Easy : Round[(level - 1) % Round.Length];

    public Stage StageOf(int level) => Growth.Last(stage => stage.From <= level);

    /// <summary>A level that brings something new brings nothing else.</summary>
    public HashSet<Mode> ModesOf(int level)
    {
        foreach (var (mode, schedule) in Modes)
            if (schedule.From == level) return [mode];
        return [.. Modes.Where(mode => mode.Value.Includes(level)).Select(mode => mode.Key)];
    }

    /// <summary>How hard a level is: first tries that the player of this program wins, and the moves it leaves beyond those it needs.</summary>
    public sealed record Beat(TypeLevel Type, double Wins, double Spare);

    /// <summary>How large levels are from this one on, as ranges, and how many topics of the catalogue they may show.</summary>
    public sealed record Stage(int From, int[] Cards, int[] Docks, int[] TopicDocks, int Topics);

    /// <summary>When something new comes, when again, and then every few levels.</summary>
    public sealed record Schedule(int From, int[] Again, int Every)
    {
        public bool Includes(int level) => level == From || Again.Contains(level) || level > Again[^1] && (level - From) % Every == 0;
    }
}
