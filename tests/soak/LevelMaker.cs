namespace Marrowick.Soak;

/// <summary>
/// Makes the levels of the game by the curve. Topics are picked one level after the other; then each level gets, of many random
/// layouts, one in which hardly anybody gets stuck, and just so many moves that a typical player wins as often as the curve asks.
/// </summary>
sealed class LevelMaker(Curve curve)
{
    const int c_Layouts = 144;

    /// <summary>Number of layouts that are tried in one shape before the next shape gets its turn.</summary>
    const int c_OfAShape = 12;

    /// <summary>A topic stays away for this many levels, as far as there are others.</summary>
    const int c_Rest = 3;

    /// <summary>Number of topics that are picked for a level. No layout uses more.</summary>
    const int c_MostTopics = 13;

    /// <summary>Least number of cards in a topic, without its title card.</summary>
    const int c_FewestCards = 3;

    /// <summary>Number of cards that a dock can hold without getting tight.</summary>
    const int c_Highest = 8;

    /// <summary>Faults up to which a layout is taken at once, and faults that are added if only a few deals were played.</summary>
    const double c_Good = .05, c_Doubt = .1;

    /// <summary>Faults up to which a layout with groups of topics is taken: lost tries don't make the next ones easier there.</summary>
    const double c_GoodInGroups = .25;

    /// <summary>By how much more often a second try should be won, as lost tries make the next ones easier.</summary>
    const double c_Kinder = .04;
    const int c_SecondTries = 150;

    /// <summary>Steps in which a layout is judged: number of deals played by then, and most faults with which it is played on.</summary>
    static readonly (int Deals, double Faults)[] s_Looks = [(40, .6), (120, .2), (400, .15), (1200, .1)];

    static readonly TopicCatalogue s_Topics = TopicCatalogue.Shipped;

    /// <summary>Makes these levels anew in the file, one after the other, and leaves the others as they are.</summary>
    public void Make(string file, int first, int last, int cores)
    {
        var levels = LevelRecipe.Read(file);
        Array.Resize(ref levels, curve.Levels);
        levels[0] = curve.First;
        (first, last) = (Math.Max(2, first), Math.Min(last, curve.Levels));
        var topics = PickTopics(levels, first, last);
        Board.ForEach(first, last, cores, (board, number) =>
        {
            var level = Make(board, number, topics[number]);
            lock (levels)
            {
                levels[number - 1] = level;
                LevelRecipe.Save(file, levels);
            }
        });
    }

    /// <summary>Picks topics for these levels, more than needed, in the order in which they are taken. Other levels keep theirs.</summary>
    List<string>[] PickTopics(LevelRecipe?[] levels, int first, int last)
    {
        List<string>[] picked = [[], .. levels.Select((level, i) => i + 1 < first || i + 1 > last ? level?.Topics.Keys.ToList() ?? [] : [])];
        var ordered = Enumerable.Range(2, first - 2).Count(HasOrder);
        for (var number = first; number <= last; number++)
        {
            var selector = TopicSelector.Of(s_Topics, curve.Seed * 1000 + number, curve.StageOf(number).Topics);
            var near = picked[Math.Max(1, number - c_Rest)..Math.Min(picked.Length, number + c_Rest + 1)].SelectMany(list => list.Take(8)).ToHashSet();
            var list = picked[number];
            if (HasOrder(number)) list.Add(s_Topics.ListTopicOder[ordered++ % s_Topics.ListTopicOder.Count].TopicName);
            while (list.Count < c_MostTopics
                && (selector.PickRandomTopic(list, c_FewestCards, near) ?? selector.PickRandomTopic(list, c_FewestCards)) is { } topic)
                list.Add(topic);
        }
        return picked;

        bool HasOrder(int number) => curve.ModesOf(number).Contains(Mode.Order);
    }

    /// <summary>Returns the first good layout, or the best one if none is good.</summary>
    LevelRecipe Make(Board board, int number, List<string> topics)
    {
        var random = new Random(curve.Seed * 1000 + number);
        LevelRecipe? best = null;
        var fewest = double.MaxValue;
        var good = curve.Groups.ContainsKey(number) ? c_GoodInGroups : c_Good;
        for (var i = 0; i < c_Layouts && fewest > good; i++)
        {
            if (Layout(number, topics, curve.ShapeOf(number, i / c_OfAShape), random) is not { } layout) continue;
            var (moves, faults) = Judge(board, number, layout);
            if (faults < fewest) (best, fewest) = (layout with { Type = curve.BeatOf(number).Type, Moves = moves }, faults);
        }
        if (best == null) throw new InvalidOperationException($"the curve leaves no layout for level {number}");
        Console.WriteLine($"level {number} made, {fewest:0.00} off the curve");
        return number > curve.EasyUntil ? best with { Moves = best.Moves + curve.Grace } : best;
    }

