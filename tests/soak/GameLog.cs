using System.Text;

namespace Marrowick.Soak;

/// <summary>
/// What the games say while they are played. Errors are printed; by the other lines <see cref="Diary"/> and <see cref="Pace"/> know what comes up
/// at home, and when it is free.
/// </summary>
sealed class GameLog(TextWriter output) : TextWriter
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
