/*
 * Presents the current season in a popup: the constructor lays out the scene, the clock and the
 * icon of the first gift pack, and Open fills in scene, name and round, then reports the start as
 * seen.
 */
namespace Marrowick;

/// <summary>Presents a new season, or a new round through it. Its first packs come next.</summary>
public sealed class CollectionSeasonStartUI : EventPopup
{
    readonly SeasonPlace m_Place;
    readonly Label m_Round;

    public CollectionSeasonStartUI()
        : base("Album_Title", CollectionManager.Ins.SeasonPhaseDisplayNumber == 1 ? "Album_SeasonStart" : "Album_RoundStart", Hue.Lagoon, 1210, 640)
    {
        m_Place = SeasonPlace.In(View);
        m_Round = Hero.Add(new Label(Letters.OnScene(44), "", 600, 60)).At(170, 104);
        // Hands over the method, not its result, so the clock can ask for the remaining time
        // again.
        Hero.Add(new EventClock(CollectionManager.Ins.GetSeasonRemainingTime)).At(345, 190);
        var gift = CollectionManager.Ins.Config.ResetFirstGiftPack.PackType.AsReward();
        Hero.Add(new Image(new PackIcon(gift), 270, 270) { Rotation = 8 }).At(335, 300);
    }

    protected override string Jingle => AudioControler.SeasonPassEndUIOpen;

    public override void Open()
    {
        base.Open();
        var album = CollectionManager.Ins;
        var season = CollectionSeason.Of(album.SeasonMonth);
        m_Place.Show(season.Scene);
        Frame.Ribbon.Label.Say(season.Name);
        // Round 1 gets the plain title; round 2 gets the numbered text with 2 put in.
        if (album.SeasonPhaseDisplayNumber == 1) m_Round.Say("Album_Title");
        else m_Round.Say("Album_TitleNumber", album.SeasonPhaseDisplayNumber);
        album.MarkSeasonStartSeen();
    }
}
