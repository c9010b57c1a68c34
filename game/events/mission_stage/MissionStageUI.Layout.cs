/*
 * Builds the fixed tree of the screen once, in the constructor: pictures, tabs, mission rows,
 * chests and the bar. Stages count from 1 but the arrays from 0, so a lookup by stage takes stage
 * - 1. Slide and Refresh later set what depends on the selected stage, such as the scale of the
 * pictures and the place of the open tab.
 */
namespace Marrowick;

public sealed partial class MissionStageUI
{
    /// <summary>Distance from one picture to the next. The neighbours just look in at both edges of the screen.</summary>
    const float c_Apart = 808;

    /// <summary>
    /// Scale of each picture that isn't selected. Slide eases between this and 1.
    /// </summary>
    const float c_Small = .89f;

    readonly Rect m_Pictures;
    readonly MissionStageJigsawView[] m_Jigsaws;
    readonly BaseButton[] m_Tabs;
    readonly Image m_OpenTab;
    readonly Label m_OpenText;
    readonly MissionStageMissionContainer[] m_Rows;
    readonly BaseButton[] m_Chests;
    readonly ProgressBar m_Bar;

    public MissionStageUI() : base("MissionStage", Hue.Gold, Season.GetRemainingTime,
        (new PuzzlePiece(), "MissionStage_Rule1"), (new ChestIcon(), "MissionStage_Rule2"), (new DoneSeal(), "MissionStage_Rule3"))
    {
        Place.Add(new Image(new AtticRoom(), 0, 0)).Stretch();
        var room = Place.Add(new Rect(World.Width, 1920));
        room.SetAnchor(.5f, .6f).Anchored = new Vector2(0, -192);
        room.Add(new Image(new Easel(), 640, 700)).At(220, 150);
        m_Pictures = room.Add(new Rect(World.Width, MissionStageJigsawView.Tall)).At(0, 212);
        // Stage 1 lies at 0, stage 3 at 2 * 808 = 1616. Slide moves the parent to minus that X, so
        // a picture must keep its place.
        m_Jigsaws = [.. Stages.Select(stage => m_Pictures.Add(new MissionStageJigsawView(stage) { Position = new Vector2((stage - 1) * c_Apart, 0) }))];
        room.Add(new Image(new Frame(Hue.Gold) { Radius = 54, Swell = 5, Thick = 14 }, 1020, 640)).At(30, 892);
        m_Tabs = [.. Stages.Select(stage => room.Add(new BaseButton(new SheetTab(Hue.Gold), 188, 76) { SizeClick = .95f }).At(52 + (stage - 1) * 197, 816))];
        foreach (var stage in Stages)
        {
            m_Tabs[stage - 1].Add(new Label(Letters.On(Hue.Gold, 40), "", 164)).Say("MissionStage_Tab", stage);
            // Each pass of foreach has its own stage, so the listener keeps the right number. The
            // counter of a for loop would be shared.
            m_Tabs[stage - 1].SetListener(() => SelectStage(stage));
        }
        m_OpenTab = room.Add(new Image(new SheetTab(Hue.Gold, Open: true), 188, 134));
        m_OpenText = m_OpenTab.Add(new Label(Letters.OnCream(46), "", 164) { Position = new Vector2(0, 14) });
        // GetValues sorts the slots by number, which lets TellAbout find a row with (int)slot.
        m_Rows = [.. Enum.GetValues<MissionStageMissionSlot>().Select(slot => new MissionStageMissionContainer(slot, () => Tap(slot)))];
        for (var i = 0; i < m_Rows.Length; i++) room.Add(m_Rows[i]).At(66, 926 + i * 146);
        var floor = Place.Add(new Rect(World.Width, 320));
        floor.SetAnchor(.5f, 0).Anchored = new Vector2(0, 160);
        floor.Add(new Image(new Shelf(), World.Width, 40)).At(0, 192);
        m_Chests = [.. Stages.Select(stage => floor.Add(new BaseButton(ChestOf(stage), 190, 190)).At(37 + (stage - 1) * 204, 3))];
        m_Bar = floor.Add(new ProgressBar(960, 44)).At(60, 254);
        Clock.SetAnchor(.5f, .6f).Anchored = new Vector2(0, 556);
    }

    static IEnumerable<int> Stages => Enumerable.Range(1, MissionStageDataConfig.StageCount);

    /// <summary>
    /// Stages 1 and 2 get bronze, 3 and 4 silver, later ones gold.
    /// </summary>
    static ChestIcon ChestOf(int stage) => new(stage < 3 ? ChestIcon.Metal.Bronze : stage < 5 ? ChestIcon.Metal.Silver : ChestIcon.Metal.Gold);
}
