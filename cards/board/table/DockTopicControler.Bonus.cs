namespace Marrowick;

/// <summary>The extra topic dock: for sale in every level but the first.</summary>
public sealed partial class DockTopicControler
{
    /// <summary>It stands alone: once it is open, cards may also be let go beside it, half the way to its neighbours.</summary>
    const float c_Around = .8f;

    readonly BonusSign? m_Sign;
    bool m_IsPressing;

    /// <summary>This is the extra dock, and it is still for sale.</summary>
    public bool DockBonus { get; private set; }

    protected override void OnFrame()
    {
        if (!DockBonus) return;
        var pointer = World.Current.Pointer;
        pointer.BoardInvites |= pointer.IsOverBoard && Collider.Contains(pointer.Position) && CanBuy();
        if (Collider.Pressed) Press(true);
        if (m_IsPressing && GamePlayManager.Ins.Hand.CardSelect.Count > 0) Press(false); // it was meant for a card that flew by
        if (!m_IsPressing || pointer.Held) return;
        Press(false);
        if (Collider.Contains(pointer.Position) && CanBuy()) OfferToBuy();
    }

    void Press(bool down)
    {
        m_IsPressing = down;
        m_Sign!.Press(down);
    }

    static bool CanBuy() => !BoosterControler.Ins.BlockAllBooster && GamePlayManager.Ins.Lessons.Only == null && LevelManager.Ins.IndexLevel > 0;

    /// <summary>Some topic would have to wait for a place.</summary>
    static bool IsNeeded => TableManager.Ins.ListDockTopicUnlock.Count(static dock => dock.HasTopic || !dock.LockGlass) < GamePlayManager.Ins.Counts.NumberTopic;

    /// <summary>It leads out of a dead end: for sale, with a title card at hand that could go there.</summary>
    public bool LeadsOut => DockBonus && DropRule.IsAnyMoveTo(this);

    /// <summary>Key of the text that tells why it would be bought in vain.</summary>
    string? WhyUseless => !IsNeeded ? "ExtraDockNotNeeded" : DropRule.IsAnyMoveLeft() || LeadsOut ? null : DropRule.NothingFits;

    /// <summary>In a dead end it waves beside the other ways out, if it is one.</summary>
    public void WaveIfItHelps()
    {
        if (LeadsOut) m_Sign!.Wave();
    }

    void OfferToBuy()
    {
        AudioControler.Ins.PlayAudio(AudioControler.BoosterClick);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        if (WhyUseless is { } text) BoardNotice.Say(text);
        else GamePlayManager.Host.Sell(this);
    }

    /// <summary>It was bought: it joins the others of this level, and its sign goes away.</summary>
    public void Unlock()
    {
        Join();
        GamePlayManager.Ins.SaveSoon();
        m_Sign!.Unlock(GamePlayManager.Ins.BeginAnimCount(3));
    }

    /// <summary>Bought already, when a saved board is restored.</summary>
    public void OpenAtOnce()
    {
        Join();
        m_Sign!.SetActive(false);
    }

    void Join()
    {
        DockBonus = false;
        Collider.Size = TableManager.CardSize + new Vector2(2 * c_Around);
        TableManager.Ins.ListDockTopicUnlock.Add(this);
    }

    /// <summary>For sale again.</summary>
    public void ResetDock()
    {
        DockBonus = true;
        Collider.Size = TableManager.CardSize;
        m_Sign!.Reset();
    }
}
