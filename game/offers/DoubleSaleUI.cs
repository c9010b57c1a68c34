using System.Collections;

namespace Marrowick;

/// <summary>Screen of the double sale: the present on the left is for sale, the one on the right comes with it for free.</summary>
public sealed partial class DoubleSaleUI : EventScreen
{
    const float c_LightTime = .3f;
    const float c_HopEvery = 2.5f;

    static DoubleSaleManager Sale => DoubleSaleManager.Ins;

    /// <summary>Grants the free pack and shows its rewards, over any screen.</summary>
    public static void ClaimFree() => PrizeUI.Show(Sale.GrantDoubleSaleFreeReward(), "DoubleSale_Gift", Spotlight.Rose,
        new GiftBox(Hue.Leaf, Hue.Gold), voice: AudioControler.GiftReward);

    protected override void OnCreated()
    {
        m_Price.Bought += Refresh;
        m_Locked.SetListener(() =>
        {
            Toast.Say("DoubleSale_Locked");
            AudioControler.Ins.PlayAudio(AudioControler.LockUnLockEndLess, .5f);
            m_Locked.Icon!.Rattle();
        });
        m_Claim.SetListener(() =>
        {
            ClaimFree();
            Close(.25f);
        });
    }

    protected override bool IsOver => !Sale.CanPurchase() && !Sale.CanClaimFree();

    protected override void OnEnabled()
    {
        this.EverySecond(() =>
        {
            if (!IsOver) Refresh();
        });
        Run(TurnLights());
        Run(HopInTurn());
    }

    protected override void Configure()
    {
        m_Title.Label.Show(() => NameOf(Sale.Month));
        foreach (var flower in m_Flowers) flower.Look = PassMonth.Of(Sale.Month).Token;
        Refresh();
        for (var i = 0; i < m_Curtains.Length; i++)
        {
            var side = i * 2 - 1;
            m_Curtains[i].KillTweens();
            m_Curtains[i].Position = new Vector2(side * 300, 0);
            m_Curtains[i].MoveX(side * 1000, .8f).Ease(Ease.InOutQuad).Delay(.15f);
        }
    }

    void Refresh()
    {
        var isOpen = Sale.CanClaimFree();
        m_Price.SetActive(Sale.CanPurchase());
        m_Bought.SetActive(!m_Price.ActiveSelf);
        m_Locked.SetActive(!isOpen);
        m_Claim.SetActive(isOpen);
    }

    /// <summary>Lights every third lamp, and lets the light run round.</summary>
    IEnumerator TurnLights()
    {
        for (var step = 0; ; step++)
        {
            for (var i = 0; i < m_Lamps.Length; i++) m_Lamps[i].Look = new Bulb((i + m_Lamps.Length - step % 3) % 3 == 0);
            yield return c_LightTime;
        }
    }

    /// <summary>Lets the present that the player can have now hop every few seconds.</summary>
    IEnumerator HopInTurn()
    {
        while (true)
        {
            yield return c_HopEvery;
            (Sale.CanClaimFree() ? m_Free : m_Paid).Hop();
        }
    }
}
