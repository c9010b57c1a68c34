namespace Marrowick.Soak;

/// <summary>Looks for levels whose topics or pictures players would mix up.</summary>
sealed class TopicCheck(string file, int seed)
{
    /// <summary>Number of levels before and after that shouldn't show a new topic as well.</summary>
    const int c_Near = 3;

    /// <summary>Prints what players would mix up, and mends topics if wanted. Returns false if something is left.</summary>
    public bool Run(int first, int last, bool mends)
    {
        var levels = LevelRecipe.Read(file);
        var left = 0;
        for (var i = Math.Max(1, first) - 1; i < Math.Min(last, levels.Length); i++)
        {
            if (levels[i] is not { } recipe) continue;
            var level = recipe.ToLevel(i + 1, TopicCatalogue.Shipped);
            var lists = TopicLevelConfigSO.Shipped;
            var pictures = lists.GetSpriteExclusionConflicts(level.ListData.Select(card => card.NameSprite));
            var conflicts = lists.GetTopicExclusionConflicts(level.ListNameTopic);
            foreach (var conflict in conflicts.Concat(pictures)) Console.WriteLine($"level {i + 1}: {conflict}");
            left += pictures.Count;
            if (conflicts.Count == 0) continue;
            var repair = Repair(levels, i, recipe);
            Console.WriteLine($"level {i + 1}: {repair.Message}");
            if (!mends || !repair.Success || recipe.Layout != null) left += conflicts.Count;
            else
            {
                var topics = recipe.Topics.ToDictionary(topic => repair.Replacements.GetValueOrDefault(topic.Key, topic.Key), topic => topic.Value);
                levels[i] = recipe with { Topics = topics };
            }
        }
        if (mends) LevelRecipe.Save(file, levels);
        Console.WriteLine(left == 0 ? "all topics and pictures go together" : $"{left} lists have more than one in a level");
        return left == 0;
    }

    /// <summary>Finds other topics for a level. Ordered topics stay, because the level was made for them.</summary>
    TopicRepairResult Repair(LevelRecipe?[] levels, int index, LevelRecipe recipe)
    {
        var selector = TopicSelector.Of(TopicCatalogue.Shipped, seed);
        foreach (var near in levels[Math.Max(0, index - c_Near)..Math.Min(levels.Length, index + c_Near + 1)])
            selector.RecentTopics.UnionWith(near?.Topics.Keys.ToArray() ?? []);
        return selector.RepairLevel(recipe.Topics.Keys, recipe.Topics, [.. TopicCatalogue.Shipped.ListTopicOder.Select(topic => topic.TopicName)]);
    }
}
