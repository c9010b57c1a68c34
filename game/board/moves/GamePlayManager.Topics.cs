namespace Marrowick;

public sealed partial class GamePlayManager
{
    /// <summary>Books cards in a topic dock without moving them; their flight is the booster's.</summary>
    public void DataFirtMagnet(DockTopicControler topicDock, List<CardControler> ListCard) { }

    /// <summary>Lets booked cards slip in quickly, then completes the topic if it is full.</summary>
    public void AnimtopicInstant(DockTopicControler topicDock, List<CardControler> ListCard) { }

    /// <summary>Lands one booked card.</summary>
    public void FinishMagnetCardVisual(CardControler card, DockTopicControler topicDock) { }

    /// <summary>Completes the topic if it is full.</summary>
    public bool CheckFDockTopic(DockTopicControler DockTopic) => false;
}
