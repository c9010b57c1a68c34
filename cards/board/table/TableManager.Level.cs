namespace Marrowick;

/// <summary>How a level's record becomes docks and cards.</summary>
public sealed partial class TableManager
{
    /// <summary>Puts a level on the cleared board, with its cards as they were dealt.</summary>
    /// <param name="docks">The cards of each dock, bottom card first.</param>
    /// <param name="pack">The draw pile, the next card first.</param>
    public void LayOut(LevelDataBase level, IReadOnlyList<List<DataImportLevel>> docks, List<DataImportLevel> pack)
    {
        NumberDock = level.numberDockNomarl;
        NumberDockTopic = level.numberDockTopic;
        UpdateTable();
        var form = DataGameManager.Ins.DataLockKey.Find(level.NameModKeyLock);
        for (var i = 0; i < Math.Min(ListDockUnlock.Count, docks.Count); i++)
        {
            var dock = ListDockUnlock[i];
            dock.StackCard = level.ListDock[i].StackCard;
            dock.Fill(docks[i], form?.ListDataCardLockKey.FindAll(mode => mode.IndexDock == i) ?? []);
        }
        Pack.ListData = [.. pack];
        Pack.UpdateNumberCount();
        for (var i = 0; i < level.ListDockTopic.Count; i++)
            ListDockTopic[i].TakeStartCards(level.ListDockTopic[i].ListDataInDock.ConvertAll(CardControler.Make));
        SpreadIce(level);
        if (level.Haveladybug) BringLadybug();
        DockBonus.SetActive(LevelManager.Ins.IndexLevel > 0);
    }

    /// <summary>Spreads the level's ice over random topic docks. In the lesson on ice it always covers the second one.</summary>
    void SpreadIce(LevelDataBase level)
    {
        var places = Enumerable.Range(0, ListDockTopicUnlock.Count).ToList();
        var isLesson = LevelManager.Ins.Lesson == ModeLesson.Ice;
        foreach (var dock in level.ListDockTopic)
        {
            if (!dock.LockGlass || places.Count == 0) continue;
            var place = isLesson && places.Contains(1) ? 1 : World.Current.Random.Of(places);
            places.Remove(place);
            Freeze(ListDockTopicUnlock[place], dock.NumberLockGlass);
        }
    }
}
