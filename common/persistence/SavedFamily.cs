namespace Marrowick;

/// <summary>
/// Saved values whose keys differ by a number or a name, where the star stands:
/// <c>static readonly SavedFamily&lt;bool&gt; s_Claimed = new("CoinMania_Claimed_*");</c>
/// </summary>
public sealed class SavedFamily<T>(string pattern) : SavedKey(pattern, typeof(T)) where T : notnull
{
    public Saved<T> this[object member] => new(FormattableString.Invariant($"{Parts[0]}{member}{Parts[1]}")) { StaysHere = StaysHere };

    public override void Forget()
    {
        foreach (var key in World.Current.Prefs.Keys.Where(Holds).ToList()) this[MemberIn(key)!].Forget();
    }
}
