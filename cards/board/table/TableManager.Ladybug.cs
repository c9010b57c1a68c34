namespace Marrowick;

/// <summary>The ladybug: after some moves it lands on a dock and closes it, then moves on every few moves.</summary>
public sealed partial class TableManager
{
    public bool Ladybugmod => Ladybug != null;
    public LadybugControler? Ladybug { get; private set; }

    /// <summary>True while the ladybug sits on a dock.</summary>
    bool Openladybug => LastDockLadybug != null;

    /// <summary>Number of moves counted towards the ladybug's first landing.</summary>
    public int CountOpen { get; set; }

    /// <summary>Number of moves since the ladybug last landed.</summary>
    int CountMoveAffter { get; set; }

    public DockControler? LastDockLadybug { get; private set; }

    /// <summary>Counts one move for the ladybug, which lands or moves on when it is time.</summary>
    public void Triggerladybug()
    {
        if (Ladybug == null || LetLadybugGo()) return;
        if (!Openladybug)
        {
            CountOpen++;
            if (CountOpen != DataGameManager.Ins.NumberStepFirtLadybug || RamdomDock() is not { } first) return;
            Land(Ladybug, first);
        }
        CountMoveAffter++;
        if (CountMoveAffter != DataGameManager.Ins.NumberStepLadybug) return;
        CountMoveAffter = 0;
        MoveOn(Ladybug);
    }

    bool MoveOn(LadybugControler ladybug)
    {
        if (RamdomDock() is not { } next) return false;
        var last = LastDockLadybug;
        Land(ladybug, next);
        last?.UnlockModPossessionDock();
        return true;
    }

    /// <summary>Sends a ladybug that hasn't landed yet to another dock, as the player uses this one. Otherwise returns false.</summary>
    public bool TurnAway() => Ladybug is { IsFlying: true } ladybug && MoveOn(ladybug);

    /// <summary>Sends the ladybug away for good when no card is left to draw: the last ones may lie under it. Or returns false.</summary>
    public bool LetLadybugGo()
    {
        if (HasCardsToDraw()) return false;
        if (Ladybug != null) FlyAway(Ladybug);
        return true;
    }

    bool HasCardsToDraw() => Pack.ListData.Count > 0 || Pack.DockPackManger.ListCardready[0].CardReady != null;

    void Land(LadybugControler ladybug, DockControler dock)
    {
        GamePlayManager.Ins.HoldBlockUndo(.5f);
        dock.ModPossessionDock();
        ladybug.FlyToDock(dock.WorldPosition);
        LastDockLadybug = dock;
    }

    void FlyAway(LadybugControler ladybug)
    {
        ladybug.FlyToIdel();
        GamePlayManager.Ins.HoldBlockUndo(.5f);
        if (LastDockLadybug == null) return;
        LastDockLadybug.UnlockModPossessionDock();
        LastDockLadybug = null;
        CountOpen = CountMoveAffter = 0;
    }

    /// <summary>Brings the ladybug of this level. It waits beside the table until the cards are dealt.</summary>
    public void BringLadybug() => Ladybug = Add(new LadybugControler { Position = new Vector2(-World.Width / Unit, 0) });

    void LoseLadybug()
    {
        Ladybug?.Destroy();
        Ladybug = null;
        LastDockLadybug = null;
        CountOpen = CountMoveAffter = 0;
    }

    /// <summary>Returns a random dock of this level where the ladybug isn't, or null.</summary>
    DockControler? RamdomDock() => World.Current.Random.Of(ListDockUnlock.FindAll(dock => !dock.ModPossession));
}
