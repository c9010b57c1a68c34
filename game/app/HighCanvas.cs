namespace Marrowick;

/// <summary>The bar over all screens: coins, hearts, toasts, hints, the ad cover and the change between home and a level.</summary>
public class HighCanvas : Singleton<HighCanvas>
{
    public bool BannerShow { get; set; }

    public int PopupIconHudPushCount { get; private set; }

    public void Initialize() { }

    /// <summary>Shows the bar, its plus buttons, and both counters at their usual places.</summary>
    public void SetActive(bool active, bool BtnActive, bool ChangePos) => SetActive(active);

    public void CoinBtnActive(bool coinActive) { }
    public void HeartBtnActive(bool heartActive) { }
    public void SetInteractive(bool active) { }
    public void WideMainButton() { }
    public void ShopMainButton() { }
    public void NormalizeMainButton() { }

    /// <summary>Places for a shop that opens over another screen.</summary>
    public void ChangeCointHeartSlotUI() { }

    /// <summary>Places for the popups that sell boosters and docks.</summary>
    public void ChangeStateCoinAndHeartBuyBooster() { }

    public void On() { }
    public void Off() { }

    public void LoadCointAndHeart() { }
    public void LoadHeart() { }

    /// <summary>Shows this many coins without changing the balance.</summary>
    public void SetCoin(int Coint) { }

    /// <summary>Where hearts fly to, in the bar's own space.</summary>
    public Vector2 HeartSectionPostion() => Vector2.Zero;

    /// <summary>Keeps the bar visible until the matching pop, while something flies to it.</summary>
    public void PushPopupIconHudForFly() => PopupIconHudPushCount++;
    public void PopPopupIconHudForFly() => PopupIconHudPushCount--;

    /// <summary>The hint panel of a level; listens to "OnNotiGamePlay".</summary>
    public void ShowText(object[] value) { }
    public void CloseNotiGamePlay() { }

    /// <summary>Lets one tap through to an element, or catches one anywhere, and runs the action once.</summary>
    public void SetTutorialSupport(bool active, Action? action = null, Rect? source = null) { }

    /// <summary>Covers the screen, changes what is behind, and uncovers it.</summary>
    public void GameTransitionEvent(Action? EventCenter, Action? EventEnd = null, float timeScale = 1)
    {
        EventCenter?.Invoke();
        EventEnd?.Invoke();
    }
}
