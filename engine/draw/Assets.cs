namespace Marrowick.Engine;

/// <summary>Files that lie beside the program, wherever it is started from: fonts/, pictures/, content/.</summary>
public static class Assets
{
    public static string Path(string name) => System.IO.Path.Combine(AppContext.BaseDirectory, name);
}
