using System.Globalization;
using System.Text.Json.Nodes;

namespace Marrowick;

/// <summary>Makes up players for the monthly leaderboards. They differ from month to month, but not between devices.</summary>
static class MonthCrowd
{
    const int c_World = 100, c_Locals = 40;

    /// <summary>Wins of the first and the last player of the world at the end of a month.</summary>
    const float c_Most = 900, c_Least = 30;

    static readonly string[] s_Countries =
        ["US", "BR", "DE", "JP", "VN", "FR", "ID", "KR", "MX", "PL", "IT", "ES", "GB", "IN", "TR", "SA", "MY", "RU", "CA", "NO", "EG", "PH", "NL", "AU"];

    /// <summary>For each country, the people whose names its players have, as <see cref="NameGen"/> calls them.</summary>
    static readonly Dictionary<string, string> s_Peoples = new()
    {
        ["US"] = "", ["GB"] = "", ["CA"] = "", ["AU"] = "", ["DE"] = "German", ["AT"] = "German", ["ES"] = "Spanish", ["MX"] = "Spanish",
        ["JP"] = "Japanese", ["KR"] = "Korean", ["CN"] = "Chinese", ["VN"] = "Vietnamese", ["ID"] = "Indonesian", ["IN"] = "Hindi",
        ["RU"] = "Russian", ["TR"] = "Turkish", ["GR"] = "Greek", ["SA"] = "Arabic", ["EG"] = "Arabic",
    };

    static readonly BotProfiles s_Looks = new(0x2C1B3, ["Token1", "Token2"], tokenLevel: 150, tokenChance: .4f);

    /// <param name="month">Year and month, such as "2026-03".</param>
    /// <param name="region">Two-letter code of a country, or any longer word for the whole world.</param>
    public static IEnumerable<JsonObject> Of(string month, string region)
    {
        if (!DateTime.TryParseExact(month, "yyyy-MM", CultureInfo.InvariantCulture, DateTimeStyles.None, out var start)) return [];
        var days = (float)(SeverTime.Now - start).TotalDays;
        var home = LeaderboardManager.Country;
        var countries = s_Countries.Contains(home) ? s_Countries : [.. s_Countries[..^1], home]; // the player's country is always included
        HashSet<string> names = [];
        List<JsonObject> world = [.. Enumerable.Range(0, c_World).OrderBy(i => BotSeed.Spread(BotSeed.Of($"{month} {i}"))).Select((i, rank) =>
            Make($"{i}", countries[i % countries.Length], c_Most * MathF.Pow(c_Least / c_Most, rank / (c_World - 1f))))];
        return region.Length != 2 ? world : [.. world.Where(player => (string?)player["countryCode"] == region),
            .. Enumerable.Range(0, c_Locals).Select(i => Make($"{region}_{i}", region, c_Least * (1 - (i + 1f) / c_Locals)))];

        JsonObject Make(string id, string country, float wins)
        {
            var person = new BotData { UserId = $"crowd_{id}_{month}" };
            var seed = BotSeed.Spread(BotSeed.Of(person.UserId));
            person.Score = Math.Max(1, (int)(wins * Played(seed, days, DateTime.DaysInMonth(start.Year, start.Month))));
            person.Level = 900 + new Xorshift(seed).Int(0, 1500) + person.Score;
            person.HasZeltoPass = seed % 5 == 0;
            var people = s_Peoples.GetValueOrDefault(country);
            person.DisplayName = Enumerable.Range(0, c_World).Select(i => NameGen.NextOf(people, seed ^ i)).FirstOrDefault(names.Add) ?? "";
            s_Looks.Complete(person);
            return new UserIdentity(person) { DocumentId = person.UserId, CountryCode = country, Timestamp = month }.ToDocument();
        }
    }

    /// <summary>Returns the share of a month's wins that a player has by now. Days differ, so that players overtake each other.</summary>
    static float Played(int seed, float days, int month)
    {
        var chance = new Xorshift(seed);
        var (played, all) = (0f, 0f);
        for (var day = 0; day < month; day++)
        {
            var wins = chance.Float(.4f, 1.6f);
            played += wins * Math.Clamp(days - day, 0, 1);
            all += wins;
        }
        return played / all;
    }
}
