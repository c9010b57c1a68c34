/*
 * Plays one round of a looping demonstration: three numbered cards go onto their title card in
 * ascending order.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Introduces topics that take their cards only in order.</summary>
public sealed class ModeOderIntrol() : ModeIntrol("OderIile", "Intro_Order")
{
    protected override IEnumerator Show()
    {
        var count = LayTitle("Speed", 0);
        // Three cards, as the base class writes every count as "n/3".
        Image[] cards = [Step(1, "person-walking"), Step(2, "bicycle"), Step(3, "high-speed-train")];
        yield return 1f;
        for (var i = 0; i < cards.Length; i++)
        {
            yield return Collect(cards[i], count, i + 1);
            yield return .35f;
        }
    }

    Image Step(int number, string picture)
    {
        // Numbers 1, 2, 3 give x = -255, 0, 255, a row centred below the title card.
        var card = LayCard(new CardFront(picture, Ordered: true), (number - 2) * 255, -145);
        card.Add(new CountBadge(number.ToString(), 76) { Position = new Vector2(0, 44 - CardBody.Height / 2) });
        return card;
    }
}
