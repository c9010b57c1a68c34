/*
 * Builds the card's parts without picture or text, which Show then fills in, so WinUI can keep its
 * three cards and show other topics on them after each win.
 */
namespace Marrowick;

/// <summary>A completed topic on the win screen: its title card with a check.</summary>
public sealed class TopicCard : Rect
{
    readonly Image m_Card;
    readonly Image m_Icon;
    readonly Label m_Name;
    readonly Label m_Count;

    public TopicCard() : base(CardBody.Width, CardBody.Height)
    {
        m_Card = Add(new Image(null, CardBody.Width, CardBody.Height));
        m_Icon = m_Card.Add(new Image(null, 90, 90) { Position = new Vector2(0, -11.6f) });
        m_Name = m_Card.Add(CardTitle.NameLabel());
        m_Count = m_Card.Add(CardTitle.CountLabel());
        var check = Add(new Image(new Slab(Hue.Leaf) { Radius = 30, Lip = 6, Swell = 0 }, 60, 60) { Position = new Vector2(100, 140) });
        check.Add(new Image(new GlyphIcon(Glyph.Check, Hue.Leaf), 40, 40) { Position = new Vector2(0, 3) });
    }

    /// <summary>
    /// The topic is complete, so one number stands on both sides of the count: 8 cards give "8/8".
    /// </summary>
    public void Show(Topic topic, int cards)
    {
        // Made anew at each call, as the hue depends on the topic and the plain style on the
        // fronts in use.
        m_Card.Look = new CardTitle(null, LevelManager.Ins.HueOf(topic.TopicName)) { Plain = VisualGamePlayManager.Ins.FrontsUse.PlainTitles };
        m_Icon.Look = topic.IconTopic;
        m_Name.Say(topic.LocalizeName);
        m_Count.Text = $"{cards}/{cards}";
    }
}
