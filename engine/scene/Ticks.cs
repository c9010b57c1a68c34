using System.Collections;

namespace Marrowick.Engine;

public static class Ticks
{
    /// <summary>Runs the action now and with each full second of real time, until the node is hidden: all texts that count down do so together.</summary>
    public static Routine EverySecond(this Node node, Action action) => node.Run(Tick(action));

    static IEnumerator Tick(Action action)
    {
        while (true)
        {
            action();
            yield return new Wait.Real(1 - (float)(World.Current.Clock.RealTime % 1));
        }
    }
}
