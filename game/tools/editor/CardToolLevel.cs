namespace Marrowick;

/// <summary>Button of the level editor that shows a card, or a topic as its title card.</summary>
public sealed class CardToolLevel : BaseButton
{
    public CardToolLevel(DataImportLevel card, float width) : base(LookOf(card), width, HeightOf(width)) { }

    /// <summary>Shows a topic as its title card with the name below, which is golden if the topic is selected.</summary>
    public CardToolLevel(string topic, float width, bool chosen) : this(new DataImportLevel { StateCard = StateCard.Icon, SelectedTopic = topic }, width)
    {
        var letters = chosen ? Letters.On(Hue.Gold, Letters.Least) : Letters.OnCream(Letters.Least);
        var name = chosen ? Add(new Image(new Slab(Hue.Gold) { Lip = 6 }, width + 20, 46)) : Add(new Rect(width + 20, 46));
        name.Position = new Vector2(0, -HeightOf(width) / 2 - 26);
        name.Add(new Label(letters, topic, width + 10, 40));
    }

    public static float HeightOf(float width) => width * 1.29f;

    public static Look LookOf(DataImportLevel card, bool covered = false)
    {
        var topic = DataGameManager.Ins.GetTopicByname(card.SelectedTopic);
        if (card.StateCard == StateCard.Icon) return new CardTitle((topic.IconTopic as Picture)?.Name, topic.Hue, covered, card.TopicOder);
        var picture = Pictures.Has(card.NameSprite ?? "") ? card.NameSprite : null;
        var scale = DataGameManager.Ins.GetSprite(card.SelectedTopic, picture)?.Scale ?? Vector2.One;
        return new CardFront(picture, covered ? CardShade.Covered : CardShade.Pickable, card.TopicOder) { Scale = scale };
    }
}
