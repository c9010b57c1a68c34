namespace Marrowick;

/// <summary>What can be said when starting the game.</summary>
public sealed class StartOptions
{
    /// <summary>--data DIR: where this device keeps the player's progress.</summary>
    public string Data { get; private set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "zelto-marrowick");

    /// <summary>--cloud DIR: what devices share. Two games with different data and the same cloud are two devices of one player.</summary>
    public string Cloud { get; private set; } = "";

    /// <summary>--user NAME: who is signed in to the cloud.</summary>
    public string User { get; private set; } = "player";

    /// <summary>--trouble NoFill,Offline: services that fail, see <see cref="Platform.Trouble"/>.</summary>
    public Trouble Trouble { get; private set; }

    public static StartOptions Read(string[] args)
    {
        var options = new StartOptions();
        for (var i = 0; i + 1 < args.Length; i += 2)
        {
            switch (args[i])
            {
                case "--data": options.Data = args[i + 1]; break;
                case "--cloud": options.Cloud = args[i + 1]; break;
                case "--user": options.User = args[i + 1]; break;
                case "--trouble": options.Trouble = Enum.Parse<Trouble>(args[i + 1], ignoreCase: true); break;
                default: throw new ArgumentException($"unknown option {args[i]}");
            }
        }
        if (options.Cloud == "") options.Cloud = Path.Combine(options.Data, "cloud");
        return options;
    }
}
