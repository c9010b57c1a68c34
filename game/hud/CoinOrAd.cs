namespace Marrowick;

/// <summary>Two ways to pay side by side: coins, or a film. Without the film the coins take the middle.</summary>
public sealed class CoinOrAd : Rect
{
    const float c_Wide = 380;
    const float c_Tall = 144;
    const float c_Gap = 24;

    readonly Label m_Left;

    public CoinOrAd(string adKey, params object?[] adArgs) : base(c_Wide * 2 + c_Gap, c_Tall)
    {
        Coins = Add(new TextButton(Hue.Leaf, "", c_Wide, c_Tall, new CoinIcon()));
        Ad = Add(new TextButton(Hue.Gold, "", c_Wide, c_Tall, new FilmIcon()));
        Ad.Label.Say(adKey, adArgs);
        Ad.Position = new Vector2((c_Wide + c_Gap) / -2, 0);
        m_Left = Ad.Top.Add(new Label(Letters.OnScene(34)) { Position = new Vector2(c_Wide / 2 - 50, c_Tall / 2 - 14) });
    }

    public TextButton Coins { get; }
    public TextButton Ad { get; }

    public int Price { set => Coins.Label.Text = $"{value}"; }

    /// <summary>Films left today, as "2/3"; nothing without a limit.</summary>
    public string AdsLeft { set => m_Left.Text = value; }

    public bool OffersAd
    {
        set
        {
            Ad.SetActive(value);
            Coins.Position = new Vector2(value ? (c_Wide + c_Gap) / 2 : 0, 0);
        }
    }

    public void SetInteractable(bool on)
    {
        Coins.SetInteractable(on);
        Ad.SetInteractable(on);
    }
}
