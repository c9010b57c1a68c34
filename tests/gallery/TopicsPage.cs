/*
 * Draws the topics as title cards with their pictures, thirty to a page, after adding just the
 * managers listed here instead of starting the game.
 */
namespace Marrowick.Gallery;

/// <summary>All topics of the game: title card and pictures.</summary>
static class TopicsPage
{
    const int c_OnPage = 30;

    [Page("topics", 0, Width = 2160, Height = 3840)]
    [Page("topics-2", 1, Width = 2160, Height = 3840)]
    [Page("topics-3", 2, Width = 2160, Height = 3840)]
    static void Topics(World world, int page)
    {
        var root = world.Root;
        root.Add(new DataGameManager());
        root.Add(new GameSave());
        root.Add(new LevelManager());
        root.Add(new VisualGamePlayManager());
        root.Add(new Image(new Ground(LevelTheme.Normal), 0, 0)).Stretch();
        var all = TopicCatalogue.Shipped.ListTopic.Select(topic => topic.TopicName)
            .Concat(TopicCatalogue.Shipped.ListTopicOder.Select(topic => topic.TopicName));
        // Page 2 skips 60 topics and takes the next 30, so three pages reach 90 topics; more would
        // need another Page line.
        var topics = all.Skip(page * c_OnPage).Take(c_OnPage).ToList();
        var table = root.Add(new Node { Zoom = TableManager.Unit * .47f });
        for (var i = 0; i < topics.Count; i++)
        {
            var (x, y) = (i % 2 * 540, i / 2 * 128);
            var pictures = TopicCatalogue.Shipped.Find(topics[i])!.ListImageTopic;
            // Positions count from the middle with y upwards, and are divided by the zoom because
            // the table scales them again: the first card is meant for -485, 896.
            table.Add(CardControler.Make(new DataImportLevel { StateCard = StateCard.Icon, SelectedTopic = topics[i], NumberCardTopic = pictures.Count }))
                .Position = new Vector2(x + 55 - 540, 960 - y - 64) / table.Zoom;
            // Six pictures to a row: picture 7 sits 70 right of and 60 below picture 0.
            for (var p = 0; p < pictures.Count; p++) root.Center(pictures[p], x + 135 + p % 6 * 70, y + 34 + p / 6 * 60, 54);
        }
        world.Run(.4f);
    }
}
