/*
 * Builds the offer of the season pass in the constructor, with the month's scenery, an open chest,
 * four lines on what the pass brings and a price button, and lets it move in Configure. There the
 * treasures shrink to nothing and the lines slide in, while Burst waits for the chest and then
 * throws the treasures out one by one. A purchase leads through ShowBought to the screen that
 * confirms it.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Offers the season pass: its chest, and what it brings line by line.</summary>
public sealed class SeasonPassPopupUI : EventScreen
{
    const string c_Placement = "popup_SeasonPass";
    const float c_Line = 150;

    /// <summary>Middle of the open chest, from where its treasures jump.</summary>
    static readonly Vector2 s_Mouth = new(540, 560);

    /// <summary>
    /// Place is where the middle of a treasure comes to rest, counted from the top left like
    /// s_Mouth. Burst pairs this table with m_Treasures by index, so its order is also the order of
    /// the jumps.
    /// </summary>
    static readonly (Look Picture, Vector2 Place, float Turn)[] s_Treasures =
    [
        (new CoinIcon(), new(176, 520), 12),
        (new PackIcon(RewardType.Collection_Pack_Gold), new(318, 318), 14),
        (new BoosterIcon(BoosterType.Joker), new(540, 262), 0),
        (new LivesIcon(), new(764, 318), -10),
        (new BoosterIcon(BoosterType.Magnet), new(902, 520), -8),
    ];

    readonly Image m_Chest;
    readonly Rect[] m_Treasures;
    readonly Rect[] m_Lines;

    public SeasonPassPopupUI() : base(Pass.GetRemainingTime, null)
    {
        IsDestroyOnClose = true;
        var month = PassMonth.Of(Pass.Month);
        Place.Add(new Image(PassStage.AtNoon(month), 0, 0)).Stretch();
        m_Treasures = Array.ConvertAll(s_Treasures, AddTreasure);
        m_Chest = Place.Add(new Image(new ChestIcon(Open: true) { Crest = month.Token }, 470, 470)).At(305, 375);
        Ribbon = Clock.At(65, 57);
        Clock.Add(new Label(Letters.OnScene(44), "", 580, 74) { Align = Align.Left }).At(268, 0).Say("Pass_Until");
        var sheet = Place.Add(new Image(new Frame(Hue.Gold), 960, 780)).At(60, 900);
        var frame = UserPofileData.Shipped.PortraitOf(UserProfileManager.Ins.AvatarName, UserProfileManager.ZeltoPassFameName);
        m_Lines = [AddLine(0, new GiftBox(Hue.Coral, Hue.Gold), "Pass_Gain1"), AddLine(1, new CoinPile(), "Pass_Gain2"),
            AddLine(2, new HeartIcon(), "Pass_Gain3", CurrencyManager.PremiumMaxHearts), AddLine(3, frame, "Pass_Gain4")];
        Place.Add(new TitleRibbon(Hue.Gold, "Zelto Pass", 660, 156)).At(210, 812);
        // Bought only changes screens here. The pass itself is activated by the effect that
        // SeasonPassManager registers for the same product.
        Place.Add(new PriceButton(SeasonPassManager.Product, c_Placement, 600, 160)).At(240, 1690).Bought += ShowBought;
        Place.Add(new NoChargeNote()).At(190, 1862);

        Rect AddLine(int number, Look picture, string text, int? amount = null)
        {
            // A row is 16 shorter than c_Line, which leaves the gap between rows. The four tops
            // lie at 116, 266, 416 and 566, so the last row ends at 700 of the sheet's 780.
            var line = sheet.Add(new Image(new ListRow { Radius = 40 }, 860, c_Line - 16)).At(50, 116 + number * c_Line);
            var size = picture is Portrait ? 84 : 108; // smaller, because its frame stands out
            line.Add(new Image(picture, size, size) { Position = new Vector2(-346, 0) });
            line.Add(new Label(Letters.OnCream(44), "", 670, c_Line - 36) { Wrap = true, Align = Align.Left }).At(166, 10).Say(text, amount);
            return line;
        }
    }

    static SeasonPassManager Pass => SeasonPassManager.Ins;

    /// <summary>True if the season is over, so that nobody buys its pass.</summary>
    protected override bool IsOver => Pass.WaitingForRecycle;

    Rect AddTreasure((Look Picture, Vector2 Place, float Turn) treasure)
    {
        var all = Place.Add(new Rect(294, 294));
        all.Add(new Image(new Halo("#FFFBE0", .95f), 294, 294));
        all.Add(new Image(treasure.Picture, 168, 168) { Rotation = treasure.Turn });
        return all;
    }

    protected override void Configure()
    {
        AudioControler.Ins.PlayAudio(AudioControler.SeasonPassPopupUIOpen, .6f);
        // Burst places the treasures only after its first wait, so until then they must have no
        // size.
        foreach (var treasure in m_Treasures) treasure.Zoom = 0;
        for (var i = 0; i < m_Lines.Length; i++) SlideIn(m_Lines[i], .26f + i * .1f);
        m_Chest.PopIn(.45f, 1.15f).Delay(.08f);
        Run(Burst());
    }

    static void SlideIn(Rect line, float delay)
    {
        // Read before the shift, since it is the goal of the slide. A second call during a slide
        // would take a place on the way for the resting place.
        var rest = line.Anchored;
        line.Alpha = 0;
        line.Anchored = rest + new Vector2(48, 0);
        line.FadeTo(1, .38f).Ease(Ease.OutCubic).Delay(delay);
        line.AnchorTo(rest, .38f).Ease(Ease.OutCubic).Delay(delay);
    }

    IEnumerator Burst()
    {
        yield return .45f;
        foreach (var (treasure, (_, place, _)) in m_Treasures.Zip(s_Treasures))
        {
            // Half of the 294 that a treasure measures is 147, so its middle starts in the mouth
            // of the chest.
            treasure.At(s_Mouth.X - 147, s_Mouth.Y - 147);
            // At counts downwards but Anchored upwards, hence the swapped order for Y. The coin
            // with its place at (176, 520) moves by (-364, 40): 364 to the left and 40 up.
            var goal = treasure.Anchored + new Vector2(place.X - s_Mouth.X, s_Mouth.Y - place.Y);
            treasure.ScaleTo(1, .3f).Ease(Ease.OutBack);
            treasure.AnchorTo(goal, .4f).Ease(Ease.OutCubic).OnDone(() => treasure.Bob(10));
            yield return .08f;
        }
    }

    void ShowBought()
    {
        Close(c_FadeTime);
        SeasonPassPremiumPurchaseDoneUI.ShowBought();
    }
}
