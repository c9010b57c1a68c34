namespace Marrowick;

public static partial class Cheats
{
    static readonly TimeSpan s_Soon = TimeSpan.FromSeconds(10);

    static Clock Clock => World.Current.Clock;
    static CloudSaveManager Save => CloudSaveManager.Ins;
    static LevelManager Level => LevelManager.Ins;
    static GamePlayManager Board => GamePlayManager.Ins;
    static LocalAppStore AppStore => (LocalAppStore)Services.Current.AppStore;

    static void Repeat(int times, Action step) => Repeat(Enumerable.Range(0, times), _ => step());

    static void Repeat<T>(IEnumerable<T> all, Action<T> step)
    {
        foreach (var one in all) step(one);
    }

    /// <summary>Opens a screen after closing the cheats, which would cover it.</summary>
    static void InSight(Action open)
    {
        UIManager.Ins.CloseUI<CheatUI>();
        open();
    }

    // Levels

    /// <summary>Closes all screens and returns home.</summary>
    static HomeUI ComeHome()
    {
        var open = World.Current.FindAll<UICanvas>().Where(static screen => screen.Active && screen is not MarketPage).ToList();
        foreach (var screen in open) screen.CloseDirectly();
        GameManager.Ins.GoHome();
        return UIManager.Ins.GetUI<HomeUI>();
    }

    static void GoTo(int number)
    {
        SetLevel(number);
        ComeHome();
    }

    static void Play(int number)
    {
        GoTo(number);
        Board.EventStartGame();
    }

    /// <summary>Sets the player's level. If it is lower than before, the journey is reset as well.</summary>
    static void SetLevel(int number)
    {
        var index = Math.Max(0, number - 1);
        string[] unknown = index < Level.IndexLevel ? ["Journey"] : [];
        GameSave.CURREN_INDEX_LEVEL.Value = index;
        GameSave.REAL_CURREN_INDEX_LEVEL.Value = LevelManager.RealIndex(index, Level.ListLevelBase.AllLevelData.Count);
        BoardSave.Ins.DeleteStateGame();
        GameSave.Ins.ExportData();
        Forget(unknown);
    }

    /// <summary>Wins levels without playing them. Every feature is told about each win.</summary>
    static void WinLevels(int count)
    {
        var home = ComeHome();
        Repeat(count, () =>
        {
            var type = Level.NextType;
            Level.RealIndexLevel = LevelManager.RealIndex(++Level.IndexLevel, Level.ListLevelBase.AllLevelData.Count);
            GameSave.Ins.SaveIndexLevel();
            EventManager.Trigger(new OnCompleteLevel(4) { Level = Level.IndexLevel, Type = type, FirstTry = true });
        });
        BoardSave.Ins.DeleteStateGame();
        home.Configure();
        home.RewardAnimationSequence();
    }

    internal static void OnBoard(Action action)
    {
        UIManager.Ins.CloseUI<CheatUI>();
        if (GameManager.Ins.CurrenGameState == GameState.Play && Board.CurrenStateGamePlay == StateGamePlay.Play) action();
        else Toast.Say("No level is being played");
    }

    static void LeaveMoves(int moves) => OnBoard(() =>
    {
        Board.Counts.currentStep = moves;
        UIManager.Ins.GetUI<GameplayUI>().ChangeStepDontAnimate(moves);
    });

    static void Lose()
    {
        LeaveMoves(0);
        OnBoard(Board.Lose);
    }

    /// <summary>Switches the board's look. A level that is being played goes on in the new one.</summary>
    static void Dress(string choice)
    {
        FirebaseManager.Ins.Halloween.Choice = choice;
        if (GameManager.Ins.CurrenGameState == GameState.Play) OnBoard(Board.EventStartGame);
    }

    static void PlayIce()
    {
        var levels = Level.ListLevelBase.AllLevelData;
        Play(levels.FindIndex(Math.Min(Level.IndexLevel + 1, levels.Count), static level => level.ListDockTopic.Exists(static dock => dock.LockGlass)) + 1);
    }

    static void HitIce()
    {
        TableManager.Ins.TriggerLockGlass(1);
        TableManager.Ins.TriggerAnimLockGlassBreak();
    }

    // Time

    static void Turn(TimeSpan by) => Clock.Turned += by;

    static void EndSoon(TimeSpan left)
    {
        if (left > s_Soon) Turn(left - s_Soon);
    }

    // Events

    /// <summary>Deletes everything that is saved under keys with these beginnings, and loads all features anew.</summary>
    static void Forget(params string[] beginnings)
    {
        Repeat(World.Current.Prefs.Keys.Where(key => Array.Exists(beginnings, key.StartsWith)).ToList(), Save.RemoveKey);
        Features.Load();
    }

