using System.Text.Json;
using System.Text.Json.Serialization;

namespace Marrowick;

/// <summary>
/// A level as content/levels tells it, one line each: topics with their cards, docks, moves. The deal shuffles the cards
/// anyway; only a level without a deal says where each one lies.
/// </summary>
public sealed record LevelRecipe
{
    static readonly JsonSerializerOptions s_Written = new(JsonSerializerDefaults.Web)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        Converters = { new JsonStringEnumConverter<TypeLevel>() },
    };

    static readonly Lazy<List<LevelDataBase>> s_Shipped =
        new(() => Load(Assets.Path("content/levels/levels.json"), TopicCatalogue.Shipped, Log.Error));

    /// <summary>The levels that the game comes with. All running games share them, so they must not be changed.</summary>
    public static IReadOnlyList<LevelDataBase> Shipped => s_Shipped.Value;

    public TypeLevel Type { get; init; }

    [JsonRequired] public int Moves { get; init; }

    /// <summary>Topics and how many cards each has beside its title card.</summary>
    public Dictionary<string, int> Topics { get; init; } = [];

    /// <summary>Number of cards in each dock. The usual deal only takes the first number: each further dock gets one card more.</summary>
    public int[] Docks { get; init; } = [];

    public int TopicDocks { get; init; }

    /// <summary>Title cards that the deal leaves in the pile; 0 leaves it to chance.</summary>
    public int TitlesInPile { get; init; }

    /// <summary>Number of groups in which the topics come up, a few at a time; 0 for the usual deal.</summary>
    public int Groups { get; init; }

    /// <summary>Layers of ice, an entry for each topic dock under ice.</summary>
    public int[]? Ice { get; init; }

    /// <summary>Docks, counted from 0, whose cards lie open but can only be taken one by one.</summary>
    public int[]? Stacks { get; init; }

    public bool Ladybug { get; init; }

    /// <summary>Name of the form that says where keys and locks lie.</summary>
    public string? Form { get; init; }

    /// <summary>In place of a deal: the cards of each dock, bottom first, then the pile. "Fruit" is a title card, "Fruit banana" a picture.</summary>
    public string[][]? Layout { get; init; }

    /// <summary>Reads a list of levels. A level with a mistake is reported, and the one before it is played in its place.</summary>
    public static List<LevelDataBase> Load(string path, TopicCatalogue topics, Action<string> complain)
    {
        if (topics.ListTopic.Count == 0) return [];
        var levels = new List<LevelDataBase?>();
        var forms = DataFormModeJsonUtility.Shipped();
        try
        {
            foreach (var row in Content.Parse<JsonElement[]>(path))
            {
                var number = levels.Count + 1;
                levels.Add(Load(row, number, topics, forms, mistake => complain($"{Content.NameOf(path)}, level {number}: {mistake}")));
            }
        }
        catch (Exception fault) when (Content.IsBadFile(fault))
        {
            complain($"{Content.NameOf(path)} can't be read: {Content.Told(fault)}");
        }
        var played = levels.Find(static level => level != null);
        return played == null ? [] : levels.ConvertAll(level => played = level ?? played);
    }

    static LevelDataBase? Load(JsonElement row, int number, TopicCatalogue topics, DataFormMode forms, Action<string> complain)
    {
        try
        {
            var recipe = Content.As<LevelRecipe>(row);
            if (recipe.Mistake(topics, forms) is { } mistake) throw new FormatException(mistake);
            if (recipe.GroupsMistake is { } groups) complain(groups);
            return recipe.ToLevel(number, topics);
        }
        catch (Exception fault) when (Content.IsBadFile(fault))
        {
            complain(Content.Told(fault, isPart: true));
            return null;
        }
    }

    public static LevelRecipe?[] Read(string path) => Content.Parse<LevelRecipe?[]>(path);

    public static void Save(string path, IEnumerable<LevelRecipe?> levels) =>
        File.WriteAllText(path, "[\n" + string.Join(",\n", levels.Select(level => "  " + JsonSerializer.Serialize(level, s_Written))) + "\n]\n");

    /// <summary>Returns what is wrong with the groups, or null. With a mistake, the level is dealt as usual.</summary>
    string? GroupsMistake => Groups == 0 || Groups >= 2 && Groups <= Topics.Count ? null : $"\"groups\" must be 2 to {Topics.Count}, or left out";

    string? Mistake(TopicCatalogue topics, DataFormMode forms)
    {
        if (Moves < 1) return "\"moves\" must be above 0";
        if (TopicDocks is < 1 or > LevelDataBase.MostDocks) return $"\"topicDocks\" must be 1 to {LevelDataBase.MostDocks}";
        if (Layout != null) return LayoutMistake(topics);
        if (Docks.Length is < 1 or > LevelDataBase.MostDocks) return $"\"docks\" must list 1 to {LevelDataBase.MostDocks} docks";
        foreach (var (name, count) in Topics)
        {
            if (topics.Find(name) is not { } topic) return $"\"topics\" names \"{name}\", which is no topic";
            if (count < 1 || count > topic.ListImageTopic.Count)
                return $"\"topics\" wants {count} cards of \"{name}\", which has {topic.ListImageTopic.Count}";
        }
        var cards = Topics.Values.Sum(count => count + 1);
        if (Docks.Sum() >= cards) return $"\"docks\" hold {Docks.Sum()} of {cards} cards and leave none for the pile";
        if (Form != null && forms.Find(Form) == null && forms.ListStepFormMode.Count > 0)
            return $"\"form\" names \"{Form}\", which is no form of keys and locks";
        if (Ice?.Length >= TopicDocks) return "\"ice\" leaves no topic dock free";
        if (Ice?.Any(layers => layers < 1) == true) return "\"ice\" must have 1 layer or more";
        return Stacks?.Any(dock => dock < 0 || dock >= Docks.Length) == true ? "\"stacks\" names a dock that isn't there" : null;
    }

    string? LayoutMistake(TopicCatalogue topics)
    {
        foreach (var text in Layout!.SelectMany(cards => cards))
        {
            var isTitle = !text.Contains(' ');
            var topic = topics.Find(text.Split(' ')[0]);
            if (topic == null || !isTitle && PictureIn(topic, text) < 0) return $"\"layout\" names \"{text}\", which is no card";
        }
        return null;
    }

    public LevelDataBase ToLevel(int number, TopicCatalogue topics)
    {
        var places = Layout == null ? Lay(number, topics) : Array.ConvertAll(Layout, cards => cards.Select(text => LaidCard(text, topics)).ToList());
        var level = new LevelDataBase
        {
            LevelName = $"Level{number}",
            DontSF = Layout != null,
            Type = Type,
            Haveladybug = Ladybug,
            NumberStep = Moves,
            ListData = [.. places.SelectMany(cards => cards)],
            ListDock = [.. places[..^1].Select((cards, i) => new ArrayCard { ListDataInDock = cards, StackCard = Stacks?.Contains(i) == true })],
            ListDockTopic = [.. Enumerable.Range(0, TopicDocks)
                .Select(i => i < Ice?.Length ? new ArrayCard { LockGlass = true, NumberLockGlass = Ice[i] } : new ArrayCard())],
            ListCardInPack = places[^1],
            numberDockNomarl = places.Length - 1,
            numberDockTopic = TopicDocks,
            NumberCardTopicInPack = TitlesInPile,
            NewRuleShuffle = Groups != 0 && GroupsMistake == null,
        };
        if (level.NewRuleShuffle) level.TopicDiv = Groups;
        if (Form != null) level.NameModKeyLock = Form;
        level.ListNameTopic = level.GetToppic();
        level.NumberTopic = level.ListNameTopic.Count;
        level.NumberCardInDock = level.ListData.Count;
        return level;
    }

    /// <summary>Returns the cards of each dock, then of the pile. Topics show other pictures in each level, ordered ones don't.</summary>
    List<DataImportLevel>[] Lay(int number, TopicCatalogue topics)
    {
        var cards = new List<DataImportLevel>();
        foreach (var (name, count) in Topics)
        {
            var topic = topics.Find(name)!;
            var isOrdered = topics.FindOrdered(name) != null;
            var first = isOrdered ? 0 : number * 5;
            cards.Add(new DataImportLevel { StateCard = StateCard.Icon, SelectedTopic = name, NumberCardTopic = count, TopicOder = isOrdered });
            for (var i = 0; i < count; i++)
                cards.Add(Picture(topic, (first + i) % topic.ListImageTopic.Count, isOrdered));
        }
        var places = new List<List<DataImportLevel>>();
        foreach (var count in Docks)
        {
            places.Add(cards[..count]);
            cards = cards[count..];
        }
        return [.. places, cards];
    }

    public static DataImportLevel Picture(Topic topic, int index, bool isOrdered) => new()
    {
        StateCard = StateCard.Nomarl,
        SelectedTopic = topic.TopicName,
        SelectedSprite = topic.ListImageTopic[index],
        NameSprite = topic.ListImageTopic[index].Name,
        TopicOder = isOrdered,
        IndexOder = isOrdered ? index + 1 : 0,
    };

    /// <summary>Returns the place of a card such as "Fruit banana" among the pictures of its topic, or -1 if it isn't there.</summary>
    static int PictureIn(Topic topic, string card) =>
        topic.ListImageTopic.FindIndex(picture => card.EndsWith(' ' + picture.Name, StringComparison.Ordinal));

    DataImportLevel LaidCard(string text, TopicCatalogue topics)
    {
        var topic = topics.Find(text.Split(' ')[0])!;
        var isOrdered = topics.FindOrdered(topic.TopicName) != null;
        if (text.Contains(' ')) return Picture(topic, PictureIn(topic, text), isOrdered);
        var count = Layout!.SelectMany(cards => cards).Count(other => other.StartsWith(text + ' ', StringComparison.Ordinal));
        return new DataImportLevel { StateCard = StateCard.Icon, SelectedTopic = text, NumberCardTopic = count, TopicOder = isOrdered };
    }
}
