namespace Marrowick;

/// <summary>Base of an event's manager, or of a sale that comes and goes: its numbers, and the level that opens it.</summary>
/// <param name="file">Of its numbers, under content/events.</param>
public abstract class EventBase<T, TConfig>(string file) : Singleton<T> where T : EventBase<T, TConfig>, new() where TConfig : EventConfig, new()
{
    public virtual TConfig Config { get; } = EventConfig.Read<TConfig>(file);

    public bool IsFeatureUnlocked() => LevelManager.Ins.IndexLevel >= Config.LevelUnlock;

    /// <summary>Each second while the player is home: days that are over end there, not in the middle of a level.</summary>
    protected void RefreshAtHome(Action refresh) => this.EverySecond(() =>
    {
        if (MarketManager.Ins is { DoneInitGameManger: true, CurrenGameState: GameState.Home }) refresh();
    });
}
