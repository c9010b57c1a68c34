/*
 * Deals each level once with the same seed and prints what the search of LiveTopicBfs finds on
 * that board.
 */
namespace Marrowick.Soak;

/// <summary>Tells for fresh deals which topic can be opened first, and in how many moves.</summary>
static class NextTopic
{
    /// <summary>
    /// A search that hits one of these limits returns no card, so its message is printed instead.
    /// </summary>
    const int c_Depth = 40, c_States = 200_000, c_Milliseconds = 5_000;

    public static void Run(int first, int last, int cores, int seed)
    {
        var levels = LevelRecipe.Load(Assets.Path("content/levels/levels.json"), TopicCatalogue.Shipped, Console.WriteLine);
        Board.ForEach(first, Math.Min(last, levels.Count), cores, (board, number) =>
        {
            board.Start(levels[number - 1], number, retries: 0, seed);
            var next = LiveTopicBfs.FindEasiestTopic(c_Depth, c_States, c_Milliseconds);
            // Zero moves also result when nothing was found, so the next line checks the card
            // first.
            var way = next.AccessMoves == 0 ? "at once" : $"in {next.AccessMoves}: {string.Join(", ", next.Steps)}";
            Console.WriteLine($"level {number}: " + (next.Card == null ? next.Message : $"{next.TopicName} {way}"));
        });
    }
}
