namespace Marrowick;

/// <summary>Two ways to pay side by side: coins, or a rewarded ad. Without the ad the coins take the middle.</summary>
public sealed class CoinOrAd : Rect
{
    const float c_Wide = 740;
    const float c_Tall = 144;

    /// <summary>Width of each button: that of the ad has words to hold, the other only a price.</summary>
    const float c_AdWide = 410, c_CoinsWide = 306;

    readonly CountBadge m_Left;

    public CoinOrAd(string adKey, params object?[] adArgs) : base(c_Wide, c_Tall)
    {
        Coins = Add(new TextButton(Hue.Leaf, "", c_CoinsWide, c_Tall, new CoinIcon()));
        Ad = Add(new TextButton(Hue.Gold, "", c_AdWide, c_Tall, new AdIcon()));
        Ad.Label.Say(adKey, adArgs);
        Ad.Position = new Vector2((c_AdWide - c_Wide) / 2, 0);
        m_Left = Ad.Top.Add(new CountBadge { Position = new Vector2(c_AdWide / 2 - 44, c_Tall / 2 + 8) });
        AdsLeft = "";
    }

    public TextButton Coins { get; }
    public TextButton Ad { get; }

    public int Price { set => Coins.Label.Text = $"{value}"; }

    /// <summary>Rewarded ads left today, such as "2/3"; empty without a limit.</summary>
    public string AdsLeft
    {
        set
        {
            m_Left.SetActive(value != "");
            m_Left.Text = value;
        }
    }

    public bool OffersAd
    {
        set
        {
            Ad.SetActive(value);
            Coins.Position = new Vector2(value ? (c_Wide - c_CoinsWide) / 2 : 0, 0);
        }
    }

    public void SetInteractable(bool on)
    {
        Coins.SetInteractable(on);
        Ad.SetInteractable(on);
    }
}
