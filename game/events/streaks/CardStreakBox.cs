/*
 * Plays a change of the card streak on a row with one card and one rose for each multiplier. Win
 * and Loss first set the row to the old streak without motion, wait, and then share Hop, which
 * moves the bee and redraws the row with Show.
 */
using System.Collections;

namespace Marrowick;

/// <summary>The card streak below the win or lose popup. A win moves the bee one card on, a loss back to the first.</summary>
public sealed class CardStreakBox : ResultBox
{
    const float c_CardTall = 152;

    readonly StreakCard[] m_Cards;
    readonly Image[] m_Roses;
    readonly Label m_Multiplier;
    readonly FlyingBee m_Bee;

    public CardStreakBox() : base(ResultPlate.Garden, Streak.GetRemainingTime)
    {
        // The manager clamps the streak to the multipliers, so it can index these arrays directly.
        var count = Streak.Config.Multipliers.Count;
        m_Cards = [.. Enumerable.Range(0, count).Select(i => Add(new StreakCard(i, 118, c_CardTall)).At(44 + i * 132, 66))];
        m_Roses = [.. Enumerable.Range(0, count).Select(i => Add(new Image(null, 84, 84)).At(61 + i * 132, 194))];
        m_Multiplier = Add(new Label(Letters.Prize(92), "", 190) { Position = new Vector2(342, 3) });
        m_Bee = Add(new FlyingBee(164));
    }

    static CardStreakManager Streak => CardStreakManager.Ins;

    /// <summary>
    /// Follows the card as it stands now: y is 52 + 76 + 74 = 202 for the raised one, 216 for
    /// others.
    /// </summary>
    Vector2 PlaceOf(int streak) => m_Cards[streak].Position + new Vector2(2, c_CardTall / 2 + 74);

    void Show(int streak)
    {
        for (var i = 0; i < m_Cards.Length; i++)
        {
            m_Cards[i].At(44 + i * 132, i == streak ? 52 : 66);
            m_Cards[i].State = StreakCard.StateOf(i, streak);
            m_Roses[i].Look = new Rose(i < streak ? Rose.State.Open : i == streak ? Rose.State.Here : Rose.State.Bud);
        }
        m_Multiplier.Text = $"x{Streak.GetMultiplierNumber(streak)}";
    }

    protected override IEnumerator Win()
    {
        var streak = Streak.CurrentWinStreak;
        // At the highest multiplier both numbers are equal, and the bee hops on the spot.
        Show(Streak.StreakBeforeWin);
        m_Bee.Position = PlaceOf(Streak.StreakBeforeWin);
        yield return .75f;
        yield return Hop(streak);
    }

    /// <summary>The roses close from the right, then the bee falls back.</summary>
    protected override IEnumerator Loss()
    {
        // Has to be read before CountLoss sets it to 0, or no rose would close.
        var streak = Streak.CurrentWinStreak;
        Show(streak);
        m_Bee.Position = PlaceOf(streak);
        yield return .75f;
        // Stops before rose 0, where the bee lands: a streak of 3 closes 3, 2, 1.
        for (var i = streak; i > 0; i--)
        {
            m_Roses[i].Look = new Rose(Rose.State.Bud);
            m_Roses[i].PunchScale(-.25f, .2f, 2);
            yield return .1f;
        }
        AudioControler.Ins.PlayAudio(AudioControler.ZeltoUp);
        yield return Hop(0);
    }

    IEnumerator Hop(int streak)
    {
        m_Bee.HopTo(PlaceOf(streak), 60, .5f);
        // As long as the hop, so the row changes when the bee lands.
        yield return .5f;
        AudioControler.Ins.PlayAudio(AudioControler.ZeltoDown);
        Show(streak);
        m_Roses[streak].PopIn(.35f);
        m_Multiplier.PunchScale(.3f, .35f, 4);
    }
}
