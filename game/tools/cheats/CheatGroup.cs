namespace Marrowick;

/// <summary>What a tester can do to one feature.</summary>
/// <param name="State">How it stands now.</param>
/// <param name="Cheats">Each gets the number that is typed in above. One whose name has an N in it uses it.</param>
public sealed record CheatGroup(string Name, Func<string> State, params (string Name, Action<int> Do)[] Cheats);
