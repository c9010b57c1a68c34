using System.Diagnostics;
using System.IO.Pipes;
using System.Net.Sockets;

namespace Marrowick.Engine;

/// <summary>Lets a second start reach the game that runs already with the same data.</summary>
public static class Doorbell
{
    /// <summary>
    /// Milliseconds to find the running game, and until it has answered or ended: on a slow computer it may be busy.
    /// </summary>
    const int c_Patience = 1000, c_Longest = 5000;

    /// <summary>Milliseconds between two tries, so that a game that is ending gets the processor.</summary>
    const int c_Pause = 100;

    /// <summary>
    /// Opens what only one game at a time can hold. Returns null if a running game holds it and has come forward. If that game doesn't
    /// answer, it may be ending just now, so this tries again for some seconds.
    /// </summary>
    public static T? Open<T>(string folder, Func<T> open) where T : class
    {
        var begun = Stopwatch.GetTimestamp();
        while (true)
        {
            try
            {
                return open();
            }
            catch (IOException fault)
            {
                if (Ring(folder))
                {
                    Log.Print(fault.Message); // tells players with another name why they see the game of the first one
                    return null;
                }
                if (Stopwatch.GetElapsedTime(begun).TotalMilliseconds > c_Longest) throw;
                Thread.Sleep(c_Pause);
            }
        }
    }

    /// <summary>Calls the game that runs with this folder. Returns false if nobody answers, or only a game that hangs.</summary>
    public static bool Ring(string folder)
    {
        var isHeard = false;
        var ring = new Thread(() => isHeard = IsAnswered(folder)) { IsBackground = true };
        ring.Start();
        ring.Join(c_Longest);
        return isHeard;
    }

    static bool IsAnswered(string folder)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.In);
            pipe.Connect(c_Patience);
            return pipe.ReadByte() >= 0; // a game that is ending closes the pipe without an answer
        }
        catch (Exception fault) when (fault is TimeoutException || IsOfThePipe(fault))
        {
            return false;
        }
    }

    /// <summary>Answers other starts until the game ends, on a thread of its own.</summary>
    /// <param name="rung">Called when another start rings. Returns false if the game is ending, and then gives no answer.</param>
    public static void Answer(string folder, Func<bool> rung)
    {
        try
        {
            var first = Hang(folder);
            new Thread(() => Listen(first)) { IsBackground = true }.Start();
        }
        catch (Exception fault) when (IsOfThePipe(fault))
        {
            Complain(fault);
        }

        void Listen(NamedPipeServerStream pipe)
        {
            try
            {
                while (true)
                {
                    using var answered = pipe;
                    answered.WaitForConnection();
                    if (rung()) Reply(answered);
                    pipe = Hang(folder); // before this pipe is gone, or a start that rings meanwhile would be turned away
                }
            }
            catch (Exception fault) when (IsOfThePipe(fault))
            {
                Complain(fault);
            }
        }
    }

    static void Reply(NamedPipeServerStream pipe)
    {
        try
        {
            pipe.WriteByte(1);
        }
        catch (IOException)
        {
            // the start that asked has ended meanwhile
        }
    }

    static NamedPipeServerStream Hang(string folder) => new(NameOf(folder), PipeDirection.Out, NamedPipeServerStream.MaxAllowedServerInstances);

    /// <summary>
    /// Returns true for errors of the pipe. It may belong to another user of the same folder, which some systems report as a socket error,
    /// or its path may be too long.
    /// </summary>
    static bool IsOfThePipe(Exception fault) =>
        fault is IOException or UnauthorizedAccessException or SocketException or ArgumentOutOfRangeException;

    static void Complain(Exception fault) => Log.Warn("a second start can't reach this game: " + fault.Message);

    static string NameOf(string folder) => $"marrowick-{StableHash.Of(Path.GetFullPath(folder)):x8}";
}
