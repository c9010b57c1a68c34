using System.Collections;

namespace Marrowick.Engine;

public static class Ticks
{
    /// <summary>Runs the action now and once a second from then on, in real time, until the node is hidden. For texts that count down.</summary>
    public static Routine EverySecond(this Node node, Action action) => node.Run(Tick(action));

    static IEnumerator Tick(Action action)
    {
        while (true)
        {
            action();
            yield return new Wait.Real(1);
        }
    }
}
