/*
 * Shows a sample of the party with its running clock, leads on to HolidayPartyUI, and saves on
 * opening that the player was invited.
 */
namespace Marrowick;

/// <summary>Invites to the holiday party, once.</summary>
public sealed class HolidayPartyIntroUI : EventPopup
{
    public HolidayPartyIntroUI() : base("HolidayParty", "HolidayParty_Task", Hue.Coral, 1210, 640)
    {
        View.Add(new Image(new PartyNight(), World.Width, 1920)).At(-82, -640);
        // A fixed number, independent of the player's progress.
        Hero.Add(new Image(new PartyTree(13), 440, 611)).At(250, -40);
        Hero.Add(new Image(new GiftBox(Hue.Gold, Hue.Coral), 200, 200)).At(590, 420);
        Hero.Add(new EventClock(HolidayPartyManager.Ins.GetRemainingTime)).At(52, 58);
        StartButton.SetListener(() =>
        {
            Close(c_FadeTime);
            UIManager.Ins.OpenUI<HolidayPartyUI>();
        });
    }

    public override void Open()
    {
        base.Open();
        // Saved at opening, not at the button, so HolidayPartyButton leads past this popup next
        // time, however it was closed.
        HolidayPartyManager.Ins.MarkIntroShown();
    }
}