    /// <summary>Returns the moves that fit the curve, and how far the level is off it. Better layouts are played for longer.</summary>
    (int Moves, double Faults) Judge(Board board, int number, LevelRecipe layout)
    {
        var beat = curve.BeatOf(number);
        var level = layout.ToLevel(number, s_Topics);
        var tries = new Tries(firstDeal: 0);
        foreach (var (deals, most) in s_Looks)
        {
            tries.Play(board, level, number, Habits.Typical, deals - tries.Count);
            if (beat.Faults(tries) > most) return (beat.Moves(tries), beat.Faults(tries) + c_Doubt);
        }
        var moves = beat.Moves(tries);
        if (number <= curve.EasyUntil) return (moves, beat.Faults(tries));
        var again = new Tries(firstDeal: 0).Play(board, level, number, Habits.Typical, c_SecondTries, retries: 1);
        return (moves, beat.Faults(tries) + Math.Max(0, tries.Won(moves) + c_Kinder - again.Won(moves)));
    }

    /// <summary>Returns a random layout in the limits of the curve, or null if its numbers don't fit together.</summary>
    LevelRecipe? Layout(int number, List<string> topics, Curve.Shape shape, Random random)
    {
        var stage = curve.StageOf(number);
        var modes = curve.ModesOf(number);
        var groups = curve.Groups.GetValueOrDefault(number);
        var docks = Between(shape.Docks);
        var lowest = Between(shape.Lowest);
        var topicDocks = Between(shape.TopicDocks);
        var count = Between(shape.Topics);
        var cards = Math.Clamp(count * (1 + Between(shape.Size)) + random.Next(-2, 3), stage.Cards[0], stage.Cards[1]);
        string? form = null;
        var isIntroduction = curve.Modes.Any(mode => mode.Value.From == number && mode.Key is Mode.Order or Mode.Ice or Mode.Locks);
        if (isIntroduction) (docks, lowest, topicDocks) = (4, 3, 5);
        if (modes.Contains(Mode.Ice) || modes.Contains(Mode.Locks)) topicDocks = 5;
        if (modes.Contains(Mode.Locks))
        {
            docks = Math.Max(4, docks);
            lowest = docks == 4 ? 4 : 3;
            var forms = DataFormModeJsonUtility.Shipped().ListStepFormMode.FindAll(known => known.NameFormMode.StartsWith("Wide") == (docks == 5));
            form = forms[curve.Modes[Mode.Locks].From == number ? 0 : random.Next(forms.Count)].NameFormMode;
        }
        lowest = Math.Min(lowest, c_Highest + 1 - docks);
        if (count <= topicDocks || count > topics.Count || cards < 4 * count) return null;
        var sizes = Sizes(topics[..count], cards, random);
        if (Enumerable.Range(lowest, docks).Sum() > .75 * (sizes.Values.Sum() + count)) return null;
        return new LevelRecipe
        {
            Moves = Board.MostMoves,
            Topics = sizes,
            Docks = [.. Enumerable.Range(lowest, docks)],
            TopicDocks = topicDocks,
            TitlesInPile = groups == 0 && number > curve.EasyUntil && modes.Count == 0 && random.Next(2) == 0 ? random.Next(2, count / 2 + 1) : 0,
            Groups = groups,
            Ice = modes.Contains(Mode.Ice) ? [.. Enumerable.Range(0, number > 50 ? random.Next(1, 3) : 1).Select(_ => random.Next(5, 13))] : null,
            Stacks = modes.Contains(Mode.Stack) ? [random.Next(docks / 2, docks)] : null,
            Ladybug = modes.Contains(Mode.Ladybug),
            Form = form,
        };

        int Between(int[] range) => random.Next(range[0], range[1] + 1);
    }

    /// <summary>Shares the cards out among the topics, as evenly as chance and their pictures allow.</summary>
    static Dictionary<string, int> Sizes(List<string> topics, int cards, Random random)
    {
        var sizes = topics.ToDictionary(topic => topic, topic => s_Topics.FindOrdered(topic) is { } ordered ? OrderedSize(ordered) : c_FewestCards);
        for (var left = cards - topics.Count - sizes.Values.Sum(); left > 0; left--)
        {
            var open = topics.FindAll(topic =>
                s_Topics.FindOrdered(topic) == null && sizes[topic] < Math.Min(8, s_Topics.Find(topic)!.ListImageTopic.Count));
            if (open.Count == 0) break;
            sizes[open[random.Next(open.Count)]]++;
        }
        return sizes;
    }

    /// <summary>Returns the number of cards of an ordered topic: all of them, or the first five of a long row.</summary>
    static int OrderedSize(TopicOder topic) => topic.ListImageTopic.Count > 6 ? 5 : topic.ListImageTopic.Count;
}
