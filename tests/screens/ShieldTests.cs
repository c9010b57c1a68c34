/*
 * Checks how long a Shield stays up when several takers want it. Each Take names an owning node
 * and a time, and returns a handle that ends that claim early. xUnit builds a new instance for
 * each test, so no claims carry over.
 */
namespace Marrowick.Tests;

public class ShieldTests
{
    readonly World m_World = World.Headless();
    readonly Shield m_Shield;
    readonly Node m_Screen;

    public ShieldTests()
    {
        m_Shield = m_World.Root.Add(new Shield());
        m_Screen = m_World.Root.Add(new Node());
    }

    bool IsUpAfter(float seconds)
    {
        m_World.Run(seconds);
        return m_Shield.Active;
    }

    [Fact]
    public void OfTwoWhoWantItTheLongerOneCounts()
    {
        m_Shield.Take(m_Screen, 2);
        m_Shield.Take(m_Screen, .25f);
        Assert.True(IsUpAfter(1.8f));
        // 1.8 and .3 make 2.1 seconds, just past the longer claim of 2.
        Assert.False(IsUpAfter(.3f));
        var first = m_Shield.Take(m_Screen, 10);
        var second = m_Shield.Take(m_Screen, 10);
        first.Dispose();
        // A second Dispose must not release the claim of the other taker.
        first.Dispose();
        Assert.True(IsUpAfter(.1f));
        second.Dispose();
        Assert.False(m_Shield.Active);
    }

    [Fact]
    public void ItFallsWithTheScreenThatWantedItAndWithAMotionThatIsStopped()
    {
        m_Shield.Take(m_Screen, 10);
        m_Screen.SetActive(false);
        Assert.False(IsUpAfter(.1f));
        m_Screen.SetActive(true);
        var show = m_Screen.Run(Show());
        Assert.True(IsUpAfter(.1f));
        show.Stop();
        Assert.False(m_Shield.Active);

        System.Collections.IEnumerator Show()
        {
            // The root stays active, so only the Dispose that Stop triggers can end this claim.
            using var shield = m_Shield.Take(m_World.Root, 10);
            yield return 5f;
        }
    }
}
