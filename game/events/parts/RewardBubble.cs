namespace Marrowick;

/// <summary>Bubble with the contents of a chest: pictures and amounts. Packs have a button that explains them.</summary>
public class RewardBubble : Bubble
{
    /// <param name="height">Height of the bubble. Pictures grow with it, as far as all of them find room.</param>
    /// <param name="room">Largest width. With the usual one, the bubble stays on the screen wherever its tip points.</param>
    public RewardBubble(SpeechBubble.Side points, float tip, float height, IReadOnlyList<Reward> rewards, float room = 900)
        : base(MathF.Min(room, (rewards.Count + .2f) * height * .84f), height, points, tip, Hue.Cream)
    {
        var cell = Width / (rewards.Count + .2f);
        float size = cell * .857f, plus = cell * .202f;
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
