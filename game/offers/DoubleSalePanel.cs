namespace Marrowick;

/// <summary>One half of the double sale: a present, what is in it, and room for a button below.</summary>
public class DoubleSalePanel : Rect
{
    const float c_Slot = 156;

    /// <summary>Upper edge and height of the area for rewards, between present and button.</summary>
    const float c_Top = 350, c_Room = 534;

    readonly Image m_Gift;

    public DoubleSalePanel(Hue ground, Hue paper, IReadOnlyList<Reward> rewards) : base(424, 1066)
    {
        Add(new Image(new OfferPanel(ground) { Height = .17f }, Width, Height));
        m_Gift = Add(new Image(new GiftBox(paper, Hue.Gold), 310, 310)).At(57, 15);
        var rows = (rewards.Count + 1) / 2;
        var pitch = MathF.Min(c_Room / rows, 210);
        var top = c_Top + (c_Room - rows * pitch + pitch - c_Slot) / 2;
        for (var i = 0; i < rewards.Count; i++)
            Add(new RewardSlot(rewards[i], c_Slot)).At(38 + i % 2 * 192, top + i / 2 * pitch);
    }

    public T AddButton<T>(T button) where T : Rect => Add(button).At(36, Height - 162);

    public void Hop()
    {
        m_Gift.Rest().PunchScale(new Vector2(.08f, -.08f), .5f, 4);
    }
}
