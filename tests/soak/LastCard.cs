namespace Marrowick.Soak;

/// <summary>Makes levels in which only the last card is left to play, so that a win takes a single move.</summary>
static class LastCard
{
    static readonly Table s_Table = new();

    /// <summary>Saves such a board for the next level. PLAY goes on with it.</summary>
    public static void Save()
    {
        var topic = DataGameManager.Ins.ListTopic[0];
        var cards = topic.ListImageTopic.Take(4).Select(picture => Card(StateCard.Nomarl, picture.Name)).ToList();
        var level = LevelManager.Ins;
        World.Current.Prefs.Set("STATE_GAME_JSON", JsonText.Write(new CurrenStateGame
        {
            CurrenIndexGame = level.IndexLevel, RealIndexGame = level.RealIndexLevel, CurrenStepMove = 9, MaxStepMove = 60, MoveUse = 51,
            ListStateCardInDock = [new DockState { ListCardInDock = [cards[0]] }],
            ListDataInDockTopic = [new DockTopicState { TopicIndock = topic, ListCardInDock = [Card(StateCard.Icon, ""), .. cards[1..]] }],
        }));

        StateCardInDock Card(StateCard kind, string picture) => new()
        {
            Open = true, Data = new DataImportLevel { StateCard = kind, SelectedTopic = topic.TopicName, NameSprite = picture, NumberCardTopic = 4 },
        };
    }

    /// <summary>Puts such a board into play at once, wherever the player is.</summary>
    public static void Lay()
    {
        Save();
        s_Table.Game.LoadLevel(LevelManager.Ins.RealIndexLevel, true);
        if (s_Table.Game.newLoadLevel) throw new InvalidOperationException("the board was refused");
    }

    /// <summary>Plays the last card, which wins the level.</summary>
    public static void Play()
    {
        if (!s_Table.Game.Hand.PickFromDock(s_Table.Docks[0])) throw new InvalidOperationException("the last card can't be picked");
        s_Table.Game.Hand.DropOn(s_Table.TopicDocks[0]);
    }
}
