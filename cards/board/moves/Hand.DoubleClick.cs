namespace Marrowick;

/// <summary>A double click does what a drag onto the card's open topic does: with a mouse, a level is some hundred drags long.</summary>
public sealed partial class Hand
{
    /// <summary>Seconds from one click to the other, and how far the mouse may slip in each.</summary>
    const float c_ClickPause = .5f, c_Slip = 24;

    CardControler? m_Clicked;
    double m_ClickedAt;

    /// <summary>The cards in the hand were clicked a moment ago, and now again. A hasty drag that failed is no click.</summary>
    bool IsSecondClick()
    {
        var pointer = World.Current.Pointer;
        var now = World.Current.Clock.RealTime;
        var isClick = Vector2.Distance(pointer.Position, pointer.PressedAt) < c_Slip;
        var isSecond = isClick && m_Clicked == CardSelect[0] && now - m_ClickedAt < c_ClickPause;
        m_Clicked = isClick && !isSecond ? CardSelect[0] : null;
        m_ClickedAt = now;
        return isSecond;
    }

    void SendHome()
    {
        var run = CardSelect.ToList();
        var topic = TableManager.Ins.ListDockTopicUnlock.Find(dock => DropRule.IsOfTopic(run[0], dock));
        DropOn(topic);
        if (topic != null) return;
        AudioControler.Ins.PlayAudio(AudioControler.BackCard, .7f);
        foreach (var card in run) card.EffectBackCard();
    }
}
