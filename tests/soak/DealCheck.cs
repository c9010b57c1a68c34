namespace Marrowick.Soak;

/// <summary>Deals a level again and again: each deal must hold exactly its cards and fill its docks.</summary>
static class DealCheck
{
    const int c_Deals = 1000;

    /// <summary>Number of lost tries after which deals don't get any easier.</summary>
    const int c_MostRetries = 6;

    public static void Run(LevelDataBase level)
    {
        if (level.DontSF || level.ListDataBase.Count > 0) return; // the deal may give other heights to the docks of a designer
        var form = DataGameManager.Ins.DataLockKey.Find(level.NameModKeyLock);
        var cards = level.ListData.ToHashSet();
        var heights = level.ListDock.Select(dock => dock.ListDataInDock.Count).ToArray();
        for (var retries = 0; retries <= c_MostRetries; retries++)
            for (var i = 0; i < c_Deals; i++)
            {
                var deal = new Deal(level, form) { Retries = retries };
                deal.Run();
                var dealt = deal.Docks.SelectMany(dock => dock).Concat(deal.Pack).ToList();
                if (dealt.Count != cards.Count || !cards.SetEquals(dealt) || !deal.Docks.Select(dock => dock.Count).SequenceEqual(heights))
                    throw new InvalidOperationException($"a deal after {retries} lost tries doesn't hold the cards of the level");
            }
    }
}
