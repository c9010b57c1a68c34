namespace Marrowick;

/// <summary>The ladybug: after some moves it lands on a dock and closes it, then moves on every few moves.</summary>
public sealed partial class TableManager
{
    public bool Ladybugmod => Ladybug != null;
    public LadybugControler? Ladybug { get; private set; }

    /// <summary>It sits on a dock.</summary>
    bool Openladybug => LastDockLadybug != null;

    /// <summary>Moves counted towards the first landing.</summary>
    public int CountOpen { get; set; }

    /// <summary>Moves since it last landed.</summary>
    int CountMoveAffter { get; set; }

    public DockControler? LastDockLadybug { get; private set; }

    /// <summary>One move was made.</summary>
    public void Triggerladybug()
    {
        if (Ladybug == null || LetLadybugGo()) return;
        if (!Openladybug && ++CountOpen == DataGameManager.Ins.NumberStepFirtLadybug && RamdomDock() is { } first) Land(Ladybug, first);
        if (!Openladybug || ++CountMoveAffter != DataGameManager.Ins.NumberStepLadybug) return;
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

    /// <summary>Who takes a card from a dock, or lays one there, before it has landed may do so: it turns to another dock. False if it sits already.</summary>
    public bool TurnAway() => Ladybug is { IsFlying: true } ladybug && MoveOn(ladybug);

    /// <summary>With nothing left to draw it flies away for good: the last cards may lie under it.</summary>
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

    /// <summary>It waits beside the table until the cards lie.</summary>
    public void BringLadybug() => Ladybug = Add(new LadybugControler { Position = new Vector2(-World.Width / Unit, 0) });

    void LoseLadybug()
    {
        Ladybug?.Destroy();
        Ladybug = null;
        LastDockLadybug = null;
        CountOpen = CountMoveAffter = 0;
    }

    /// <summary>Any dock of this level but the ladybug's own.</summary>
    DockControler? RamdomDock() => World.Current.Random.Of(ListDockUnlock.FindAll(dock => !dock.ModPossession));
}
