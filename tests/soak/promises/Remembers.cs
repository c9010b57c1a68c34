using System.Text.RegularExpressions;

namespace Marrowick.Soak;

/// <summary>After a new start home must look as before. On another device it must look as on one of both, not like a mixture.</summary>
sealed partial class Remembers : Promise
{
    /// <summary>Time after which a look at home isn't compared any more, because it may have changed by itself.</summary>
    static readonly TimeSpan s_Fresh = TimeSpan.FromHours(1);

    /// <summary>Time at which the cloud last received the player's progress.</summary>
    DateTime m_ToldAt;

    public override void Ask(Regular life, Deed deed)
    {
        var (look, hearts) = (Look(), CurrencyManager.Ins.Heart);
        var known = life.Devices.ConvertAll(device => device.Seen.FindAll(seen => IsFresh(seen.At)));
        if (deed is { Kind: DeedKind.OtherDevice, Amount: 0 } && life.Sitting.Came.Count == 0
            && IsFresh(m_ToldAt) && !known.Exists(static seen => seen.Count == 0))
        {
            var fromEither = look.Keys.Where(key => life.Devices.Exists(device => device.Seen.TrueForAll(seen => !HasNotice(seen.Look, key)))).ToList();
            if (GameManager.RemoveAds) fromEither.Add(nameof(RemoveAdsButton)); // a purchase on one device counts on both
            Compare(look, [.. known.SelectMany(static seen => seen).Select(static seen => seen.Look)], "on another device", [.. fromEither]);
        }
        if (life.IsOffline) life.Twin(isOffline: false); // looks at home with a network, because some things there need one
        else m_ToldAt = life.Now;
        life.Devices[0].Seen.Add((life.Now, Look()));
        life.Sitting.World.MakeCurrent();
        if (deed.Kind is not (DeedKind.Visit or DeedKind.Lose)) return;
        var again = life.Twin(ways: life.Ways);
        if (again.Came.Count > 0) return; // the new start has shown something, so home may differ
        if (again.World.Clock.Now.Date != life.Now.Date) return; // midnight came meanwhile
        if (again.Receipts.Paid.Count > 0 && life.Sitting.Began.Date != life.Now.Date) return; // paid what was left of the day before
        Compare(Look(), [look], "after a new start");
        if (CurrencyManager.Ins.Heart is var left && left < hearts) throw new Finding("a new start costs hearts", $"{left} are left of {hearts}");

        bool IsFresh(DateTime then) => (life.Now - then).Duration() < s_Fresh;
    }

    /// <param name="fromEither">Buttons that may look as on one device while the rest looks as on the other, as events that began on one only.</param>
    static void Compare(Dictionary<string, string> now, List<Dictionary<string, string>> known, string when, params string[] fromEither)
    {
        var different = known.ConvertAll(look => look.Where(then => IsBroken(then.Key, then.Value)).ToList()).MinBy(static list => list.Count)!;
        if (different.Count > 0)
            throw new Finding($"{different[0].Key} is another one {when}",
                string.Join(", ", different.Select(then => $"{then.Key} \"{now.GetValueOrDefault(then.Key)}\", not \"{then.Value}\"")));

        bool IsBroken(string key, string then) => now.GetValueOrDefault(key) is var shown && shown != then
            && !(fromEither.Contains(key) && known.Exists(look => look.GetValueOrDefault(key) == shown));
    }

    static bool HasNotice(Dictionary<string, string> look, string key) => look.TryGetValue(key, out var shown) && !shown.EndsWith(' ');

    static Dictionary<string, string> Look() => new(Sitting.Buttons.Select(static button =>
        new KeyValuePair<string, string>(button.GetType().Name, $"{Time().Replace(button.Shown?.Tag ?? "", "a time")} {button.Shown?.Notice}"))) // ranks go on by themselves
    {
        ["purse"] = $"{CurrencyManager.Ins.Coin} {string.Join(' ', BoosterManager.Ins.Boosters.Select(static booster => booster.Amount))}",
        ["level"] = $"{LevelManager.Ins.Number}",
    };

    [GeneratedRegex(@"\d.*")]
    private static partial Regex Time();
}
