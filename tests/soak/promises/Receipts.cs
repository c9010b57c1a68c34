namespace Marrowick.Soak;

/// <summary>Adds up what the game reports as paid, by kind and placement.</summary>
sealed class Receipts : IAnalytics
{
    public Dictionary<string, int> Paid { get; } = [];

    public void SetUserProperty(string name, string value) { }

    public void Log(string name, IReadOnlyList<(string Name, object Value)> parameters)
    {
        if (name != "resource_earn") return;
        var what = $"{Of("resource_name")} from {Of("placement")}";
        Paid[what] = Paid.GetValueOrDefault(what) + Convert.ToInt32(Of("value"));

        object Of(string parameter) => parameters.First(known => known.Name == parameter).Value;
    }
}
