namespace Marrowick.Engine;

public static class ListExtensions
{
    /// <summary>Every order is equally likely. Draws from a generator of its own, so the global one goes on undisturbed.</summary>
    public static void Shuffle<T>(this IList<T>? list)
    {
        if (list == null) return;
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = World.Current.ShuffleRandom.Int(0, i + 1);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
