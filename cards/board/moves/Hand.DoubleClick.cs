namespace Marrowick;

/// <summary>Double clicks. They do what a drag to the top does: with a mouse, a level takes some hundred drags.</summary>
public sealed partial class Hand
{
    /// <summary>Most seconds between the two clicks, and most points that the mouse may move during each.</summary>
    const float c_ClickPause = .5f, c_Slip = 24;

    CardControler? m_Clicked;
    double m_ClickedAt;

    /// <summary>
    /// True if the held cards were clicked a second time within a moment. A hasty drag doesn't count as a click, nor does a click on a card
    /// that is still face down: it was meant for the card that lay on it.
    /// </summary>
    bool IsSecondClick()
    {
        var pointer = World.Current.Pointer;
        var now = World.Current.Clock.RealTime;
        var isClick = Vector2.Distance(pointer.Position, pointer.PressedAt) < c_Slip;
        var isSecond = isClick && m_Clicked == CardSelect[0] && now - m_ClickedAt < c_ClickPause;
        m_Clicked = isClick && !isSecond && CardSelect[0].Effect.CardRenderP.FaceUp ? CardSelect[0] : null;
        m_ClickedAt = now;
        return isSecond;
    }

    void SendHome()
    {
        var run = CardSelect.ToList();
        var topics = TableManager.Ins.ListDockTopicUnlock;
        var home = topics.Where(Takes)
            .MinBy(dock => dock.IsComplete || dock.Anim.IsClosing) // a place that is still cleared away comes last
            ?? topics.Find(dock => DropRule.IsOfTopic(run[0], dock));
        DropOn(home);
        if (home != null) return;
        AudioControler.Ins.PlayAudio(AudioControler.BackCard, .7f);
        foreach (var card in run) card.EffectBackCard();
        if (Board.Lessons.Only == null) BoardNotice.Say(DropRule.WhyNotUp(run));
    }
}
