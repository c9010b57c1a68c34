using SkiaSharp;

namespace Marrowick;

public sealed partial class CollectionPackOpenUI
{
    const float c_GapX = 52, c_GapY = 66;
    const float c_HeroSize = 1.1f;

    /// <summary>Middle of the pack, before and after it is torn.</summary>
    static readonly Vector2 s_Pack = new(0, -60);

    readonly Image m_Rays;

    /// <summary>Light out of the torn pack.</summary>
    readonly Rect m_Light;
    readonly Rect m_CardsRoot;

    /// <summary>Light behind the best of the new cards.</summary>
    readonly Rect m_HeroLight;
    readonly Image m_Whole, m_Torn, m_Strip, m_Dark;

    /// <summary>Holds title, hint and stars, in front of everything else.</summary>
    readonly Rect m_Front;
    readonly Label m_Title, m_Hint;

    /// <summary>Name of the season that begins with this present.</summary>
    readonly Label m_Season;

    /// <summary>Skips to the cards, as any other tap does.</summary>
    readonly TextButton m_Skip;
    readonly Counter m_Stars;

    /// <summary>Stars on their way to the counter.</summary>
    readonly Rect m_Gains;
    int m_ShownStars;

    public CollectionPackOpenUI()
    {
        var area = Add(new BaseButton()); // a tap anywhere opens the pack
        area.Stretch();
        area.Add(new Image(Spotlight.Night with { Middle = .5f, Reach = .6f }, 0, 0)).Stretch();
        m_Rays = Add(new Image(new RaysLook(22, .16f, "#FFF3C9"), 2400, 2400).Spin());
        m_Light = Add(new Rect());
        m_Light.Add(new Image(new Beam(), 1200, 980) { Position = new Vector2(0, 680) });
        m_Light.Add(new Image(new Halo("#FFFBE0", 1), 780, 230) { Position = new Vector2(0, 230) });
        m_CardsRoot = Add(new Rect());
        m_HeroLight = m_CardsRoot.Add(new Rect());
        m_HeroLight.Add(new Image(new Halo("#FFFBE0", 1), 900, 900));
        m_HeroLight.Add(new Image(new RaysLook(18, .42f, "#FFFBE0"), 1240, 1240));
        m_Whole = Add(new Image(null, FoilPack.Width, FoilPack.Height));
        m_Torn = Add(new Image(null, FoilPack.Width, FoilPack.Height));
        m_Strip = Add(new Image(null, FoilPack.Width, FoilPack.Height) { Pivot = new Vector2(.5f, 1 - 68 / FoilPack.Height) });
        m_Dark = Add(new Image(new Night(), 0, 0));
        m_Dark.Stretch();
        m_Front = Add(new Rect().Stretch());
        m_Title = m_Front.Add(new Label(Letters.Prize(112) with { OutlineWidth = .2f }, "", 960, 150) { Position = new Vector2(0, 715) });
        m_Season = m_Front.Add(new Label(Letters.OnScene(52), "", 900, 70) { Position = new Vector2(0, 806) });
        m_Hint = m_Front.Add(new Label(Letters.OnScene(62), "", 900, 90) { Position = new Vector2(0, -690) });
        m_Skip = m_Front.Add(new TextButton(Hue.Plum, "Skip", 300, 110) { Position = m_Hint.Position });
        m_Stars = m_Front.Add(new Counter(new GemStar(), 250, 84) { Position = new Vector2(0, -792) });
        m_Gains = m_Front.Add(new Rect());
    }

    /// <summary>Sets up the next pack, and returns a task that ends when it is drawn. Cards of the last pack are still there.</summary>
    Task Prepare()
    {
        m_Title.Say(Album.IsGiftNext ? "Album_Gift" : "Album_Cards");
        m_Season.Say(Album.IsGiftNext ? CollectionSeason.Of(Album.SeasonMonth).Name : "");
        foreach (var part in (Node[])[m_Light, m_Torn]) part.SetActive(false);
        m_Rays.FadeTo(.5f, c_FadeTime);
        m_Dark.KillTweens();
        m_Dark.Alpha = 0;
        m_Torn.KillTweens();
        m_Torn.Position = s_Pack;
        var foil = FoilHue.Of(Album.NextPack.AsReward());
        m_Whole.Look = new FoilPack(foil);
        m_Torn.Look = new FoilPack(foil, FoilPack.Piece.Bag);
        m_Strip.Look = new FoilPack(foil, FoilPack.Piece.Strip);
        var drawn = Bakery.Prepare(m_Whole.Look, m_Whole.Width, m_Whole.Height);
        foreach (var piece in (Image[])[m_Torn, m_Strip]) Bakery.Prepare(piece.Look!, piece.Width, piece.Height);
        m_Strip.SetParent(m_Torn, false);
        m_Strip.KillTweens();
        m_Strip.Position = new Vector2(0, FoilPack.Height / 2 - 68);
        m_Strip.Rotation = 0;
        m_Strip.Alpha = 1;
        m_Whole.KillTweens();
        m_Whole.SetActive(false);
        m_Whole.Position = s_Pack + new Vector2(1200, 0);
        m_Whole.Rotation = 0;
        m_Whole.Zoom = .6f;
        return drawn;
    }

    /// <summary>Removes the cards and stars of the last pack.</summary>
    void PutAway()
    {
        foreach (var card in m_Cards) card.Destroy();
        m_Cards.Clear();
        m_CardsRoot.SetActive(false);
        m_HeroLight.SetActive(false);
        m_Stars.SetActive(false);
        m_Gains.DestroyChildren();
    }

    /// <summary>Puts the cards face down into the pack, the rarest in front.</summary>
    void Fill(CollectionPackOpenResult pack)
    {
        PutAway();
        var (_, width) = GridOf(pack.Cards.Count);
        foreach (var card in pack.Cards.OrderBy(static card => card.AlbumCard.Rarity))
            m_Cards.Add(m_CardsRoot.Add(new CollectionPackCard(card, width) { Position = s_Pack, Zoom = 270 / width }));
        Bakery.Prepare(m_CardsRoot);
        m_CardsRoot.Index = m_Light.Index + 1;
        m_ShownStars = Album.SeenStarPoints - pack.StarPointsGained;
        m_Stars.Label.Text = $"{m_ShownStars:N0}";
    }

    /// <summary>Returns the number of cards in a row and their width. Few cards are wider.</summary>
    static (int Columns, float Width) GridOf(int count) => count > 4 ? (3, 300) : (2, 410);

    static IEnumerable<Vector2> Places(int count)
    {
        var (columns, width) = GridOf(count);
        var rows = (count + columns - 1) / columns;
        for (var i = 0; i < count; i++)
        {
            var inRow = Math.Min(columns, count - i / columns * columns);
            var (x, y) = (i % columns - (inRow - 1) / 2f, (rows - 1) / 2f - i / columns);
            yield return new Vector2(x * (width + c_GapX), y * (width * CollectionCardContainer.Shape + c_GapY) - 12);
        }
    }

    /// <summary>Darkness that covers everything just before the pack bursts open.</summary>
    sealed record Night : Backdrop
    {
        public override void Draw(SKCanvas canvas, float w, float h) => canvas.Fill(Shapes.Box(0, 0, w, h), Palette.Ink, .85f);
    }
}
