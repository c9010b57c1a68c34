using System.Collections;

namespace Marrowick;

/// <summary>Choose-topic: the player taps an open topic, and one of its cards comes from wherever it lies.</summary>
public sealed partial class BoosterControler
{
    /// <summary>Height at which the fox speaks, between the topics above and the extra dock below.</summary>
    const float c_Between = -720;

    /// <summary>The hands that point at the topics to choose from.</summary>
    readonly Dictionary<DockTopicControler, Image> m_Markers = [];

    /// <summary>True while the board waits for a tap on a topic.</summary>
    public bool IsChoosingTopic => m_Step == Step.Asks;

    /// <summary>True from the start of the choice until the board is free again, unless a topic was chosen: that can't be undone.</summary>
    public bool IsChoiceOpen => BlocksBoard && stateBooster == BoosterType.ChooseTopic && CommadBoosterUndo.Ins.Last != null;

    static GameplayUI Bar => GamePlayManager.Bar;

    void EventBoosterChooseTopic()
    {
        var docks = Table.ListDockTopicUnlock.FindAll(CanServe);
        if (docks.Count == 0) return;
        m_Step = Step.Works;
        World.Current.Pointer.Renew();
        Stage.Dimmer.Show();
        docks.ForEach(Stage.Lift);
        Run(MarkTopics(docks));
    }

    IEnumerator MarkTopics(List<DockTopicControler> docks)
    {
        yield return .3f; // the fox of the lesson leaves first
        Bar.Explain("Booster_ChooseTopic_Description", c_Between);
        foreach (var dock in docks)
        {
            var side = dock == Table.DockBonus ? "down" : "up"; // the boosters lie below the extra dock
            var marker = Stage.PopIn(new Picture($"backhand-index-pointing-{side}"), 96, dock.WorldPosition + new Vector2(0, side == "up" ? -185 : 185));
            marker.MoveY(marker.Position.Y + 22, .45f).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
            m_Markers.Add(dock, marker);
        }
        m_Step = Step.Asks;
    }

    protected override void OnFrame()
    {
        if (!IsChoosingTopic) return;
        var pointer = World.Current.Pointer;
        pointer.BoardInvites |= pointer.IsOverBoard && TopicAt(pointer.Position) != null;
        if (!pointer.Down || pointer.IsStray) return; // a double click asks once
        if (pointer.OverUi || !CheckClickTopic(pointer.Position)) LeaveChoice();
    }

    /// <summary>Leaves the choice of a topic, for which nothing is paid yet. Returns false if there is none to leave.</summary>
    public bool LeaveChoice()
    {
        if (!IsChoosingTopic) return false;
        EndChoice();
        Run(WaitSetStateBooster(Step.Left));
        return true;
    }

    void EndChoice()
    {
        Bar.Keeper.Leave();
        foreach (var marker in m_Markers.Values) BoosterStage.PopOut(marker);
        m_Markers.Clear();
    }

    /// <summary>Returns the topic that a tap at this point chooses, on its dock or on the hand that points there, or null.</summary>
    DockTopicControler? TopicAt(Vector2 point) =>
        m_Markers.FirstOrDefault(choice => choice.Key.Collider.Contains(point) || choice.Value.Contains(point)).Key;

    /// <summary>Serves the topic that was tapped, or returns false. The card is booked there before anything moves.</summary>
    bool CheckClickTopic(Vector2 point)
    {
        if (TopicAt(point) is not { } dock) return false;
        var candidate = Choose(dock, CollectTopicCandidates(dock.TopicIndock!.TopicName))!;
        Pay(BoosterType.ChooseTopic);
        CommadBoosterUndo.Ins.ClearHistory();
        var card = Take(candidate);
        Board.Boxes.DataFirtMagnet(dock, [card]);
        CountCompleted(dock);
        CloseGaps();
        TableManager.Ins.TriggerLockGlass(1);
        m_Step = Step.Works;
        Run(ShowChosen(card, dock));
        return true;
    }

    /// <summary>Shows how a finger presses a seal on the topic, then how the card flies there.</summary>
    IEnumerator ShowChosen(CardControler card, DockTopicControler dock)
    {
        EndChoice();
        var place = dock.WorldPosition;
        var finger = Stage.PopIn(new Picture("backhand-index-pointing-up"), 150, place + new Vector2(140, -210));
        finger.MoveWorld(place + new Vector2(30, -90), .3f).Ease(Ease.InQuad);
        yield return .3f;
        AudioControler.Ins.PlayAudio(AudioControler.BoosterChooseTopic);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        EffectControler.Ins.RunEffect("Cloud", place);
        var seal = Stage.PopIn(new Picture("check-mark-button"), 110, place);
        yield return .4f;
        BoosterStage.PopOut(finger);
        var landed = false;
        PlayMagnetFlyAnim(card, dock, dock.IsComplete, () => landed = true);
        yield return .6f;
        BoosterStage.PopOut(seal);
        yield return new Wait.Until(() => landed);
        yield return .25f;
        Settle(card, dock);
        yield return WaitSetStateBooster(Step.Done);
    }
}
