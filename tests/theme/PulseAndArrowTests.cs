/*
 * Steps an UpgradeArrowAnimation through its bounces and checks its offset, its alpha and its end.
 */
namespace Marrowick.Tests;

public class PulseAndArrowTests
{
    readonly World m_World = World.Headless();

    [Fact]
    public void TheArrowBouncesThreeTimesAndGoes()
    {
        var arrow = m_World.Root.Add(new UpgradeArrowAnimation(new Pill(), 50, 50));
        arrow.StartAnimation(Rotate: false);
        m_World.Step(.41f);
        Assert.Equal(24, arrow.Anchored.Y, .1f);
        // Starting again in mid-bounce begins anew, now along X with Y back at 0.
        arrow.StartAnimation(Rotate: true);
        m_World.Step(.41f);
        Assert.Equal(new Vector2(24, 0), arrow.Anchored);
        m_World.Step(2.04f);
        Assert.Equal(1, arrow.Alpha);
        m_World.Step(.3f);
        Assert.False(arrow.Active);
    }
}
