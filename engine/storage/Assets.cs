namespace Marrowick.Engine;

/// <summary>Files that lie beside the program, wherever it is started from: fonts/, pictures/, content/.</summary>
public static class Assets
{
    static readonly string s_Source = FindSource();

    public static string Path(string name) => System.IO.Path.Combine(AppContext.BaseDirectory, name);

    /// <summary>For those who make the game: the file itself, not its copy beside the program. Both are the same in a game that was handed on.</summary>
    public static string Source(string name) => System.IO.Path.Combine(s_Source, name);

    /// <summary>The folder that the program was built in.</summary>
    static string FindSource()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists($"{folder.FullName}/Directory.Build.props") && Directory.Exists($"{folder.FullName}/content")) return folder.FullName;
        return AppContext.BaseDirectory;
    }
}
