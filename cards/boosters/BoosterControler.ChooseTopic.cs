using System.Collections;

namespace Marrowick;

/// <summary>The player taps an open topic, and one of its cards comes from wherever it lies.</summary>
public sealed partial class BoosterControler
{
    /// <summary>The fox speaks between the topics above and the extra dock below.</summary>
    const float c_Between = -720;

    /// <summary>The hands that point at the topics to choose from.</summary>
    readonly Dictionary<DockTopicControler, Image> m_Markers = [];

    /// <summary>The board waits for the tap on a topic.</summary>
    public bool IsChoosingTopic => m_Step == Step.Asks;

    /// <summary>The same from its first moment until the board is free again. What serves a topic leaves no move to undo.</summary>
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
        yield return .3f; // the fox of its lesson goes first
        Bar.Explain("Booster_ChooseTopic_Description", c_Between);
        foreach (var dock in docks)
        {
            var side = dock == Table.DockBonus ? "down" : "up"; // below that one lie the boosters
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

    /// <summary>Nothing is paid yet: who changes their mind taps beside the topics. False while there is nothing to leave.</summary>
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

    /// <summary>The topic that a tap chooses, on its place or on the hand that points there.</summary>
    DockTopicControler? TopicAt(Vector2 point) =>
        m_Markers.FirstOrDefault(choice => choice.Key.Collider.Contains(point) || choice.Value.Contains(point)).Key;

    /// <summary>Serves one tap: the card is in its topic before anything moves.</summary>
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

    /// <summary>A finger presses a seal on the topic, then the card flies there.</summary>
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
