using System.Runtime.InteropServices;

namespace Marrowick;

/// <summary>Options of the command line that starts the game.</summary>
public sealed class StartOptions
{
    /// <summary>--data DIR: folder in which this device saves the player's progress. In tests that don't set it, an empty one.</summary>
    public string Data { get; private set; } = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());

    /// <summary>
    /// --cloud DIR: folder that devices share. Two games with different data and the same cloud are two devices of one player.
    /// </summary>
    public string Cloud { get; private set; } = "";

    /// <summary>--user NAME: who plays, and is signed in to the cloud.</summary>
    public string User { get; private set; } = "player";

    /// <summary>--trouble NoFill,Offline: services that fail, see <see cref="Platform.Trouble"/>.</summary>
    public Trouble Trouble { get; private set; }

    /// <summary>--link URL: link with which the system has opened the game.</summary>
    public Uri? Link { get; private set; }

    /// <summary>
    /// --events on: logs all that happens, also the reports of what the player does, which a debug build doesn't make by itself.
    /// </summary>
    public bool ShowsEvents { get; private set; }

    /// <summary>
    /// --editor: opens the level editor, and plays the levels that it has saved. Its designer has a progress of their own.
    /// </summary>
    public bool Editor { get; private set; }

    /// <summary>Folder of the levels that designers have finished. The game prefers them to its own.</summary>
    public string Edited { get; internal set; } = Assets.Source("content/levels/edited");

    /// <summary>
    /// Folder in which the level editor saves finished levels: <see cref="Edited"/> for designers, who can write there, and <see
    /// cref="Data"/> for testers.
    /// </summary>
    public string Levels => field ??= Editor && CanWrite(Edited) ? Edited : Data;

    /// <summary>True if the level editor saves into the game itself, not into the folder of this device.</summary>
    public bool EditsGame => Levels == Edited;

    /// <summary>--cheat: for those who test the game, see <c>game/tools/cheats</c>.</summary>
    public bool IsCheat { get; private set; }

    /// <summary>--help, --version: text that is printed instead of starting the game.</summary>
    public string? Answer { get; private set; }

    static bool CanWrite(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            using var trial = File.Create(Path.Combine(folder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>First line of the log, with what its readers have to know.</summary>
    public string Heading => $"{Version}, {RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}, {RuntimeInformation.FrameworkDescription}; "
        + $"progress in {Data}{(Trouble == Trouble.None ? "" : $"; services fail: {Trouble}")}";

    static string Version => "Zelto Marrowick " + typeof(StartOptions).Assembly.GetName().Version!.ToString(3);

    static string Usage => $"""
        {Version}

          --data DIR       saves the progress in this folder
          --cloud DIR      saves the simulated cloud in this folder; two games that share it are two devices of one player
          --user NAME      plays under this name, with a separate save
          --trouble KINDS  makes services fail, one kind or several with commas:
                           {string.Join(", ", Enum.GetNames<Trouble>().Skip(1))}
          --events on      prints what happens in the game
          --link URL       starts the game as if this link was opened
          --editor         opens the level editor
          --cheat          adds a pencil to every screen, which opens tools for testers
          --version        prints the version
          --help           prints this text
        """;

    /// <summary>Reads the command line. Throws an exception with a text for the player if an option is wrong.</summary>
    public static StartOptions Read(string[] args)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        var options = new StartOptions { Data = Path.Combine(home, "zelto-marrowick") };
        for (var i = 0; i < args.Length; i += 2)
        {
            var value = i + 1 < args.Length ? args[i + 1] : "";
            switch (args[i])
            {
                case "--data" when value != "": options.Data = value; break;
                case "--cloud" when value != "": options.Cloud = value; break;
                case "--user" when value != "": options.User = value; break;
                case "--trouble" when Enum.TryParse<Trouble>(value, ignoreCase: true, out var trouble): options.Trouble = trouble; break;
                case "--link": options.Link = ReadLink(value); break;
                case "--editor": options.Editor = true; i--; break;
                case "--cheat": options.IsCheat = true; i--; break;
                case "--events" when value == "on": options.ShowsEvents = true; break;
                case "--help" or "-h": options.Answer = Usage; return options;
                case "--version": options.Answer = Version; return options;
                default: throw new ArgumentException($"\"{args[i]}\" is unknown or has a wrong value. --help lists all options.");
            }
        }
        if (options.Editor && !args.Contains("--data")) options.Data += "-editor";
        if (options.Cloud == "") options.Cloud = Path.Combine(options.Data, "cloud");
        return options;
    }

    /// <summary>
    /// Returns null if the text is no link. That is only logged: anybody may write a link, and a bad one must not prevent the start.
    /// </summary>
    static Uri? ReadLink(string text)
    {
        var clean = string.Concat(text.Where(letter => !char.IsControl(letter)));
        if (Uri.TryCreate(clean, UriKind.Absolute, out var link)) return link;
        Log.Warn("this is no link: " + clean);
        return null;
    }
}
