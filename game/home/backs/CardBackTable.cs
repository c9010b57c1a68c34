namespace Marrowick;

/// <summary>A column and a pile of cards, to see a back where it will lie.</summary>
public class CardBackTable : Rect
{
    const float c_Turning = .11f;
    const float c_Apart = .05f;
    const int c_Open = 3;

    /// <summary>Cards of the column, the last of them open, then those of the pile.</summary>
    readonly List<Image> m_Cards = [];

    public CardBackTable(float width, float height) : base(width, height)
    {
        FollowsReader = false;
        Add(new Image(new FramedView(new Ground(LevelTheme.Normal), Hue.Lagoon) { Thick = 8, Radius = 56 }, width, height));
        for (var i = 0; i <= c_Open; i++) m_Cards.Add(Add(new Image(null, 216, 279)).At(150, 46 + i * 56));
        for (var i = 4; i >= 0; i--) m_Cards.Add(Add(new Image(null, 240, 310)).At(500, 110 + i * 8));
    }

    /// <summary>Returns the look of one card. Only the top of the pile shows its golden disc.</summary>
    Look LookOf(int place, CardBack back) =>
        place == c_Open ? new CardFront("strawberry") { Frame = back.Frame } : back with { Disc = place == m_Cards.Count - 1 };

    public void Show(CardBack back)
    {
        for (var i = 0; i < m_Cards.Count; i++) m_Cards[i].Look = LookOf(i, back);
    }

    /// <summary>Turns all cards round to this back, one after the other.</summary>
    public void TurnTo(CardBack back)
    {
        for (var i = 0; i < m_Cards.Count; i++)
        {
            var card = m_Cards[i];
            var look = LookOf(i, back);
            card.Rest();
            new Sequence()
                .Wait(i * c_Apart)
                .Append(card.ScaleTo(new Vector2(0, 1.04f), c_Turning).Ease(Ease.InQuad))
                .Call(() => card.Look = look)
                .Append(card.ScaleTo(Vector2.One, c_Turning * 1.6f).Ease(Ease.OutBack))
                .On(card);
        }
    }
}
