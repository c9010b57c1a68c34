namespace Marrowick.Engine;

/// <summary>What the game says about itself while it runs, one line each, to the console. Safe from any thread.</summary>
public static class Log
{
    /// <summary>Also when nothing is wrong. Players don't want to read that.</summary>
    public static bool IsTalkative { get; set; }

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
            Console.Error.WriteLine(kind + text);
        }
        catch (IOException)
        {
            // the terminal was closed, the game goes on
        }
    }
}
