/*
 * Builds the scene in the constructor and keeps in fields what changes later. Configure fills
 * these from the manager's state, and ShowWay shows or hides the bar every second. Taps on the
 * gift or the prize end in TellAboutNext.
 */
namespace Marrowick;

public sealed partial class HolidayPartyUI
{
    /// <summary>
    /// Unwrap reads its size to prepare the tree with one more present before that is claimed.
    /// </summary>
    readonly Image m_Tree;
    readonly BaseButton m_Gift;

    /// <summary>Bar and prize of the next present. Once all are open, a text takes their place.</summary>
    readonly Rect m_Way;
    readonly ProgressBar m_Bar;
    readonly RewardSlot m_Prize;
    readonly Label m_Done;

    public HolidayPartyUI() : base(Party.GetRemainingTime, new InfoPanel("HowItWorks", (new Picture("star"), "HolidayParty_Rule1"),
        (new Picture("trophy"), "HolidayParty_Rule2"), (new GiftBox(Hue.Gold, Hue.Coral), "HolidayParty_Rule3")))
    {
        Place.Add(new Image(new PartyNight(), 0, 0)).Stretch();
        m_Tree = Place.Add(new Image(new PartyTree(Party.Claimed), 788, 1094)).At(146, 306);
        // The first number is the turn. Guests start after 1 + 3 × turn seconds, so those at 168,
        // 728, 352 and 910 hop at 1, 4, 7 and 10, changing sides.
        AddGuest(new PartyGuest(0, "penguin", 210, Hue.Coral, new Vector2(-24, 12), 4), 168, 1486);
        AddGuest(new PartyGuest(2, "rabbit", 200, Hue.Gold, new Vector2(-18, 66), -10), 352, 1546);
        m_Gift = Place.Add(new BaseButton(new GiftBox(Hue.Gold, Hue.Coral), 262, 262)).At(409, 1303);
        AddGuest(new PartyGuest(1, "hedgehog", 190, Hue.Lagoon, new Vector2(-14, 74), -4), 728, 1546);
        AddGuest(new PartyGuest(3, "owl", 210, Hue.Leaf, new Vector2(0, 24), 0), 910, 1486);
        var sky = Place.Add(new Rect()).SetAnchor(.5f, 1);
        sky.Add(new Particles(Effects.FallingFrom([new Speck(Speck.Kind.Dot, "#FFFFFF")])) { Position = new Vector2(0, 40) }).Play();
        m_Way = Place.Add(new Rect(World.Width, 236)).At(0, 1618);
        m_Bar = m_Way.Add(new ProgressBar(740, 88, Hue.Coral)).At(76, 88);
        var next = m_Way.Add(new BaseButton(new Milestone(Hue.Gold), 236, 236)).At(766, 0);
        // Empty until Configure shows the next reward.
        m_Prize = m_Way.Add(new RewardSlot(default, 196)).At(786, 20);
        m_Done = Place.Add(new Label(Letters.OnScene(64), "", 960, 200) { Wrap = true }.Say("HolidayParty_Done")).At(60, 1640);
        foreach (var button in (BaseButton[])[m_Gift, next]) button.SetListener(() => TellAboutNext(button));
        Ribbon = Add(new TitleRibbon(Hue.Coral, "HolidayParty", 620, 136)).At(230, 40);
    }

    /// <summary>
    /// Takes the middle of the guest's lower edge: size 210 at (168, 1486) puts the corner at (63,
    /// 1276).
    /// </summary>
    void AddGuest(PartyGuest guest, float x, float foot) => Place.Add(guest).At(x - guest.Width / 2, foot - guest.Height);
}
