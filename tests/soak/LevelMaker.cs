namespace Marrowick.Soak;

/// <summary>
/// Makes the levels of the game by the curve. Topics are picked one level after the other; then each level gets the layout,
/// of many random ones, that is won as often as the curve asks.
/// </summary>
sealed class LevelMaker(Curve curve)
{
    const int c_Layouts = 30;

    /// <summary>More than any level needs: how many moves it gives is decided afterwards.</summary>
    const int c_Unlimited = 300;

    /// <summary>A topic stays away for this many levels.</summary>
    const int c_Rest = 3;

    /// <summary>More topics than any layout uses.</summary>
    const int c_MostTopics = 13;

    /// <summary>Cards that a dock can hold without getting tight.</summary>
    const int c_Highest = 8;

    /// <summary>A level may be won this much more often than the curve asks, where nothing but fewer moves makes it harder.</summary>
    const double c_Near = .05;

    /// <summary>How far the moves may be from the curve to win as often as it asks, as a share of those that a win needs.</summary>
    const double c_Spare = .08;

    /// <summary>Share of the losses that a lost try must spare the player in the next.</summary>
    const double c_Kinder = .3;

    /// <summary>Deals played in all, and how far from the curve a layout may be to be looked at more closely.</summary>
    static readonly (int Deals, double Miss)[] s_Looks = [(30, .15), (200, .035)];

    static readonly TopicCatalogue s_Topics = TopicCatalogue.Shipped;
    static readonly TopicExclusionRules s_Rules = TopicExclusionRules.FromCsv(File.ReadAllText(Assets.Path("content/topics/exclusions.csv")));

    /// <summary>Makes these levels anew in the file, one after the other, and leaves the others as they are.</summary>
    public void Make(string file, int first, int last, int cores)
    {
        var topics = PickTopics();
        var levels = LevelRecipe.Read(file);
        Array.Resize(ref levels, curve.Levels);
        levels[0] = curve.First;
        Board.ForEach(Math.Max(2, first), Math.Min(last, curve.Levels), cores, (board, number) =>
        {
            var level = Make(board, number, topics[number]);
            lock (levels)
            {
                levels[number - 1] = level;
                LevelRecipe.Save(file, levels);
                Console.WriteLine($"level {number} made");
            }
        });
    }

    /// <summary>For each level more topics than it needs, in the order in which it takes them.</summary>
    List<string>[] PickTopics()
    {
        var random = new Random(curve.Seed);
        var picked = new List<string>[curve.Levels + 1];
        picked[0] = picked[1] = [];
        var ordered = 0;
        for (var number = 2; number <= curve.Levels; number++)
        {
            var known = s_Topics.ListTopic.Take(curve.StageOf(number).Topics).Select(topic => topic.TopicName).ToArray();
            random.Shuffle(known);
            var recent = picked[Math.Max(1, number - c_Rest)..number].SelectMany(list => list.Take(8)).ToHashSet();
            var list = picked[number] = [];
            if (curve.ModesOf(number).Contains(Mode.Order)) list.Add(s_Topics.ListTopicOder[ordered++ % s_Topics.ListTopicOder.Count].TopicName);
            foreach (var name in known.OrderBy(recent.Contains))
                if (list.Count < c_MostTopics && s_Rules.IsCompatible(name, list)) list.Add(name);
        }
        return picked;
    }

    /// <summary>
    /// Higher docks make a level harder: each layout starts from what the last one taught. Where none is as hard as the curve
    /// asks, as in a lesson, the nearest one gets fewer moves.
    /// </summary>
    LevelRecipe Make(Board board, int number, List<string> topics)
    {
        var beat = curve.BeatOf(number);
        var random = new Random(curve.Seed * 1000 + number);
        LevelRecipe? best = null;
        var bestMiss = double.MaxValue;
        var height = 3;
        for (var i = 0; i < c_Layouts; i++)
        {
            if (Layout(number, topics, height, random) is not { } layout) continue;
            var level = layout.ToLevel(number, s_Topics);
            var tries = new Tries();
            foreach (var look in s_Looks)
            {
                tries.Play(board, level, number, look.Deals - tries.Count, seed: tries.Count);
                layout = layout with { Type = beat.Type, Moves = (int)Math.Clamp(tries.MovesFor(beat.Wins), tries.Median * (beat.Spare - c_Spare), tries.Median * (beat.Spare + c_Spare)) };
                var won = tries.WonWith(layout.Moves);
                var miss = Math.Abs(won - beat.Wins);
                if (miss + 1d / tries.Count < bestMiss) (best, bestMiss) = (layout, miss + 1d / tries.Count);
                if (miss > look.Miss)
                {
                    height = Math.Clamp(height + Math.Sign(won - beat.Wins), 2, c_Highest - 3);
                    break;
                }
                if (look == s_Looks[^1] && GetsKinder(board, layout, level, number, won)) return layout;
            }
        }
        if (best == null) throw new InvalidOperationException($"the curve leaves no layout for level {number}");
        var last = new Tries();
        last.Play(board, best.ToLevel(number, s_Topics), number, s_Looks[^1].Deals, seed: 0);
        return best with { Moves = Math.Min(best.Moves, last.MovesFor(beat.Wins + c_Near)) };
    }

