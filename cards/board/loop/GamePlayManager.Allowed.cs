namespace Marrowick;

/// <summary>
/// What the player may do now. Each answer holds the one before it: ask for a booster (<see cref="TakesHelp"/>), move cards
/// (<see cref="BlockAllClick"/>), begin a booster, a pause or a purchase (<see cref="BoosterControler.BlockAllBooster"/>), undo
/// (<see cref="BlockUndo"/>). A deal, a booster or a screen that holds the board says so itself: BlocksBoard.
/// </summary>
public sealed partial class GamePlayManager
{
    /// <summary>The player may ask for a booster, also while another one works.</summary>
    public bool TakesHelp => !Openning.Ins.BlocksBoard && !UndoRunning && CurrenStateGamePlay == StateGamePlay.Play && Counts.currentStep > 0
        && GameManager.Ins.CurrenGameState == GameState.Play && !UIManager.Ins.IsBlockRay;

    /// <summary>No card can be picked, dropped or drawn.</summary>
    public bool BlockAllClick => !TakesHelp || BoosterControler.Ins.BlocksBoard;

    /// <summary>Animations under way that undo must wait for.</summary>
    public int CountAnimRunning { get; private set; }

    /// <summary>Holds undo back until the returned action runs, or so many real seconds have passed.</summary>
    public Action BeginAnimCount(float TimeOut)
    {
        CountAnimRunning++;
        var open = true;
        var release = InThisLevel(() =>
        {
            if (open) CountAnimRunning--;
            open = false;
        });
        Tween.Call(TimeOut, release, real: true);
        return release;
    }

    public void HoldBlockUndo(float Seconds) => BeginAnimCount(Seconds);

    /// <summary>No move can be taken back: cards are in motion, or in the hand. The box of a full topic may still close.</summary>
    public bool BlockUndo => BoosterControler.Ins.BlockAllBooster || CountAnimRunning > 0 || Hand.CardSelect.Count > 0 || !CanClickPackCard
        || AnyCardTweening();

    public bool AnyCardTweening()
    {
        var table = TableManager.Ins;
        return table.ListDockUnlock.Exists(dock => dock.ListCard.Exists(card => card.IsMoving))
            || table.ListDockTopicUnlock.Exists(dock => dock.ListCardInDock.Exists(card => card.IsMoving))
            || DockPackManager.Ins.IsMoving || DockPackManager.Ins.ListCardWait.Exists(card => card.IsMoving);
    }
}
