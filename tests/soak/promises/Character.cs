namespace Marrowick.Soak;

/// <summary>Draws what kind of player somebody is, and returns what they do: how often they come, and what they use there.</summary>
static class Character
{
    /// <summary>Names of all buttons and tabs at home that can be visited.</summary>
    static readonly string[] s_Places =
    [
        .. typeof(FeatureButton).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(FeatureButton)))
            .Select(static type => type.Name).Order(StringComparer.Ordinal),
        .. Enum.GetNames<TabPage>().Where(static tab => tab != nameof(TabPage.Home)),
    ];

    public static List<Deed> Deeds(int seed, int days)
    {
        var random = new Random(seed);
        var deeds = new List<Deed>();
        var (wins, visits, losses) = (random.Next(2, 7), random.Next(0, 4), random.NextDouble() * .3);
        string[] places = ["Shop", .. s_Places.Where(_ => random.Next(2) == 0)];
        var (staysAway, leavesOpen) = (random.Next(3) == 0 ? 7 : 1, random.Next(4) == 0 ? 1 : random.NextDouble() * .5);
        var (kills, pauses, turns, buys, moves) = (Seldom(), Seldom(), Seldom(), Seldom(), 2 * Seldom());
        var ahead = 0;
        for (var day = 0; day < days;)
        {
            for (var i = 0; i < visits; i++) deeds.Add(new Deed(DeedKind.Visit, 0, Place()));
            for (var i = 0; i < wins; i++)
            {
                var hours = random.NextDouble() < pauses ? random.Next(1, 20) : 0;
                deeds.Add(new Deed(random.NextDouble() < losses ? DeedKind.Lose : DeedKind.Win, hours) { KilledAfter = random.NextDouble() < kills ? random.Next(20, 200) : 0 });
            }
            if (random.NextDouble() < turns) deeds.Add(new Deed(DeedKind.TurnClock, Turn()));
            if (random.NextDouble() < buys) deeds.Add(new Deed(DeedKind.Buy, random.Next(2), Place()));
            if (random.NextDouble() < moves) deeds.AddRange(Elsewhere());
            var away = random.Next(1, staysAway + 1);
            day += away;
            deeds.Add(new Deed(random.NextDouble() < leavesOpen ? DeedKind.LeaveOpen : DeedKind.Sleep, 24 * away + random.Next(-6, 7)));
        }
        return deeds.ConvertAll(deed => deed with { Chance = random.Next() });

        double Seldom() => random.Next(4) == 0 ? .2 : 0;
        string Place() => places[random.Next(places.Length)];

        // Returns the days by which the clock is turned: wrong for a while, then right again
        int Turn()
        {
            var by = ahead == 0 ? random.Next(-3, 20) : -ahead;
            ahead += by;
            return by;
        }

        // Returns deeds on both devices, by turns and mostly with a network
        IEnumerable<Deed> Elsewhere()
        {
            for (var goes = random.Next(1, 5); goes > 0; goes--)
            {
                yield return new Deed(DeedKind.OtherDevice, random.Next(3) == 0 ? 1 : 0);
                foreach (var place in places.Where(_ => random.Next(3) == 0)) yield return new Deed(DeedKind.Visit, 0, place);
                if (random.Next(2) == 0) yield return new Deed(DeedKind.Win); // now the other device is behind
            }
        }
    }
}
