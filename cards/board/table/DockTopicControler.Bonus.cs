namespace Marrowick;

/// <summary>The extra topic dock: for sale in every level but the first.</summary>
public sealed partial class DockTopicControler
{
    /// <summary>How far beside the open extra dock cards may be dropped: half the way to its neighbours, as it stands alone.</summary>
    const float c_Around = .8f;

    readonly BonusSign? m_Sign;
    bool m_IsPressing;

    /// <summary>True if this is the extra dock and it is still for sale.</summary>
    public bool DockBonus { get; private set; }

    protected override void OnFrame()
    {
        if (!DockBonus) return;
        var pointer = World.Current.Pointer;
        pointer.BoardInvites |= pointer.IsOverBoard && Collider.Contains(pointer.Position) && CanBuy();
        if (Collider.Pressed) Press(true);
        if (m_IsPressing && GamePlayManager.Ins.Hand.CardSelect.Count > 0) Press(false); // the press was meant for a card that flew by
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

    /// <summary>True if the topics that are left need more docks than there are.</summary>
    static bool IsNeeded => TableManager.Ins.ListDockTopicUnlock.Count(static dock => dock.HasTopic || !dock.LockGlass) < GamePlayManager.Ins.Counts.NumberTopic;

    /// <summary>True if buying the dock leads out of a dead end, because a title card at hand could go there.</summary>
    public bool LeadsOut => DockBonus && DropRule.IsAnyMoveTo(this);

    /// <summary>Key of the text that tells why buying the dock wouldn't help now, or null if it would.</summary>
    string? WhyUseless
    {
        get
        {
            if (!IsNeeded) return "ExtraDockNotNeeded";
            return DropRule.IsAnyMoveLeft() || LeadsOut ? null : DropRule.NothingFits;
        }
    }

    /// <summary>Waves the sign of the dock if buying it leads out of a dead end.</summary>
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

    /// <summary>Opens the dock after its purchase, and lets its sign go away.</summary>
    public void Unlock()
    {
        Join();
        GamePlayManager.Ins.SaveSoon();
        m_Sign!.Unlock(GamePlayManager.Ins.BeginAnimCount(3));
    }

    /// <summary>Opens a dock that was bought before, when a saved board is restored.</summary>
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

    /// <summary>Puts the dock up for sale again.</summary>
    public void ResetDock()
    {
        DockBonus = true;
        Collider.Size = TableManager.CardSize;
        m_Sign!.Reset();
    }
}
