using System.Text.RegularExpressions;

namespace Marrowick.Soak;

/// <summary>After a new start home looks as it did before. On another device it looks as on one of them, not like a mixture of both.</summary>
sealed partial class Remembers : Promise
{
    /// <summary>What was seen longer ago may have changed by itself.</summary>
    static readonly TimeSpan s_Fresh = TimeSpan.FromHours(1);

    public override void Ask(Regular life, Deed deed)
    {
        var devices = life.Devices;
        var look = Look();
        if (deed is { Kind: DeedKind.OtherDevice, Amount: 0 } && life.Sitting.Came.Count == 0 && devices.TrueForAll(device => (life.Now - device.SeenAt).Duration() < s_Fresh))
            Compare(look, devices.ConvertAll(static device => device.Look), "on another device");
        if (life.IsOffline) life.Twin(isOffline: false); // its home is looked at: some things ask for a network
        (devices[0].Look, devices[0].SeenAt) = (Look(), life.Now);
        life.Sitting.World.MakeCurrent();
        if (deed.Kind is not (DeedKind.Visit or DeedKind.Lose)) return;
        var again = life.Twin(ways: life.Ways);
        if (again.Came.Count > 0) return; // it had something to tell
        if (again.Receipts.Paid.Count > 0 && life.Sitting.Began.Date != life.Now.Date) return; // what the old day still owed
        Compare(Look(), [look], "after a new start");
    }

    static void Compare(Dictionary<string, string> now, List<Dictionary<string, string>> known, string when)
    {
        var different = known.ConvertAll(look => look.Where(then => now.GetValueOrDefault(then.Key) != then.Value).ToList()).MinBy(static list => list.Count)!;
        if (different.Count > 0)
            throw new Finding($"{different[0].Key} is another one {when}",
                string.Join(", ", different.Select(then => $"{then.Key} \"{now.GetValueOrDefault(then.Key)}\", not \"{then.Value}\"")));
    }

    static Dictionary<string, string> Look() => new(Sitting.Buttons.Select(static button =>
        new KeyValuePair<string, string>(button.GetType().Name, $"{Time().Replace(button.Shown?.Tag ?? "", "a time")} {button.Shown?.Notice}"))) // ranks go on by themselves
    {
        ["purse"] = $"{CurrencyManager.Ins.Coin} {CurrencyManager.Ins.Heart} {string.Join(' ', BoosterManager.Ins.Boosters.Select(static booster => booster.Amount))}",
        ["level"] = $"{LevelManager.Ins.Number}",
    };

    [GeneratedRegex(@"\d.*")]
    private static partial Regex Time();
}
