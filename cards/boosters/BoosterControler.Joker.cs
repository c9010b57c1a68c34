namespace Marrowick;

/// <summary>The joker jumps out of its button onto a random dock. Open piles are left out: no card could be laid on him there.</summary>
public sealed partial class BoosterControler
{
    /// <summary>Number of jokers that explain what they are good for. After that the player knows.</summary>
    const int c_Explained = 3;

    static readonly Saved<int> s_Explained = new("JOKERS_EXPLAINED");

    void EventBoosterJoker()
    {
        if (World.Current.Random.Of(Table.ListDockUnlock.FindAll(dock => dock is { ModPossession: false, StackCard: false })) is not { } dock)
        {
            Log.Warn("EventBoosterJoker: No available docks with ModPossession == false");
            return;
        }
        m_Step = Step.Works;
        Pay(BoosterType.Joker);
        CommadBoosterUndo.Ins.ClearHistory();
        var joker = CardControler.Make(new DataImportLevel { StateCard = StateCard.Joker });
        joker.SetParent(dock.CardP, keepWorld: false);
        joker.Dock = dock;
        dock.ListCard.Add(joker);
        Fly(joker, dock);
        if (Board.Lessons.ExplainsBooster || s_Explained.Value >= c_Explained) return;
        s_Explained.Value++;
        BoardNotice.Say("JokerHelps", warns: false);
    }

    /// <summary>Flies the joker to its dock. For the rules it lies there already.</summary>
    void Fly(CardControler joker, DockControler dock)
    {
        var random = World.Current.Random;
        var top = dock.CardP.ToLocal(Table.ToWorld(new Vector2(-3 - random.Float(0, 2), 4 + random.Float(0, 2))));
        joker.Layer = Layers.Effects;
        joker.WorldPosition = GamePlayManager.Bar.ButtonOf(BoosterType.Joker).WorldPosition;
        joker.Zoom = 0;
        joker.Effect.CardRenderP.Glows = true;
        AudioControler.Ins.PlayAudio(AudioControler.ZeltoUp);
        new Sequence()
            .Append(joker.Jump(top, 4, 1, .3f).Ease(Ease.InOutQuad))
            .Join(joker.ScaleTo(1, .3f).Ease(Ease.Linear))
            .Wait(.5f)
            .Call(() => joker.Effect.CardRenderP.Glows = false)
            .Append(joker.MoveTo(dock.PlaceOf(dock.ListCard.Count - 1), .3f).Ease(Ease.InOutQuad))
            .Call(() => Land(joker, dock));
    }

    void Land(CardControler joker, DockControler dock)
    {
        joker.Layer = null;
        AudioControler.Ins.PlayAudio(AudioControler.DropCard, 1);
        dock.SetupDock(DockSetupMode.Normal, false);
        joker.Effect.EffectShine();
        Run(WaitSetStateBooster(Step.Done));
    }
}
