namespace Marrowick;

/// <summary>A product of the market that is advertised, from content/services/adverts.json.</summary>
public sealed class Advert
{
    static readonly Lazy<List<Advert>> s_Shipped = new(() =>
        Content.Read<List<Advert>>("services/adverts.json") is { Count: > 0 } all ? all : [new Advert()]);

    /// <summary>All products. There is at least one.</summary>
    public static IReadOnlyList<Advert> All => s_Shipped.Value;

    public string Name = "Giggle & Plum";
    public string Picture = "cup-with-straw";

    // Pictures for a rewarded ad: who lacks the product, and why
    public string Customer = "panda";
    public string Trouble = "sun-with-face";

    /// <summary>Names its texts, such as "Advert_Lemonade_Hook" and "Advert_Lemonade_Slogan".</summary>
    public string Text = "Lemonade";

    /// <summary>Colour of the advert: Gold, Coral, Lagoon or Leaf.</summary>
    public string Colour = "";

    public string Hook => $"Advert_{Text}_Hook";
    public string Slogan => $"Advert_{Text}_Slogan";

    public Hue Hue => Colour switch
    {
        "Coral" => Hue.Coral,
        "Lagoon" => Hue.Lagoon,
        "Leaf" => Hue.Leaf,
        _ => Hue.Gold,
    };
}
