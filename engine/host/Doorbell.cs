using System.IO.Pipes;
using System.Net.Sockets;

namespace Marrowick.Engine;

/// <summary>By which a second start reaches the game that runs already with the same data.</summary>
public static class Doorbell
{
    /// <summary>Milliseconds to find the game, and until it has answered: a slow computer that still starts it is busy.</summary>
    const int c_Patience = 1000, c_Longest = 5000;

    /// <summary>
    /// Opens what one game at a time can hold. Null when a running game has it and has come forward. One that gives no answer may be ending just now:
    /// the second try gets it, unless another start was quicker, which answers by then.
    /// </summary>
    public static T? Open<T>(string folder, Func<T> open) where T : class
    {
        for (var isSecond = false; ; isSecond = true)
        {
            try
            {
                return open();
            }
            catch (IOException fault)
            {
                if (Ring(folder))
                {
                    Log.Warn(fault.Message); // for who started it as another player, and sees the game of the first one
                    return null;
                }
                if (isSecond) throw;
            }
        }
    }

    /// <summary>False when nobody answers, or only a game that hangs.</summary>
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
            return pipe.ReadByte() >= 0; // nothing comes from a game that ends
        }
        catch (Exception fault) when (fault is TimeoutException || IsOfThePipe(fault))
        {
            return false;
        }
    }

    /// <summary>From now until the game ends, on a thread of its own.</summary>
    /// <param name="rung">False when the game is ending: whoever rings then gets no answer.</param>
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
                    pipe = Hang(folder); // before this one is gone: whoever rings meanwhile would be turned away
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
            // whoever rang has gone
        }
    }

    static NamedPipeServerStream Hang(string folder) => new(NameOf(folder), PipeDirection.Out, NamedPipeServerStream.MaxAllowedServerInstances);

    /// <summary>
    /// Another user of the same folder may own it: some systems answer that with an error of sockets. The last is of a path that is too long
    /// for one.
    /// </summary>
    static bool IsOfThePipe(Exception fault) =>
        fault is IOException or UnauthorizedAccessException or SocketException or ArgumentOutOfRangeException;

    static void Complain(Exception fault) => Log.Warn("a second start can't reach this game: " + fault.Message);

    static string NameOf(string folder) => $"marrowick-{StableHash.Of(Path.GetFullPath(folder)):x8}";
}
