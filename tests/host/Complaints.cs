using System.Text;

namespace Marrowick.Tests;

/// <summary>Collects what the games of one test write to the log: warnings and errors.</summary>
sealed class Complaints(TextWriter output) : TextWriter
{
    static readonly AsyncLocal<List<string>?> s_Heard = new();

    public override Encoding Encoding => output.Encoding;

    /// <summary>Begins to collect for the current test. Returns the list that is filled.</summary>
    public static List<string> Hear() => s_Heard.Value = [];

    public override void WriteLine(string? text)
    {
        output.WriteLine(text);
        if (s_Heard.Value is not { } heard) return;
        lock (heard) heard.Add(text!);
    }
}
