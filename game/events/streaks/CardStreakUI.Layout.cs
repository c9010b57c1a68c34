/*
 * Builds the parts of the screen once, with a row for each prize and a card for each multiplier,
 * then leaves their state to Configure. Configure calls PlaceHand, which lays out the fan again
 * for the current streak.
 */
namespace Marrowick;

public sealed partial class CardStreakUI
{
    /// <summary>Upper edge of the list of prizes, behind the bar.</summary>
    const float c_ListTop = 827;

    /// <summary>Degrees between two cards of the fan.</summary>
    const float c_Turn = 13;
    /// <summary>
    /// Distance from the centre of the fan's circle to a card's anchor point.
    /// </summary>
    const float c_Radius = 760;

    readonly StreakCard[] m_Hand;
    readonly FlyingBee m_Bee;
    readonly BaseButton m_HandArea, m_NextArea;
    readonly ProgressBar m_Bar;
    readonly RewardSlot m_Next;
    readonly ScrollView m_List;
    readonly CardStreakRow[] m_Rows;

    public CardStreakUI() : base("Card_Streak", Hue.Rose, Streak.GetRemainingTime,
        (new Bee(), "CardStreak_Rule1"), (new CoinIcon(), "CardStreak_Rule2"), (new Rose(Rose.State.Bud), "CardStreak_Rule3"))
    {
        Place.Add(new Image(new RoseGarden(), 0, 0)).Stretch();
        m_List = Place.Add(new ScrollView(0, 0, new Column(46) { FitsHeight = true, Padding = (0, 97, 0, 120) }));
        m_List.Stretch(0, c_ListTop);
        m_Rows = [.. Streak.Ladder.Select((prize, index) => m_List.Content.Add(new CardStreakRow(index, prize.reward)))];
        m_Hand = [.. Enumerable.Range(0, Streak.Config.Multipliers.Count).Select(i => Place.Add(new StreakCard(i, 200, 258)))];
        m_Bee = Place.Add(new FlyingBee(210));
        m_HandArea = Place.Add(new BaseButton()).Box(80, 400, 920, 370);
        m_Bar = Place.Add(new ProgressBar(590, 62, Hue.Rose)).At(186, 796);
        m_NextArea = Place.Add(new BaseButton(new Milestone(Hue.Gold), 148, 148)).At(750, 748);
        // Holds only a default reward until Configure shows the one of the current target.
        m_Next = m_NextArea.Add(new RewardSlot(default, 124)).At(12, 10);
    }

    /// <summary>Places the cards in a fan. The current one stands out, with the bee above it.</summary>
    void PlaceHand(int streak)
    {
        for (var i = 0; i < m_Hand.Length; i++)
        {
            // Counts from the middle of the hand, so the fan is symmetric: five cards would turn
            // by -26, -13, 0, 13 and 26 degrees.
            var turn = (i - (m_Hand.Length - 1) / 2f) * c_Turn;
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            var reach = i == streak ? c_Radius + 16 : c_Radius;
            // Subtracting the radius puts an upright card at -540. The current one reaches 16
            // further out and lands at -524.
            m_Hand[i].SetAnchor(.5f, 1).Anchored = new Vector2(sin * reach, cos * reach - c_Radius - 540);
            m_Hand[i].Rotation = -turn;
            m_Hand[i].State = StreakCard.StateOf(i, streak);
        }
        // Has to follow the loop, which sets the anchor read here. The streak must be a valid
        // index into the hand.
        m_Bee.SetAnchor(.5f, 1).Anchored = m_Hand[streak].Anchored + new Vector2(6, 198);
    }
}
