namespace Marrowick;

/// <summary>What a chest holds: pictures with their amounts, a plus between them. At a pack the player can ask what it is.</summary>
public class RewardBubble : Bubble
{
    /// <param name="height">Pictures grow with it.</param>
    public RewardBubble(SpeechBubble.Side points, float tip, float height, IReadOnlyList<Reward> rewards)
        : base((rewards.Count + .2f) * height * .84f, height, points, tip, Hue.Cream)
    {
        float cell = height * .84f, size = height * .72f, plus = height * .17f;
        for (var i = 0; i < rewards.Count; i++)
        {
            var x = (i + .6f) * cell;
            var slot = Add(new RewardSlot(rewards[i], size)).At(x - size / 2, (height - size) / 2);
            if (rewards[i].Type.IsPack())
                slot.Add(new PackInfo(size * .4f) { Position = new Vector2(size * .36f) });
            if (i > 0)
                Add(new Image(new GlyphIcon(Glyph.Plus, Hue.Gold) { Face = Hue.Gold }, plus, plus))
                    .At(x - (cell + plus) / 2, (height - plus) / 2);
        }
    }
}
