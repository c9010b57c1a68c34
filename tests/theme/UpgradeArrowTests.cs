/*
 * Checks offset, alpha and end of an arrow that is made without arguments.
 */
namespace Marrowick.Tests;

public class UpgradeArrowTests
{
    readonly World m_World = World.Headless();

    [Fact]
    public void TheArrowBouncesThreeTimesAndGoes()
    {
        var arrow = m_World.Root.Add(new UpgradeArrowAnimation());
        // The second start comes in mid-bounce and must begin anew instead of adding to the first.
        for (var start = 0; start < 2; start++)
        {
            arrow.StartAnimation();
            m_World.Step(.41f);
            Assert.Equal(24, arrow.Anchored.Y, .1f);
        }
        m_World.Step(2.04f);
        Assert.Equal(1, arrow.Alpha);
        m_World.Step(.3f);
        Assert.False(arrow.Active);
    }
}