    /// <summary>Returns a cheat that only works when the player has reached the level that opens the event.</summary>
    static Action<int> WhenOpen(int opens, Action<int> cheat) => n =>
    {
        if (Level.IndexLevel >= opens) cheat(n);
        else Toast.Say($"Opens with level {opens + 1}");
    };

    /// <summary>Resets a feature and wins the level that opens it.</summary>
    static void MeetFirst(int opens, string[] keys)
    {
        SetLevel(opens);
        Forget(keys);
        WinLevels(1);
    }

    /// <summary>Wins levels in the arena race. Skips its tutorial, which would take a win of its own.</summary>
    static void RaceInArena(int wins)
    {
        ArenaRaceManager.Ins.MarkTutorialSeen();
        Repeat(wins, () => ArenaRaceManager.Ins.OnWin(new OnCompleteLevel(4)));
    }

    static void FallFromClimb()
    {
        RaceStreakManager.Ins.OnLose(new OnLoseLevel());
        RaceStreakManager.Ins.PlayLosePresentation(() => { });
    }

    /// <summary>Adds coins to the season pass. Skips its tutorial, and does nothing when the season is over.</summary>
    static void EarnForPass(int coins)
    {
        SeasonPassManager.MarkTutorialSeen();
        if (SeasonPassManager.Ins.WaitingForRecycle) Toast.Say("The season is over");
        else SeasonPassManager.Ins.AddResource(coins);
    }

    static void ClimbPass()
    {
        var (_, current, total) = SeasonPassManager.Ins.GetProgress(SeasonPassManager.Ins.CurrentResource);
        EarnForPass(total - current);
    }

    static void TakeStep()
    {
        var (offer, index) = (EndlessOfferManager.Ins, EndlessOfferManager.Ins.GetActiveStepIndex());
        if (offer.HasClaimedAllStepsThisWeek()) return;
        if (offer.Steps[index].IsFree) offer.ClaimFree(index);
        else IAPManager.Ins.Effects[offer.Steps[index].ProductId]();
    }

    static void BeginDoubleSale()
    {
        for (var day = 0; day < 366 && DoubleSaleManager.Ins.GetRemainingTime() <= TimeSpan.Zero; day++) Turn(TimeSpan.FromDays(1));
        Forget("DoubleSale_");
    }

    // The album

    static void OpenPacks()
    {
        while (CollectionManager.Ins.TryOpenNextPendingPack(out _)) { }
    }

    /// <summary>Returns the cards that the player lacks. The last ones are of different albums.</summary>
    static IEnumerable<CollectionAlbumCard> MissingCards() =>
        CollectionManager.Ins.Cards.Where(static card => !card.IsCollected).OrderBy(static card => card.Album.Cards.IndexOf(card));

    static IEnumerable<CollectionAlbumCard> MissingInAlbum() =>
        MissingCards().GroupBy(static card => card.Album).FirstOrDefault() ?? Enumerable.Empty<CollectionAlbumCard>();

    static void TakePacks(int amount, params RewardType[] packs) =>
        CollectionManager.Ins.TakePacks(packs.Select(pack => new Reward(pack, amount)));

    static void FindCards(IEnumerable<CollectionAlbumCard> cards) => Repeat(cards.ToList(), static card =>
    {
        TakePacks(1, (card.IsGolden ? CollectionPackType.WildCardGold : CollectionPackType.WildCard).AsReward());
        CollectionManager.Ins.UseWildCard(card);
    });

    // What is saved

    /// <summary>The list of granted orders, as it is saved. Nothing can be bought while it is damaged.</summary>
    static string Orders
    {
        get => OrderLedger.Orders.Value;
        set => OrderLedger.Orders.Value = value;
    }

    /// <summary>Writes all levels to the files of the editor. Existing files stay as they are.</summary>
    static void WriteLevels()
    {
        var levels = Level.ListLevelBase.AllLevelData;
        var missing = levels.Select((level, i) => (Level: level, Name: LevelDataJsonUtility.GetLevelJsonNameByIndex(i)))
            .Where(file => !File.Exists(LevelDataJsonUtility.GetPersistentLevelJsonPath(file.Name))).ToList();
        foreach (var (level, name) in missing) LevelDataJsonUtility.WriteLevelByName(LevelDataJsonUtility.CloneLevel(level), name);
        Log.Info($"[CheatUI] Exported {missing.Count} level(s), bỏ qua {levels.Count - missing.Count} level đã có → "
            + LevelDataJsonUtility.GetPersistentLevelFolderFullPath());
    }

    static void ForgetAll()
    {
        GameSave.Ins.ResetAll();
        App.Restart(World.Current);
    }
}
