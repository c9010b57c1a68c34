/*
 * Converts the next wild card into stars as soon as it opens, and shows card and amount side by
 * side. The button merely closes the popup, so the stars are already won by then. Open stores the
 * amount in m_Won, and Close uses it for the stars that fly to the album tab.
 */
namespace Marrowick;

/// <summary>Turns a wild card into stars for the vault, because no card is missing that it could become.</summary>
public sealed class CollectionWildCardConvertStarUI : PopupUI
{
    readonly Image m_Wild;
    readonly Image m_Star;
    readonly Label m_Stars;
    int m_Won;

    public CollectionWildCardConvertStarUI() : base("Wild_Title", 860, 900, Hue.Plum)
    {
        Sheet.Add(new Image(new OfferPanel(Hue.Rose), 740, 424)).At(60, 108);
        m_Wild = Sheet.Add(new Image(null, 260, 346)).At(130, 150);
        Sheet.Add(new Image(new GlyphIcon(Glyph.Next, Hue.Gold) { Face = Hue.Gold }, 90, 90)).At(410, 278);
        m_Star = Sheet.Add(new Image(new GemStar(), 220, 220)).At(520, 190);
        m_Stars = Sheet.Add(new Label(Letters.Prize(110), "", 260, 130)).At(500, 380);
        Sheet.Add(new Label(Letters.OnCream(), "", 740, 140) { Wrap = true }).At(60, 545).Say("Wild_Stars");
        Sheet.Add(new TextButton(Hue.Leaf, "Lovely", 460, 150)).At(200, 700).SetListener(() => Close(c_FadeTime));
    }

    public override void Open()
    {
        base.Open();
        // Null, when no wild card is waiting, counts as a plain one.
        var isGold = CollectionManager.Ins.NextWildCard ?? false;
        m_Wild.Look = new WildCard(isGold);
        Frame.Ribbon.Label.Say(isGold ? "Wild_GoldTitle" : "Wild_Title");
        m_Won = CollectionManager.Ins.ConvertWildCard(isGold);
        m_Stars.Text = $"+{m_Won}";
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
    }

    /// <summary>Closes the popup. The stars fly off to the tab of the albums.</summary>
    public override void Close(float delayTime)
    {
        // Sends the stars before the base closes, while m_Star still has its place on screen. A
        // close without delay, a second close or a win of zero sends none.
        if (delayTime > 0 && !Leaving && m_Won > 0)
            HomeTab.Ins.FlyToAlbum(new GemStar(), m_Star.WorldPosition, m_Won, AudioControler.StreakObjectTouch);
        base.Close(delayTime);
    }
}
