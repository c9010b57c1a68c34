using System.Text;

namespace Marrowick.Tests;

/// <summary>What the games of one test say that makers would read in the log: warnings and errors.</summary>
sealed class Complaints(TextWriter output) : TextWriter
{
    static readonly AsyncLocal<List<string>?> s_Heard = new();

    public override Encoding Encoding => output.Encoding;

    /// <summary>From now on, in this test alone.</summary>
    public static List<string> Hear() => s_Heard.Value = [];

    public override void WriteLine(string? text)
    {
        output.WriteLine(text);
        if (s_Heard.Value is not { } heard) return;
        lock (heard) heard.Add(text!);
    }
}
