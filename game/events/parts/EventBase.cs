namespace Marrowick;

/// <summary>Base of the manager of an event or of a timed sale. Loads its configuration and knows the level that opens it.</summary>
/// <param name="file">File with the configuration, under content/events.</param>
public abstract class EventBase<T, TConfig>(string file) : Singleton<T> where T : EventBase<T, TConfig>, new() where TConfig : EventConfig, new()
{
    public virtual TConfig Config { get; } = EventConfig.Read<TConfig>(file);

    public bool IsFeatureUnlocked() => LevelManager.Ins.IndexLevel >= Config.LevelUnlock;

    /// <summary>Calls <paramref name="refresh"/> every second at home, so that no event ends in the middle of a level.</summary>
    protected void RefreshAtHome(Action refresh) => this.EverySecond(() =>
    {
        if (MarketManager.Ins is { DoneInitGameManger: true, CurrenGameState: GameState.Home }) refresh();
    });
}
