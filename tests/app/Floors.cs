using System.Reflection;

namespace Marrowick.Tests;

/// <summary>Lists the classes of common, cards and game, for tests that check every class of a kind.</summary>
static class Floors
{
    public static readonly Assembly[] All = [typeof(UIManager).Assembly, typeof(GamePlayManager).Assembly, typeof(App).Assembly];

    public static IEnumerable<Type> Classes => All.SelectMany(floor => floor.GetTypes()).Where(static type => !type.IsAbstract);
}
