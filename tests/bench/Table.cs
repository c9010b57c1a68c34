/*
 * Fills a world with the managers, docks and cards of a full board, so that drawing it can be
 * measured. The constructor adds the managers to the root, then the table, then the cards as
 * children of the table, and places them with a first Move. After that the caller calls Move
 * before a frame, and the world's clock decides where the cards are.
 */
namespace Marrowick.Bench;

/// <summary>The busiest picture of the game: five topic docks, five docks, and sixty cards that all move at once.</summary>
sealed class Table
{
    const int c_Cards = 60;

    static readonly string[] s_Pictures = ["croissant", "red-apple", "tropical-fish", "flying-saucer", "banana", "teapot"];

    readonly World m_World;
    readonly List<CardControler> m_Cards = [];

    public Table(World world)
    {
        m_World = world;
        var catalogue = world.Root.Add(new DataGameManager());
        catalogue.ListTopic.Add(new Topic { TopicName = "Fruit", IconTopic = new Picture("red-apple", false) });
        world.Root.Add(new GameSave());
        world.Root.Add(new LevelManager());
        world.Root.Add(new FirebaseManager());
        world.Root.Add(new VisualGamePlayManager());
        world.Root.Add(new GameManager());
        world.Root.Add(new BoardGround());
        var table = world.Root.Add(new TableManager { NumberDock = LevelDataBase.MostDocks, NumberDockTopic = LevelDataBase.MostDocks });
        table.UpdateTable();
        for (var i = 0; i < c_Cards; i++)
        {
            var data = new DataImportLevel { StateCard = StateCard.Nomarl, SelectedTopic = "Fruit", NameSprite = s_Pictures[i % s_Pictures.Length] };
            m_Cards.Add(table.Add(CardControler.Make(data)));
        }
        Move();
    }

    /// <summary>Moves every card a little further on its own circle.</summary>
    public void Move()
    {
        var time = (float)m_World.Clock.Time;
        for (var i = 0; i < c_Cards; i++)
        {
            // Five columns and twelve rows: card 7 is in column 2 of row 1, so it moves around x 0
            // and y 7.5. Adding i to the angle keeps neighbours out of step.
            var (column, row) = (i % 5, i / 5);
            m_Cards[i].Position = new Vector2((column - 2) * 3 + MathF.Sin(time * 3 + i) * .5f, 9 - row * 1.5f + MathF.Cos(time * 2 + i) * .5f);
        }
    }
}
