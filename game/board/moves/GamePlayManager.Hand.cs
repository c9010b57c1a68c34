namespace Marrowick;

public sealed partial class GamePlayManager
{
    /// <summary>The cards in the player's hand, lowest first. They stay listed in their dock until they are dropped.</summary>
    public List<CardControler> CardSelect { get; } = [];

    /// <summary>The dock under the hand, if it takes cards.</summary>
    public DockControler? DockSelect { get; set; }

    /// <summary>The topic dock under the hand, when there is no dock.</summary>
    public DockTopicControler? DockTopicSelect { get; set; }

    /// <summary>Animations under way that undo must wait for.</summary>
    public int CountAnimRunning { get; set; }

    /// <summary>True while neither undo nor a booster may begin.</summary>
    public bool BlockUndo => false;

    /// <summary>Ends a drag as if the cards were let go over nothing, so that the board can be saved.</summary>
    public void CancelSelectionForSave() { }

    /// <summary>Holds undo back until the returned action runs, or so many real seconds have passed.</summary>
    public Action BeginAnimCount(float TimeOut) => () => { };

    public void HoldBlockUndo(float Seconds) => BeginAnimCount(Seconds);
}
