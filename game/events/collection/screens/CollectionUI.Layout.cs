/*
 * Builds the node tree of the albums page once, while Refresh and ShowPrize in the other half of
 * the class fill it with data. Two containers share the page: m_Open for players who have the
 * albums and m_Locked for those who have not, and Refresh activates one of them. Labels and icons
 * that start empty or null here get their content there, so a new one needs a line in both halves.
 */
using SkiaSharp;

namespace Marrowick;

public partial class CollectionUI
{
    const float c_ListTop = 672;
    const float c_FirstBook = 18;
    /// <summary>
    /// Refresh places book i in column i % 3 and row i / 3. Book 4 thus lands at x = 30 + 348 = 378
    /// and y = 18 + 346 = 364.
    /// </summary>
    const float c_PitchX = 348, c_PitchY = 346;

    /// <summary>Height that the tabs cover below the list.</summary>
    const float c_Below = 150;

    readonly SeasonPlace m_Place;
    readonly Label m_Round, m_Season, m_Player, m_Level, m_Stars, m_BadgeName;

    /// <summary>Holds everything that shows once the player has the albums.</summary>
    readonly Rect m_Open;
    readonly Rect m_Locked;

    /// <summary>Signs that stand where the purse appears. They fade out for it.</summary>
    readonly Rect m_Tag, m_Clock;

    readonly BaseButton m_Badge, m_Chest;
    readonly ProgressBar m_Bar;

    /// <summary>Badge that shows when the stars are enough for a chest.</summary>
    readonly CountBadge m_VaultMark;

    /// <summary>The two largest parts of the season's prize.</summary>
    readonly IconLabel[] m_Prizes;
    /// <summary>
    /// Refresh destroys and rebuilds the content of this list, so no reference to a book may be
    /// kept across it.
    /// </summary>
    readonly ScrollView m_Books;
    readonly Tips m_Tips;

    /// <summary>
    /// Creates the place first, because the base constructor and m_Place must get the same object.
    /// </summary>
    public CollectionUI() : this(new SeasonPlace()) { }

    CollectionUI(SeasonPlace place) : base(TabPage.Collection, place)
    {
        m_Place = place;
        Add(new Image(Awning.Golden with { Stripe = SKColor.Parse("#FF6F61"), Hem = SKColor.Parse("#B92A48") }, World.Width, 96)).At(0, 0);
        // Stands outside m_Open, so the season's name shows on the locked page, too.
        m_Season = Add(new Label(Letters.Prize(104) with { OutlineWidth = .2f }, "", 620, 130)).At(230, 201);

        m_Open = Add(new Rect().Stretch());
        m_Round = m_Open.Add(new Label(Letters.OnScene(40), "", 560, 60)).At(260, 146);
        m_Open.Add(new SlabButton(Hue.Lagoon, Glyph.Info, 108)).At(30, 40).SetListener(() => UIManager.Ins.OpenUI<CollectionInfoUI>());
        m_Tag = m_Open.Add(new Image(new MoveTag(SKColor.Parse("#B92A48")), 320, 150)).At(380, -20);
        m_Player = m_Tag.Add(new Label(Letters.OnCream(50), "", 280, 60) { Tags = false }).At(20, 32);
        m_Level = m_Tag.Add(new Label(Letters.Note(34), "", 280, 44)).At(20, 88);
        m_Clock = m_Open.Add(new EventClock(Album.GetSeasonRemainingTime, 270)).At(782, 52);

        // Makes room for five rows of three books: 18 + 5 * 346 + 60 = 1808. More than fifteen
        // books would need a taller content.
        m_Books = m_Open.Add(new ScrollView(World.Width, 0, new Rect(World.Width, c_FirstBook + 5 * c_PitchY + 60)));
        m_Books.Stretch(0, c_ListTop, 0, c_Below);

        var prize = m_Open.Add(new Image(new ListRow { Radius = 44 }, 668, 220)).At(30, 442);
        m_Badge = prize.Add(new BaseButton(null, 150, 150)).At(29, 5);
        m_Badge.Add(new Image(new InfoMark(), 48, 48)).At(119, 1);
        m_Badge.SetListener(() => UIManager.Ins.OpenUI<CollectionBadgeUI>());
        m_BadgeName = prize.Add(new Label(Letters.OnCream(30), "", 192, 52) { Wrap = true, LineSpacing = .85f }).At(8, 162);
        // Two x positions make two labels. ShowPrize reads one reward per label, so the prize must
        // hold at least as many rewards as there are positions here.
        m_Prizes = [.. ((float[])[206, 440]).Select(x => prize.Add(new IconLabel(null!, 68, Letters.OnCream(46), 230, 70)).At(x, 25))];
        m_Bar = prize.Add(new ProgressBar(360, 60)).At(202, 124);
        m_Chest = prize.Add(new BaseButton(new ChestIcon(), 152, 152)).At(518, 54);
        m_Chest.SetListener(TellPrizes);

        var vault = m_Open.Add(new SlabButton(new Slab(Hue.Plum) { Radius = 44, Lip = 18 }, 328, 228)).At(722, 442);
        vault.Top.Add(new Image(new StarDoor(), 154, 154)).At(15, -1);
        vault.Top.Add(new Image(new StarIcon(), 44, 44)).At(178, 80);
        m_Stars = vault.Top.Add(new Label(Letters.On(Hue.Plum, 44), "", 88, 50) { Align = Align.Left }).At(234, 80);
        vault.Top.Add(new Label(Letters.On(Hue.Plum, 44), "", 300, 56).Say("Vault")).At(14, 150);
        m_VaultMark = vault.Top.Add(new CountBadge("!") { Position = new Vector2(148, 98) });
        vault.SetListener(() => UIManager.Ins.OpenUI<CollectionVaultUI>().Closed += Refresh);

        m_Locked = Add(new Rect());
        m_Locked.Add(new Image(new RaysLook(18, .3f), 2000, 2000)).Spin();
        AddPack(FoilHue.Silver, -230, 14);
        AddPack(FoilHue.Royal, 230, -14);
        // Comes after the two turned packs, so it lies over them.
        AddPack(FoilHue.Gold, 0, 0);
        m_Locked.Add(new LockedNotice(() => CollectionManager.Ins.Config.MinLevel + 1) { Position = new Vector2(0, -420) });

        m_Tips = Add(new Tips());
        m_Tips.HideWith(m_Books);

        // Lowers a pack by a fifth of its distance from the middle: at x = 230 or -230 it gets y =
        // 84, at x = 0 it gets 130.
        void AddPack(FoilHue hue, float x, float turn) => m_Locked.Add(new Image(new FoilPack(hue), FoilPack.Width * .75f, FoilPack.Height * .75f)
        {
            Position = new Vector2(x, MathF.Abs(x) * -.2f + 130), Rotation = turn,
        });
    }
}
