using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Marrowick.Engine;

/// <summary>By which a second start reaches the game that runs already with the same data.</summary>
public static class Doorbell
{
    const int c_Patience = 1000;

    /// <summary>False when nobody answers.</summary>
    public static bool Ring(string folder)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.Out);
            pipe.Connect(c_Patience);
            return true;
        }
        catch (Exception fault) when (fault is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Until the game ends, on a thread of its own.</summary>
    public static void Answer(string folder, Action rung) => new Thread(() =>
    {
        try
        {
            while (true)
            {
                using var pipe = new NamedPipeServerStream(NameOf(folder), PipeDirection.In);
                pipe.WaitForConnection();
                rung();
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn("a second start can't reach this game: " + fault.Message);
        }
    }) { IsBackground = true }.Start();

    static string NameOf(string folder) => "marrowick-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))))[..16];
}
