namespace Marrowick.Engine;

/// <summary>The game's log, written to the console line by line. Safe from any thread.</summary>
public static class Log
{
    static string? s_Heading;

    /// <summary>True if <see cref="Info"/> is written, too. False for players, who only see warnings and errors.</summary>
    public static bool IsTalkative { get; set; }

    /// <summary>Written once, before the first line: version, system and whatever else helps to understand the log.</summary>
    public static string Heading { set => s_Heading = value; }

    public static void Info(string text)
    {
        if (IsTalkative) Write("", text);
    }

    public static void Warn(string text) => Write("warning: ", text);

    public static void Error(string text) => Write("error: ", text);

    static void Write(string kind, string text)
    {
        try
        {
            if (Interlocked.Exchange(ref s_Heading, null) is { } heading) Console.Error.WriteLine(heading);
            Console.Error.WriteLine(kind + text);
        }
        catch (IOException)
        {
            // the terminal was closed, the game goes on
        }
    }
}
