namespace Marrowick;

/// <summary>The bars over and under the board.</summary>
public sealed class GameplayUI : UICanvas
{
    /// <summary>Where the ladybug waits.</summary>
    public Rect EndFly { get; } = new();

    /// <summary>Greys the undo button while there is nothing to undo.</summary>
    public void UpdateUndoBlackPanel() { }

    /// <summary>Shows the moves left.</summary>
    public void ChangeStep(int steps) { }

    public BaseButton SettingButton { get; } = new();

    /// <summary>The boosters that need a topic on the board are dark, or not.</summary>
    public void ActiveShowBooster(bool ActiveType) { }
}
