/*
 * Builds the popup from the manager's state at construction, and saves on opening that it was
 * seen, which turns CanShowEndSummary false.
 */
namespace Marrowick;

/// <summary>Says that the holiday party is over, and how many presents the player has opened.</summary>
public sealed class HolidayPartyEndSummaryUI : EventPopup
{
    public HolidayPartyEndSummaryUI() : base("HolidayParty", "HolidayParty_Over", Hue.Coral, 1210, 640)
    {
        View.Add(new Image(new PartyNight(), World.Width, 1920)).At(-82, -640);
        // Tree and label take the same count: with 3 of 12 presents open, the tree gets 3 and the
        // label reads 3/12.
        Hero.Add(new Image(new PartyTree(Party.Claimed), 440, 611)).At(130, -40);
        Hero.Add(new Image(new GiftBox(Hue.Gold, Hue.Coral), 250, 250)).At(590, 190);
        Hero.Add(new Label(Letters.Prize(96), $"{Party.Claimed}/{Party.Milestones.Count}", 300, 120)).At(565, 430);
        StartButton.Label.Say("Continue");
    }

    static HolidayPartyManager Party => HolidayPartyManager.Ins;

    public override void Open()
    {
        base.Open();
        Party.MarkEndSummaryShown();
    }
}
