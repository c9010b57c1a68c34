namespace Marrowick.Engine;

/// <summary>Files that lie beside the program, wherever it is started from: fonts/, pictures/, content/.</summary>
public static class Assets
{
    static readonly string s_Source = FindSource();

    public static string Path(string name) => System.IO.Path.Combine(AppContext.BaseDirectory, name);

    /// <summary>
    /// Returns the path of a file in the source folder, not that of its copy beside the program. In a published game both are the same.
    /// </summary>
    public static string Source(string name) => System.IO.Path.Combine(s_Source, name);

    /// <summary>Returns the source folder from which the program was built, or its own folder.</summary>
    static string FindSource()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists($"{folder.FullName}/Directory.Build.props") && Directory.Exists($"{folder.FullName}/content")) return folder.FullName;
        return AppContext.BaseDirectory;
    }
}
