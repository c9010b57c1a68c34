using System.Collections.Frozen;
using System.Text.Json.Serialization;

namespace Marrowick;

/// <summary>All topics with their pictures, from content/topics.</summary>
public sealed class TopicCatalogue
{
    /// <summary>Scale of a picture on its card: the usual one, and the largest, which fills the card.</summary>
    const float c_UsualScale = 2, c_LargestScale = 2.5f;

    static readonly Lazy<TopicCatalogue> s_Shipped = new(() => Load(Assets.Path("content/topics/topics.json"), Log.Error));

    readonly FrozenDictionary<string, Topic> m_ByName;

    TopicCatalogue(List<Topic> topics, List<Topic> ordered)
    {
        ListTopic = topics;
        ListTopicOder = ordered.ConvertAll(topic => new TopicOder
        {
            TopicName = topic.TopicName,
            ListImageTopic = [.. topic.ListImageTopic.Select((picture, i) => new OderSprite { Index = i + 1, Sprite = picture })],
        });
        m_ByName = topics.Concat(ordered).ToFrozenDictionary(topic => topic.TopicName);
    }

    /// <summary>All topics that the game comes with. All running games share them, so they must not be changed.</summary>
    public static TopicCatalogue Shipped => s_Shipped.Value;

    public List<Topic> ListTopic { get; }
    public List<TopicOder> ListTopicOder { get; }

    /// <summary>Returns the topic of this name, ordered or not, or null.</summary>
    public Topic? Find(string? name) => name == null ? null : m_ByName.GetValueOrDefault(name);

    public TopicOder? FindOrdered(string? name) => ListTopicOder.Find(topic => topic.TopicName == name);

    /// <summary>Loads all topics. A damaged topic is reported and left out; of the others only wrong pictures are left out.</summary>
    internal static TopicCatalogue Load(string path, Action<string> complain)
    {
        var topics = new List<Topic>();
        var ordered = new List<Topic>();
        var owners = new Dictionary<string, string>();
        Content.ReadRows(path, complain, (name, row) =>
        {
            var entry = Content.As<Entry>(row);
            Action<string> tell = mistake => complain($"{Content.NameOf(path)}: \"{name}\": {mistake}");
            var pictures = PicturesIn(name, entry, owners, tell);
            if (pictures.Count == 0) throw new FormatException("it has no pictures");
            var scales = ScalesIn(entry, tell);
            if (!Pictures.Has(entry.Icon)) tell($"there is no picture \"{entry.Icon}\"");
            if (!Texts.Has($"Topic_{name}")) tell($"it has no title: \"Topic_{name}\" is missing in content/texts/topics.json");
            (entry.Ordered ? ordered : topics).Add(new Topic
            {
                TopicName = name,
                LocalizeName = $"Topic_{name}",
                Hue = TopicHue.Of(topics.Count + ordered.Count),
                IconTopic = new Picture(Pictures.Has(entry.Icon) ? entry.Icon : pictures[0]),
                ListImageTopic = [.. pictures.Select(picture => new Picture(picture) { Scale = scales.GetValueOrDefault(picture, Vector2.One) })],
            });
        });
        return new TopicCatalogue(topics, ordered);
    }

    /// <summary>Returns the pictures of a topic that exist and belong to no other topic.</summary>
    static List<string> PicturesIn(string name, Entry entry, Dictionary<string, string> owners, Action<string> complain)
    {
        var pictures = new List<string>();
        foreach (var picture in entry.Pictures)
            if (!Pictures.Has(picture)) complain($"there is no picture \"{picture}\"");
            else if (!owners.TryAdd(picture, name)) complain($"picture \"{picture}\" belongs to \"{owners[picture]}\" already");
            else pictures.Add(picture);
        return pictures;
    }

    /// <summary>
    /// Returns the scales of pictures that are larger or smaller than others. If a scale has a mistake, the picture has the usual size.
    /// </summary>
    static Dictionary<string, Vector2> ScalesIn(Entry entry, Action<string> complain)
    {
        var scales = new Dictionary<string, Vector2>();
        foreach (var (picture, scale) in entry.IconScale ?? [])
            if (!entry.Pictures.Contains(picture)) complain($"iconScale names \"{picture}\", which is none of its pictures");
            else if (scale is [> 0 and <= c_LargestScale, > 0 and <= c_LargestScale]) scales[picture] = new Vector2(scale[0], scale[1]) / c_UsualScale;
            else complain($"iconScale of \"{picture}\" needs two numbers above 0, {c_LargestScale} at most");
        return scales;
    }

    /// <summary>One topic as it stands in the file. The pictures of an ordered one are listed in their order.</summary>
    /// <param name="IconScale">Width and height of a picture on its card, where they aren't the usual 2.</param>
    sealed record Entry([property: JsonRequired] string Icon, [property: JsonRequired] string[] Pictures, bool Ordered = false,
        Dictionary<string, float[]>? IconScale = null);
}
