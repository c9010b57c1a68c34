/*
 * Sell starts the coroutine Wait, which hands the purchase to IAPManager.Buy and then waits until
 * the callback has filled a local variable. A refusal leads on to IAPFailUI, a purchase to
 * IAPClaim, and the screen then closes itself.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Covers the screen while the store answers. The player may close it and play on: a paid order is still delivered.</summary>
public sealed class LoadIAPUI : FadingUI
{
    const float c_BeforeSheet = .4f;
    /// <summary>
    /// Seconds that the store gets to answer before the cross appears.
    /// </summary>
    const float c_Patience = 10;

    readonly Image m_Coin;
    readonly SlabButton m_Close;

    public LoadIAPUI()
    {
        Add(new Dimmer());
        m_Coin = Add(new Image(new CoinIcon(), 240, 240) { Position = new Vector2(0, 60) });
        Add(new Label(Letters.OnScene(Letters.Row), "", 900) { Position = new Vector2(0, -150) }).Say("Store_Opening");
        m_Close = AddCross();
        m_Close.SetListener(() => Close(c_FadeTime));
    }

    public override TopBar? Bar => TopBar.Hidden;

    public override void BackKey() => m_Close.Click();

    public override void Open()
    {
        base.Open();
        m_Close.SetActive(false);
        m_Coin.KillTweens();
        m_Coin.PopIn(.3f);
        m_Coin.Angles = default;
        Tween.Float(0, 360, 1.4f, degrees => m_Coin.Angles = new Vector3(0, degrees, 0)).Ease(Ease.Linear).Loops(-1).LinkActive(m_Coin);
    }

    /// <summary>
    /// Withdraws the question, so a later answer no longer comes here; IAPManager then shows the
    /// rewards as a late order.
    /// </summary>
    protected override void OnDisabled() => IAPManager.Ins.StopWaiting();

    public void Sell(string productId, string placement, PlaceBuyIAP place, Action? onRefused = null) => Run(Wait(productId, placement, place, onRefused));

    IEnumerator Wait(string productId, string placement, PlaceBuyIAP place, Action? onRefused)
    {
        yield return c_BeforeSheet;
        // Read before Buy, so that the claim shows the number as it stood before the order was
        // booked.
        var moves = IAPManager.MovesWith(productId, place);
        PurchaseAnswer? answer = null;
        // Buy may answer before it returns, for example for an unknown product; both waits below
        // then find the answer already there.
        IAPManager.Ins.Buy(productId, placement, place, given => answer = given);
        yield return new Wait.Until(() => answer != null, c_Patience);
        m_Close.SetActive(answer == null);
        yield return new Wait.Until(() => answer != null);
        // The end of the ads isn't among the rewards, so a product that brings nothing else has an
        // empty list and still needs the claim.
        var hasNoAds = IapDataConfig.Find(productId) is { RemoveAds: true };
        if (!answer!.IsBought)
        {
            UIManager.Ins.OpenUI<IAPFailUI>().Configer(answer.Problem);
            if (answer.Problem != "Purchase_Waits") onRefused?.Invoke(); // the order may still come
        }
        else if (answer.Rewards.Count > 0 || hasNoAds)
            UIManager.Ins.OpenUI<IAPClaim>().ShowReward(answer.Rewards, hasNoAds, moves);
        Close(c_FadeTime); // fades, so that the screen behind stays dark until the next one is there
    }
}
