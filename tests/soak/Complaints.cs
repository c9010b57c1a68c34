using System.Text;

namespace Marrowick.Soak;

/// <summary>Lets only errors of the game through: it would tell of every level it plays.</summary>
sealed class Complaints(TextWriter output) : TextWriter
{
    public override Encoding Encoding => output.Encoding;

    public override void WriteLine(string? text)
    {
        if (text?.StartsWith("error:") == true) output.WriteLine(text);
        else if (text != null)
        {
            Diary.Hear(text);
            Pace.Hear(text);
        }
    }
}
