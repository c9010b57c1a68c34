/*
 * Collects one page of figures per level from three directions: steps announced by home, events
 * that the game logs, and a regular look at screens and balances in Watch. All of them write to
 * the page that Now returns, and Print turns the pages into a table. Events also pass through here
 * to the books, which get them from nowhere else.
 */
namespace Marrowick.Soak;

/// <summary>Notes for each level what came up and what it brought, in the order in which the levels were played.</summary>
sealed class Diary(Books books) : IAnalytics
{
    readonly List<Page> m_Pages = [];
    readonly HashSet<string> m_Seen = [];
    readonly Dictionary<string, int> m_Sources = [];
    int? m_Boosters;
    int m_InARow;
    double m_CameHome;

    /// <summary>Days since the first start.</summary>
    public int Day { get; set; }

    /// <summary>
    /// Reading this can add a page: it does so whenever the level differs from that of the last
    /// page. The day is set only then, so a level begun on day 3 and won on day 4 stays under day
    /// 3.
    /// </summary>
    Page Now
    {
        get
        {
            var level = LevelManager.Ins.Number;
            if (m_Pages.Count == 0 || m_Pages[^1].Level != level) m_Pages.Add(new Page { Level = level, Day = Day });
            return m_Pages[^1];
        }
    }

    /// <summary>Listens to what home shows. Must be called at each start of the game.</summary>
    public void Begin() => EventManager.AddListener<OnHomeStep>(home => NoteStep(home.Step));

    /// <summary>
    /// A null step ends the stay at home: it closes the time and the row of screens.
    /// </summary>
    void NoteStep(HomeStep? step)
    {
        var time = World.Current.Clock.RealTime;
        if (step == null)
        {
            // Zero means that no stay is running. Of several stays on one level the longest
            // counts: from 100 to 107.5 s gives 7.5, and a later one of 4 s changes nothing.
            if (m_CameHome > 0) Now.AtHome = Math.Max(Now.AtHome, time - m_CameHome);
            (m_InARow, m_CameHome) = (0, 0);
            return;
        }
        // Comes before the return below, so that a step without a screen also starts the time,
        // though it doesn't count in the row.
        if (m_CameHome == 0) m_CameHome = time;
        if (step.PlaysHere || step.Name == "newer version") return; // no screen comes
        Now.Steps.Add(step.Name);
        Now.MostInARow = Math.Max(Now.MostInARow, ++m_InARow);
    }

    /// <summary>Notes screens that the player has never seen, and what the player has now.</summary>
    public void Watch()
    {
        // Active is tested first, or a screen that exists but is hidden would be marked as seen
        // before the player sees it.
        foreach (var screen in UIManager.Ins.Children.SelectMany(parent => parent.Children).OfType<UICanvas>())
            if (screen.Active && m_Seen.Add(screen.GetType().Name)) Now.New.Add(screen.GetType().Name);
        Now.Coins = CurrencyManager.Ins.Coin;
        // Keeps the lowest number seen on this level, while coins and cards show the latest.
        Now.Hearts = Math.Min(Now.Hearts, CurrencyManager.Ins.Heart);
        Now.Cards = CollectionManager.Ins.CollectedCount;
        var boosters = BoosterManager.Ins.Boosters.Sum(static booster => booster.Amount);
        // Counts gains only: from 5 to 8 adds 3, from 8 to 7 adds nothing. The first look has no
        // earlier sum, which makes the difference null and the gain 0.
        Now.Boosters += Math.Max(0, boosters - m_Boosters ?? 0);
        m_Boosters = boosters;
    }

    public void SetUserProperty(string name, string value) { }

    public void Log(string name, IReadOnlyList<(string Name, object Value)> parameters)
    {
        books.Log(name, parameters);
        // A missing parameter gives null, as the default of the tuple has no value.
        object? Of(string parameter) => parameters.FirstOrDefault(known => known.Name == parameter).Value;
        switch (name)
        {
            case "level_fail":
                Now.Losses++;
                break;
            case "resource_earn" when Of("resource_name") is "coin":
                var coins = Convert.ToInt32(Of("value"));
                Now.Earned += coins;
                m_Sources[$"{Of("placement")}"] = m_Sources.GetValueOrDefault($"{Of("placement")}") + coins;
                break;
            case "resource_spend" when Of("resource_name") is "coin":
                Now.Spent += Convert.ToInt32(Of("value"));
                break;
            case "booster_spend":
                Now.Used++;
                break;
            case "ads_reward_complete":
                Now.Ads++;
                break;
            case "iapPurchased_confirmed":
                Now.Steps.Add($"BUYS {Of("pack_name")}");
                break;
        }
    }

    /// <summary>Prints a line for each level, and in the end where all coins came from.</summary>
    public void Print(TextWriter to)
    {
        to.WriteLine("day level lost earned spent   coins hearts boosters used ads cards home  what came up");
        foreach (var page in m_Pages)
            to.WriteLine($"{page.Day,3} {page.Level,5} {page.Losses,4} {page.Earned,6} {page.Spent,5} {page.Coins,7} {page.Hearts,6} {page.Boosters,8} "
                + $"{page.Used,4} {page.Ads,3} {page.Cards,5} {page.AtHome,4:0}  {(page.MostInARow > 2 ? $"({page.MostInARow} in a row) " : "")}"
                + $"{string.Join(", ", page.Steps)}{(page.New.Count > 0 ? $" | new: {string.Join(", ", page.New)}" : "")}");
        var sources = m_Sources.OrderByDescending(source => source.Value).Select(source => $"{source.Key} {source.Value}");
        to.WriteLine("coins from " + string.Join(", ", sources));
    }

    sealed class Page
    {
        public int Level, Day, Losses, Earned, Spent, Coins, Boosters, Used, Ads, Cards, MostInARow;
        public int Hearts = int.MaxValue;
        public double AtHome;
        public List<string> Steps = [], New = [];
    }
}
