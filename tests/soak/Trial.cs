using Marrowick;
using Marrowick.Engine;

namespace Marrowick.Soak;

/// <summary>A level played many times over.</summary>
static class Trial
{
    /// <summary>Moves that each won try took; those lost are missing. The same seed gives the same deals.</summary>
    public static List<int> Play(LevelDataBase level, int deals, int seed, int retries = 0, int moves = 400)
    {
        var form = DataFormModeJsonUtility.Shipped().Find(level.NameModKeyLock);
        var won = new List<int>();
        World.Headless(seed);
        for (var i = 0; i < deals; i++)
        {
            var deal = new Deal(level, form) { Retries = retries };
            if (!level.DontSF) deal.Run();
            var table = new Table(level, deal, form, new Random(seed + i));
            new Player(table).Play(moves);
            if (table.TopicsLeft == 0) won.Add(table.Steps);
        }
        won.Sort();
        return won;
    }
}
