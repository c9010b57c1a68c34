namespace Marrowick;

/// <summary>Whether the board is at rest: undo and boosters wait for it.</summary>
public sealed partial class GamePlayManager
{
    /// <summary>The player may pick, drop and draw.</summary>
    public bool TakesInput => !BoosterControler.Ins.BlocksBoard && TakesHelp;

    /// <summary>The player may ask for a booster, also while another one works.</summary>
    public bool TakesHelp => !Openning.Ins.BlocksBoard && !UndoRunning && CurrenStateGamePlay == StateGamePlay.Play && Counts.currentStep > 0
        && GameManager.Ins.CurrenGameState == GameState.Play && !UIManager.Ins.IsBlockRay;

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

    /// <summary>True while neither undo nor a booster may begin. The box of a full topic closes beside them.</summary>
    public bool BlockUndo => !TakesInput || CountAnimRunning > 0 || Hand.CardSelect.Count > 0 || !CanClickPackCard
        || BoosterControler.Ins.BlockAllBooster || AnyCardTweening();

    public bool AnyCardTweening()
    {
        var table = TableManager.Ins;
        return table.ListDockUnlock.Exists(dock => dock.ListCard.Exists(card => card.IsMoving))
            || table.ListDockTopicUnlock.Exists(dock => dock.ListCardInDock.Exists(card => card.IsMoving))
            || DockPackManager.Ins.IsMoving || DockPackManager.Ins.ListCardWait.Exists(card => card.IsMoving);
    }
}
