namespace Marrowick.Gallery;

/// <summary>Cards and buttons in all their states.</summary>
static class PartsPage
{
    [Page("parts")]
    static void Parts(World world)
    {
        var root = world.Root;
        Look[] cards = [new CardFront("cherries"), new CardFront("cherries", CardShade.Under), new CardFront("cherries", CardShade.Covered), new CardBack(), new CardTitle("red-apple", TopicHue.Coral),
            new CardJoker(), new CardFront("banana", CardShade.PickedUp)];
        for (var i = 0; i < cards.Length; i++) root.Add(new Image(cards[i], 164, 212)).Box(30 + i % 5 * 211, 30 + i / 5 * 288, 164, 212);
        root.Add(new Image(new Slab(Hue.Leaf), 0, 0)).Box(30, 990, 320, 120);
        root.Add(new Image(new Slab(Hue.Leaf) { Pressed = true }, 0, 0)).Box(380, 990, 320, 120);
        root.Add(new Image(new Slab(Hue.Grey), 0, 0)).Box(730, 990, 320, 120);
        root.Add(new Image(new Frame(), 0, 0)).Box(100, 1300, 880, 500);
        root.Add(new Image(new Ribbon(Hue.Coral), 0, 0)).Box(260, 1230, 560, 140);
    }
}
