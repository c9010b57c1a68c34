/*
 * Lays out the calendar screen once, in the constructor, and turns a number of gifts into a value
 * for its bar. s_Ends both places the chests and scales the bar, so the bar reaches a chest just
 * when its gifts are complete. OnCreated then attaches the taps, and Configure fills in what is
 * due.
 */
namespace Marrowick;

public sealed partial class DailyLoginUI
{
    /// <summary>Value of the bar at the start and at each chest, 0 to 1.</summary>
    static readonly float[] s_Ends = [0, .26f, .485f, .71f, .9325f];

    readonly ProgressBar m_Bar;
    readonly CountingLabel m_Count;
    readonly PointClaim[] m_Chests;
    readonly DailyClaim[] m_Days;
    readonly Image m_Hand = new(new Picture("backhand-index-pointing-up"), 190, 190);

    public DailyLoginUI() : base(() => Login.UntilTomorrow, new InfoPanel("HowItWorks",
        (new DailyIcon(), "Daily_Rule1"), (new WeekIcon(), "Daily_Rule2"), (new ChestIcon(), "Daily_Rule3")))
    {
        Clock.SetActive(false);
        Place.Add(new Image(new Sunrise(), 0, 0)).Stretch();
        var morning = Place.Add(new Rect(World.Width, World.Height));
        Ribbon = morning.Add(new Image(new Picture("rooster"), 280, 280) { Pivot = new Vector2(.5f, 0) }).At(400, 30); // where the purse appears

        var board = morning.Add(new Image(new Frame(Hue.Gold) { Radius = 60, Thick = 13, Swell = 4 }, 1020, 278)).At(30, 392);
        m_Bar = board.Add(new ProgressBar(800, 56, Hue.Leaf)).At(180, 140);
        var leaf = board.Add(new Image(new CalendarLeaf(), 118, 126)).At(42, 104);
        m_Count = leaf.Add(new CountingLabel(new TextLook(72, SkiaSharp.SKColor.Parse("#C92C45")), width: 110) { Position = new Vector2(0, -17) });
        // 111 is the bar's left edge, 180, less half a chest's width of 138, which centres each
        // chest on its end value. s_Ends has room for four chests, the number that the config
        // demands.
        m_Chests = [.. Login.Chests.Select((chest, i) => board.Add(new PointClaim(i, chest.LevelOpen)).At(111 + s_Ends[i + 1] * 800, 71))];
        morning.Add(new TitleRibbon(Hue.Coral, "Daily_Gift", 660, 150)).At(210, 274);

        var sheet = morning.Add(new Image(new Frame(Hue.Lagoon) { Radius = 64, Thick = 14, Swell = 5 }, 1020, 1120)).At(30, 738);
        sheet.Add(new Image(new Binding(), 900, 76)).At(60, -34);
        m_Days = [.. Enumerable.Range(0, DailyLoginManger.DaysInWeek)
            .Select(day => sheet.Add(new DailyClaim(day)).At(44 + day % 3 * 316, 70 + day / 3 * 336))];
    }

    /// <summary>Returns the value of the bar after this number of gifts, 0 to 1.</summary>
    static float ShareOf(int gifts)
    {
        var from = 0;
        for (var i = 0; i < Login.Chests.Count; i++)
        {
            var to = Login.Chests[i].LevelOpen;
            // With chests at 7 and 14, ten gifts are 3/7 of the way from .26 to .485, about .356.
            // Without the cast, integer division would drop the fraction.
            if (gifts <= to) return float.Lerp(s_Ends[i], s_Ends[i + 1], (gifts - from) / (float)(to - from));
            from = to;
        }
        return 1;
    }
}
