/*
 * Builds the two scenes of the mission screen once, each stretched over the whole of Place: the
 * office with chest and missions, and the street with van and gifts. The tabs choose which one
 * ShowTab fades in. Rows get no position here; Sort and PlaceTasks set it whenever a scene is
 * entered or resized.
 */
namespace Marrowick;

public sealed partial class MissionUI
{
    /// <summary>
    /// Distance from the top of Place to the first row of missions and of gifts. PitchOf divides
    /// the height left below it among the rows.
    /// </summary>
    const float c_Letters = 812, c_Tags = 826;

    readonly Rect m_Office, m_Street;
    readonly TabPair m_Tabs;
    readonly Image m_Owl, m_Halo, m_Van;
    readonly Image[] m_Wheels;
    readonly BaseButton m_Chest;
    readonly Image m_Opened;
    readonly ProgressBar m_Done;

    /// <summary>Takes the place of the bar when all missions are done.</summary>
    readonly TextButton m_Open;
    readonly MissionContainer[] m_Missions;
    readonly DailyTaskContainer[] m_Tasks;
    readonly Bubble m_Next;
    readonly Label m_Left;

    public MissionUI() : base(static () => MissionManager.UntilTomorrow, null)
    {
        Clock.At(46, 158); // above the owl and the van
        m_Office = Place.Add(new Rect().Stretch());
        m_Office.Add(new Image(new PostRoom(), 0, 0)).Stretch();
        m_Owl = m_Office.Add(new Image(new Postmaster(), 220, 210) { Pivot = new Vector2(.5f, 0) }).At(110, 390);
        m_Office.Add(new Image(new Picture("postbox"), 230, 230)).At(750, 356);
        m_Halo = m_Office.Add(new Image(new Halo("#FFFBE0", .9f), 520, 520)).At(280, 170);
        m_Chest = m_Office.Add(new BaseButton(new ChestIcon(), 340, 340)).At(370, 236);
        m_Opened = m_Office.Add(new Image(new DoneSeal(), 130, 130)).At(600, 440);
        // Bar and button share this spot, so ShowChest activates just one of them, depending on
        // CanOpenChest.
        var counter = m_Office.Add(new Rect(560, 60)).At(260, 582);
        m_Done = counter.Add(new ProgressBar(560, 60, Hue.Leaf));
        m_Open = counter.Add(new TextButton(Hue.Leaf, "Claim", 300, 108));
        m_Missions = [.. Manager.Missions.Select(mission => m_Office.Add(new MissionContainer(mission, Claim, Go)))];

        m_Street = Place.Add(new Rect().Stretch());
        m_Street.Add(new Image(new PostStreet(), 0, 0)).Stretch();
        var road = m_Street.Add(new Rect { FollowsReader = false }.Stretch());
        m_Van = road.Add(new Image(new PostVan(), 440, 290) { Pivot = new Vector2(.5f, 0) }).At(250, 250);
        // Converts the van's own measures to its width here, 440. Each wheel's middle lies Beside
        // left or right of the van's middle and Axle above its lower edge; half a wheel is taken
        // off because At places the corner.
        var scale = m_Van.Width / PostVan.Wide;
        m_Wheels = [.. new[] { -PostVan.Beside, PostVan.Beside }.Select(x => m_Van
            .Add(new Image(new VanWheel(), PostVan.Wheel * scale, PostVan.Wheel * scale))
            .At(m_Van.Width / 2 + (x - PostVan.Wheel / 2) * scale, m_Van.Height - (PostVan.Axle + PostVan.Wheel / 2) * scale))];
        m_Next = road.Add(new Bubble(290, 130, SpeechBubble.Side.Left, .62f, Hue.Cream)).At(742, 262);
        m_Next.Add(new Label(Letters.Note(36), "", 260, 46)).At(15, 15).Say("Mission_NextGift");
        m_Left = m_Next.Add(new Label(Letters.OnCream(56), "", 260, 70)).At(15, 52);
        // The index must match the gift's place in Tasks, since claiming looks it up there.
        m_Tasks = [.. Manager.Tasks.Select((_, i) => m_Street.Add(new DailyTaskContainer(i, Claim)))];

        m_Tabs = Place.Add(new TabPair("Mission", "Mission_Tasks", 800, 108)).At(140, 674);
    }
}
