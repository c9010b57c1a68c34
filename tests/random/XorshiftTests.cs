/*
 * Checks that Xorshift repeats its numbers from a saved state and keeps to its ranges, and that
 * Shuffle is even and draws nothing from the world's generator. The first two tests use fixed
 * seeds, so their numbers are the same in each run.
 */
namespace Marrowick.Tests;

public class XorshiftTests
{
    [Fact]
    public void StateBringsTheSameNumbersBack()
    {
        var random = new Xorshift();
        random.Seed(5);
        var state = random.State;
        var first = Enumerable.Range(0, 20).Select(_ => random.Int(-3, 100)).ToList();
        random.State = state;
        Assert.Equal(first, Enumerable.Range(0, 20).Select(_ => random.Int(-3, 100)));
    }

    [Fact]
    public void NumbersStayInTheirRange()
    {
        var random = new Xorshift();
        random.Seed(1);
        var ints = Enumerable.Range(0, 1000).Select(_ => random.Int(-1, 2)).ToHashSet();
        // The upper bound is left out: Int(-1, 2) gives -1, 0 and 1. An empty range such as (4, 4)
        // gives its lower bound.
        Assert.Equal([-1, 0, 1], ints.Order());
        Assert.Equal(4, random.Int(4, 4));
        for (var i = 0; i < 1000; i++)
        {
            Assert.InRange(random.Float(2, 3), 2, 3);
            Assert.InRange(random.InCircle().Length(), 0, 1.00001f);
        }
    }

    [Fact]
    public void ShufflingReachesEveryOrderAndLeavesTheGlobalGeneratorAlone()
    {
        var world = World.Headless();
        var state = world.Random.State;
        var counts = new Dictionary<string, int>();
        for (var i = 0; i < 6000; i++)
        {
            int[] list = [1, 2, 3];
            list.Shuffle();
            var order = string.Concat(list);
            counts[order] = counts.GetValueOrDefault(order) + 1;
        }
        Assert.Equal(6, counts.Count);
        // 6000 shuffles over 6 orders make about 1000 each. Chance strays by about 29, so a margin
        // of 150 fails only for an uneven shuffle.
        Assert.All(counts.Values, count => Assert.InRange(count, 850, 1150));
        Assert.Equal(state, world.Random.State);
    }
}
