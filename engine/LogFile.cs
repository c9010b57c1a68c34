namespace Marrowick.Engine;

/// <summary>
/// A log that players can send when something went wrong. Begins with a heading, and doesn't exist until there is something to write.
/// </summary>
public sealed class LogFile(string path, string heading)
{
    /// <summary>Bytes after which a new file begins. Only the last full one is kept beside it.</summary>
    const long c_Full = 500_000;

    /// <summary>What this game has written to the present file.</summary>
    readonly HashSet<string> m_Written = [];

    /// <summary>True if the last text couldn't be written.</summary>
    public bool IsFailing { get; private set; }

    /// <summary>
    /// Adds a text with the time. If the file has it already, nothing happens, because a fault may come back in every frame. Can be called
    /// from any thread.
    /// </summary>
    public void Add(string text)
    {
        lock (m_Written)
        {
            if (m_Written.Contains(text)) return;
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                if (new FileInfo(path) is { Exists: true, Length: > c_Full })
                {
                    File.Move(path, Path.ChangeExtension(path, "old.txt"), overwrite: true);
                    m_Written.Clear();
                }
                var line = $"{DateTime.Now:s} {text}";
                File.AppendAllLines(path, m_Written.Count == 0 ? [heading, line] : [line]);
                m_Written.Add(text);
                IsFailing = false;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                IsFailing = true; // the disk is full, or the file can't be written: the game goes on
            }
        }
    }
}
