namespace Marrowick;

/// <summary>
/// What the player may do now. Each check includes the one before it: asking for a booster (<see cref="TakesHelp"/>), moving cards
/// (<see cref="BlockAllClick"/>), beginning a booster, a pause or a purchase (<see cref="BoosterControler.BlockAllBooster"/>), undo
/// (<see cref="BlockUndo"/>). A deal, a booster or a screen that blocks the board says so in its own BlocksBoard.
/// </summary>
public sealed partial class GamePlayManager
{
    /// <summary>True if the player may ask for a booster, also while another one is at work.</summary>
    public bool TakesHelp => !Openning.Ins.BlocksBoard && !UndoRunning && CurrenStateGamePlay == StateGamePlay.Play && Counts.currentStep > 0
        && GameManager.Ins.CurrenGameState == GameState.Play && !UIManager.Ins.IsBlockRay;

    /// <summary>True while no card can be picked, dropped or drawn.</summary>
    public bool BlockAllClick => !TakesHelp || BoosterControler.Ins.BlocksBoard;

    /// <summary>Number of running animations that undo must wait for.</summary>
    public int CountAnimRunning { get; private set; }

    /// <summary>Blocks undo until the returned action is called, or until the time-out in real seconds.</summary>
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

    /// <summary>True while no move can be undone, as while cards move or are held. The closing box of a full topic doesn't count.</summary>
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
