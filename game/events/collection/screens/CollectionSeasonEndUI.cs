/*
 * Builds a popup with a small season scene, an album cover and an empty name label, then fills
 * scene and name in Open from the season that has ended and reports to the manager that the player
 * has seen it.
 */
namespace Marrowick;

/// <summary>Tells that the last season is over, and its albums are put away.</summary>
public sealed class CollectionSeasonEndUI : EventPopup
{
    readonly SeasonPlace m_Place;
    readonly Label m_Name;

    public CollectionSeasonEndUI() : base("Album_SeasonOver", "Album_SeasonOverText", Hue.Plum, 1210, 640)
    {
        m_Place = SeasonPlace.In(View);
        Hero.Add(new Image(new AlbumCover(AlbumView.Place.Sea, "octopus", TopicHue.Lagoon, Full: true), 290, 288)).At(325, 262);
        m_Name = Hero.Add(new Label(Letters.On(Hue.Gold, 40), "", 250, 60)).At(345, 430);
        StartButton.Label.Say("Continue");
    }

    protected override string Jingle => AudioControler.SeasonPassEndUIOpen;

    public override void Open()
    {
        base.Open();
        var season = CollectionSeason.Of(CollectionManager.Ins.EndedSeasonMonth);
        // The copy differs in Night alone, so the place shows the season's own scene, but by
        // night.
        m_Place.Show(season.Scene with { Night = true });
        m_Name.Say(season.Name);
        CollectionManager.Ins.MarkSeasonEndSeen();
    }
}