    /// <summary>The first lost try must help, and clearly so. Locks are dealt alike until the fourth.</summary>
    bool GetsKinder(Board board, LevelRecipe layout, LevelDataBase level, int number, double won)
    {
        if (layout.Form != null || number <= curve.EasyUntil) return true;
        var again = new Tries();
        again.Play(board, level, number, 60, seed: 0, retries: 1);
        return again.WonWith(layout.Moves) - won > c_Kinder * (1 - won);
    }

    /// <summary>A random layout in the limits of the curve; null if its numbers don't fit together.</summary>
    LevelRecipe? Layout(int number, List<string> topics, int height, Random random)
    {
        var stage = curve.StageOf(number);
        var modes = curve.ModesOf(number);
        var cards = Between(stage.Cards);
        var docks = Between(stage.Docks);
        var topicDocks = Between(stage.TopicDocks);
        var first = Math.Min(height, c_Highest + 1 - docks);
        string? form = null;
        if (curve.Modes.Any(mode => mode.Value.From == number && mode.Key is Mode.Order or Mode.Ice or Mode.Locks)) (docks, first) = (4, 3);
        if (curve.Modes[Mode.Ice].From == number) topicDocks = 4;
        if (modes.Contains(Mode.Locks))
        {
            first = docks == 4 ? 4 : 3;
            var forms = DataFormModeJsonUtility.Shipped().ListStepFormMode.FindAll(known => known.NameFormMode.StartsWith("Wide") == (docks == 5));
            form = forms[curve.Modes[Mode.Locks].From == number ? 0 : random.Next(forms.Count)].NameFormMode;
        }
        var count = (int)Math.Round(cards / (4.5 + 2 * random.NextDouble()));
        if (count <= topicDocks || count > topics.Count) return null;
        var sizes = Sizes(topics[..count], cards, random);
        var most = .75 * (sizes.Values.Sum() + count);
        while (form == null && first > 2 && Enumerable.Range(first, docks).Sum() > most) first--;
        if (Enumerable.Range(first, docks).Sum() > most) return null;
        return new LevelRecipe
        {
            Moves = c_Unlimited,
            Topics = sizes,
            Docks = [.. Enumerable.Range(first, docks)],
            TopicDocks = topicDocks,
            TitlesInPile = number > curve.EasyUntil && modes.Count == 0 && random.Next(2) == 0 ? random.Next(2, count / 2 + 1) : 0,
            Ice = modes.Contains(Mode.Ice) ? [.. Enumerable.Range(0, number > 50 && topicDocks > 3 ? random.Next(1, 3) : 1).Select(_ => random.Next(5, 13))] : null,
            Stacks = modes.Contains(Mode.Stack) && form == null ? [random.Next(docks)] : null,
            Ladybug = modes.Contains(Mode.Ladybug),
            Form = form,
        };

        int Between(int[] range) => random.Next(range[0], range[1] + 1);
    }

    /// <summary>Shares the cards out among the topics, as evenly as chance and their pictures allow.</summary>
    static Dictionary<string, int> Sizes(List<string> topics, int cards, Random random)
    {
        var sizes = topics.ToDictionary(topic => topic, topic => s_Topics.FindOrdered(topic) is { } ordered ? OrderedSize(ordered) : 3);
        for (var left = cards - topics.Count - sizes.Values.Sum(); left > 0; left--)
        {
            var open = topics.FindAll(topic => s_Topics.FindOrdered(topic) == null && sizes[topic] < Math.Min(8, s_Topics.Find(topic)!.ListImageTopic.Count));
            if (open.Count == 0) break;
            sizes[open[random.Next(open.Count)]]++;
        }
        return sizes;
    }

    /// <summary>From the smallest to the largest, or the beginning of a long row.</summary>
    static int OrderedSize(TopicOder topic) => topic.ListImageTopic.Count > 6 ? 5 : topic.ListImageTopic.Count;
}
