namespace Marrowick.Engine;

/// <summary>What the game says about itself while it runs, one line each, to the console. Safe from any thread.</summary>
public static class Log
{
    static string? s_Heading;

    /// <summary>Also when nothing is wrong. Players don't want to read that.</summary>
    public static bool IsTalkative { get; set; }

    /// <summary>Comes before the first line: version, system, whatever else has to be known to understand the others. Alone it says nothing.</summary>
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
