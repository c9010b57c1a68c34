namespace Marrowick.Engine;

/// <summary>The game's log, written to the console line by line. Warnings and errors also go to a file. Safe from any thread.</summary>
public static class Log
{
    static string? s_Heading;

    /// <summary>True if <see cref="Info"/> is written, too. False for players, who only see warnings and errors.</summary>
    public static bool IsTalkative { get; set; }

    /// <summary>Written once, before the first line: version, system and whatever else helps to understand the log.</summary>
    public static string Heading { set => s_Heading = value; }

    /// <summary>File for warnings and errors. Null in tests and tools, which must not write to the player's folder.</summary>
    public static LogFile? File { private get; set; }

    public static void Info(string text)
    {
        if (IsTalkative) Print(text);
    }

    public static void Warn(string text) => Keep("warning: " + text);

    public static void Error(string text) => Keep("error: " + text);

    static void Keep(string text)
    {
        Print(text);
        File?.Add(text);
    }

    /// <summary>Writes a line to the console only.</summary>
    public static void Print(string text)
    {
        try
        {
            if (Interlocked.Exchange(ref s_Heading, null) is { } heading) Console.Error.WriteLine(heading);
            Console.Error.WriteLine(text);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // the terminal was closed, or there never was one: the game goes on
        }
    }
}
