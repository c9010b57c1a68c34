namespace Marrowick;

/// <summary>Cheats with which testers change one feature.</summary>
/// <param name="State">Returns a text about the feature's present state.</param>
/// <param name="Cheats">Buttons with their actions. Each gets the number that the tester has typed, but only those with N use it.</param>
public sealed record CheatGroup(string Name, Func<string> State, params (string Name, Action<int> Do)[] Cheats);
