using System.Text;

namespace Marrowick.Tests;

/// <summary>What the games of one test say that makers would read in the log: warnings and errors.</summary>
sealed class Complaints : TextWriter
{
    static readonly AsyncLocal<List<string>?> s_Heard = new();

    public override Encoding Encoding => Encoding.UTF8;

    /// <summary>From now on, in this test alone.</summary>
    public static List<string> Hear() => s_Heard.Value = [];

    public override void WriteLine(string? text)
    {
        if (s_Heard.Value is not { } heard) return;
        lock (heard) heard.Add(text!);
    }
}
