/*
 * Checks who hears a message sent through EventManager, and how often. Hear notes the amount of a
 * coin message in m_Heard, and the tests compare that list right after Trigger, without running
 * the world, so delivery has to happen inside the call. EventManager is static but works on the
 * current world, which a newly made world becomes.
 */
namespace Marrowick.Tests;

public class BusTests
{
    readonly World m_World = World.Headless();
    readonly List<string> m_Heard = [];

    [Fact]
    public void AListenerHearsEachMessageOfItsClassOnceHoweverOftenItRegisters()
    {
        // Registering twice counts once, and one removal ends it: 5 is heard once, 7 belongs to
        // another class, and 6 comes too late.
        EventManager.AddListener<OnCoinAdd>(Hear);
        EventManager.AddListener<OnCoinAdd>(Hear);
        EventManager.Trigger(new OnCoinAdd(5));
        EventManager.Trigger(new OnCoinPay(7));
        EventManager.RemoveListener<OnCoinAdd>(Hear);
        EventManager.Trigger(new OnCoinAdd(6));

        Assert.Equal(["5"], m_Heard);
    }

    void Hear(OnCoinAdd message) => m_Heard.Add(message.CoinAmount.ToString());

    [Fact]
    public void WhoLeavesWhileAMessageIsDeliveredDoesNotKeepItFromTheOthers()
    {
        // Once leaves during the first delivery. If that shifted the list being walked, "other"
        // would be missed in that round.
        EventManager.AddListener<OnUseBooster>(Once);
        EventManager.AddListener<OnUseBooster>(_ => m_Heard.Add("other"));
        EventManager.Trigger(new OnUseBooster());
        EventManager.Trigger(new OnUseBooster());

        Assert.Equal(["once", "other", "other"], m_Heard);

        void Once(OnUseBooster message)
        {
            m_Heard.Add("once");
            EventManager.RemoveListener<OnUseBooster>(Once);
        }
    }

    /// <summary>
    /// Nothing here unsubscribes, so Listen has to end the subscription when the node is hidden or
    /// destroyed. The test hides the parent, not the node itself.
    /// </summary>
    sealed class Ear(Action<OnCoinAdd> hear) : Node
    {
        protected override void OnEnabled() => this.Listen(hear);
    }

    [Fact]
    public void ANodeHearsOnlyWhileItShows()
    {
        var room = m_World.Root.Add(new Node());
        var ear = room.Add(new Ear(Hear));
        room.SetActive(false);
        EventManager.Trigger(new OnCoinAdd(5));
        room.SetActive(true);
        EventManager.Trigger(new OnCoinAdd(6));
        ear.Destroy();
        EventManager.Trigger(new OnCoinAdd(7));

        Assert.Equal(["6"], m_Heard);
    }

    [Fact]
    public void TwoGamesSideBySideDoNotHearEachOther()
    {
        EventManager.AddListener<OnCoinAdd>(Hear);
        World.Headless();
        EventManager.Trigger(new OnCoinAdd(5));
        m_World.MakeCurrent();
        EventManager.Trigger(new OnCoinAdd(6));

        Assert.Equal(["6"], m_Heard);
    }

    [Fact]
    public void AMessageReachesTheListenersOfItsOwnClassEvenIfOneFails()
    {
        var faults = 0;
        m_World.OnFault = _ => faults++;
        // The failing listener registers first, so Hear is reached only if delivery goes on after
        // the exception.
        EventManager.AddListener<OnCoinAdd>(_ => throw new InvalidOperationException("on purpose"));
        EventManager.AddListener<OnCoinAdd>(Hear);
        // The variable has the base type, so listeners must be found by the object's real class,
        // not by the type known at the call.
        GameEvent message = new OnCoinAdd(5);
        EventManager.Trigger(message);

        Assert.Equal((1, "5"), (faults, Assert.Single(m_Heard)));
    }
}
