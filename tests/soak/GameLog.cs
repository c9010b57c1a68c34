using System.Text;

namespace Marrowick.Soak;

/// <summary>Filters what the games write to the log while they are played: only errors are printed.</summary>
sealed class GameLog(TextWriter output) : TextWriter
{
    public override Encoding Encoding => output.Encoding;

    public override void WriteLine(string? text)
    {
        if (text?.StartsWith("error:") == true) output.WriteLine(text);
    }
}
