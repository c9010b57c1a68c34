using Marrowick;
using Marrowick.Engine;

namespace Marrowick.Soak;

/// <summary>
/// Makes the levels of the game by the curve. Topics are picked one level after the other; then each level gets the layout,
/// of many random ones, that is won as often as the curve asks.
/// </summary>
sealed class LevelMaker(Curve curve)
{
    const int c_Layouts = 60;

    /// <summary>More than any level needs: how many moves it gives is decided afterwards.</summary>
    const int c_Unlimited = 300;

    /// <summary>A topic stays away for this many levels.</summary>
    const int c_Rest = 3;

    /// <summary>More topics than any layout uses.</summary>
    const int c_MostTopics = 13;

    /// <summary>Cards that a dock can hold without getting tight.</summary>
    const int c_Highest = 8;

    /// <summary>Deals played in all, and how far from the curve a layout may be to be looked at more closely.</summary>
    static readonly (int Deals, double Miss)[] s_Looks = [(40, .15), (140, .06), (400, .025)];

    static readonly TopicCatalogue s_Topics = TopicCatalogue.Shipped;
    static readonly TopicExclusionRules s_Rules = TopicExclusionRules.FromCsv(File.ReadAllText(Assets.Path("content/topics/exclusions.csv")));

    public List<LevelRecipe> Make(int cores)
    {
        var topics = PickTopics();
        var levels = new LevelRecipe[curve.Levels];
        levels[0] = curve.First;
        Parallel.For(2, curve.Levels + 1, new ParallelOptions { MaxDegreeOfParallelism = cores }, () => new Board(), (number, _, board) =>
        {
            levels[number - 1] = Make(board, number, topics[number]);
            Console.WriteLine($"level {number} made");
            return board;
        }, _ => { });
        return [.. levels];
    }

    /// <summary>For each level more topics than it needs, in the order in which it takes them.</summary>
    List<string>[] PickTopics()
    {
        var random = new Random(curve.Seed);
        var picked = new List<string>[curve.Levels + 1];
        picked[0] = picked[1] = [];
        for (var number = 2; number <= curve.Levels; number++)
        {
            var known = s_Topics.ListTopic.Take(curve.StageOf(number).Topics).Select(topic => topic.TopicName).ToArray();
            random.Shuffle(known);
            var recent = picked[Math.Max(1, number - c_Rest)..number].SelectMany(list => list.Take(8)).ToHashSet();
            var list = picked[number] = [];
            if (curve.ModesOf(number).Contains(Mode.Order)) list.Add(OrderedTopic(number, random));
            foreach (var name in known.OrderBy(recent.Contains))
                if (list.Count < c_MostTopics && s_Rules.IsCompatible(name, list)) list.Add(name);
        }
        return picked;
    }

    /// <summary>The lesson has the plainest one; the others join one by one.</summary>
    string OrderedTopic(int number, Random random)
    {
        var since = number - curve.Modes[Mode.Order].From;
        var known = since == 0 ? 1 : 3 + since / 5;
        return s_Topics.ListTopicOder[random.Next(Math.Min(known, s_Topics.ListTopicOder.Count))].TopicName;
    }

    /// <summary>Higher docks make a level harder: each layout starts from what the last one taught.</summary>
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
                layout = layout with { Type = beat.Type, Moves = (int)Math.Ceiling(tries.Median * beat.Spare) };
                var miss = tries.WonWith(layout.Moves) - beat.Wins;
                if (Math.Abs(miss) + 1d / tries.Count < bestMiss) (best, bestMiss) = (layout, Math.Abs(miss) + 1d / tries.Count);
                if (Math.Abs(miss) > look.Miss)
                {
                    height = Math.Clamp(height + Math.Sign(miss), 2, c_Highest - 3);
                    break;
                }
                if (look == s_Looks[^1]) return layout;
            }
        }
        return best ?? throw new InvalidOperationException($"the curve leaves no layout for level {number}");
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
        if (curve.Modes.Any(mode => mode.Value.From == number && mode.Key is Mode.Order or Mode.Ice or Mode.Locks)) (docks, first, topicDocks) = (4, 3, 4);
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
