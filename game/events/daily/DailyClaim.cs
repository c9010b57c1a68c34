/*
 * Draws one day of the gift calendar. The constructor builds the frame, and Show sets its look and
 * rebuilds the rewards, so Slots holds the nodes of the latest Show and must be read after it.
 * Stamp animates the seal, which Show must have made visible.
 */
namespace Marrowick;

/// <summary>A day on the calendar of gifts; the last one is as wide as three.</summary>
public sealed class DailyClaim : BaseButton
{
    public const float Tall = 312;

    const float c_Large = 1.07f;

    readonly int m_Day;
    readonly Rect m_Gift;
    readonly Label m_Title;
    readonly Image m_Seal;

    /// <summary>
    /// Days count from zero. The last tile spans three of 300 plus 32 for the gaps between them:
    /// 932.
    /// </summary>
    public DailyClaim(int day) : base(new Well(44), IsLast(day) ? 932 : 300, Tall)
    {
        m_Day = day;
        m_Gift = Face!.Add(new Rect { Position = new Vector2(0, -26) });
        m_Title = Face.Add(new Label(Letters.OnCream(44), "", Width - 40, 60) { Position = new Vector2(0, 115) }).Say("Daily_Day", day + 1);
        m_Seal = Face.Add(new Image(new DoneSeal(), 108, 108) { Position = new Vector2(0, -12) });
    }

    /// <summary>This day's rewards, each as the node from which it flies to the purse.</summary>
    public IReadOnlyList<Node> Slots => m_Gift.Children;

    static bool IsLast(int day) => day == DailyLoginManger.DaysInWeek - 1;

    public void Show(IReadOnlyList<Reward> rewards, bool isTaken, bool isToday)
    {
        // The order decides: a taken day looks taken even if it is today, and today comes before
        // the last day's own look.
        if (isTaken) Dress(new Well(44), Letters.Note(42));
        else if (isToday) Dress(new OfferPanel(Hue.Gold) { Radius = 50 }, Letters.On(Hue.Gold, 48));
        else if (IsLast(m_Day)) Dress(new OfferPanel(Hue.Plum) { Radius = 50 }, Letters.On(Hue.Plum, 48));
        else Dress(new ListRow { Radius = 44 }, Letters.OnCream(44));
        Face!.Zoom = isToday && !IsLast(m_Day) ? c_Large : 1;
        m_Seal.SetActive(isTaken);
        m_Gift.Alpha = isTaken ? .42f : 1;
        m_Gift.DestroyChildren();
        var (size, apart) = IsLast(m_Day) ? (200, 260) : rewards.Count > 1 ? (142, 134) : (isToday ? 196 : 186, 0);
        // Centres the row: two rewards 134 apart sit at -67 and 67, and a single one at 0.
        for (var i = 0; i < rewards.Count; i++)
            m_Gift.Add(new RewardSlot(rewards[i], size) { Position = new Vector2((i - (rewards.Count - 1) / 2f) * apart, 0) });
    }

    void Dress(Look face, TextLook title) => (Face!.Look, m_Title.Look) = (face, title);

    public void Stamp()
    {
        m_Seal.Zoom = 2.4f;
        m_Seal.ScaleTo(1, .3f).Ease(Ease.OutBack);
    }
}
