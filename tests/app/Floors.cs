using System.Reflection;

namespace Marrowick.Tests;

/// <summary>All classes of the game, whichever floor they stand on.</summary>
static class Floors
{
    static readonly Assembly[] s_All = [typeof(UIManager).Assembly, typeof(GamePlayManager).Assembly, typeof(App).Assembly];

    public static IEnumerable<Type> Classes => s_All.SelectMany(floor => floor.GetTypes()).Where(static type => !type.IsAbstract);
}
