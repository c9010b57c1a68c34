namespace Marrowick;

/// <summary>Lies over the whole screen and catches all taps as long as somebody holds it.</summary>
public sealed class Shield : Rect
{
    readonly List<Hold> m_Holds = [];

    public Shield()
    {
        Stretch();
        Touch = true;
        SetActive(false);
    }

    /// <summary>
    /// Holds the shield until the returned handle is disposed, the holder is hidden or the seconds are over, whichever comes first.
    /// </summary>
    public IDisposable Take(Node holder, float seconds)
    {
        var hold = new Hold(this, holder, World.Current.Clock.RealTime + seconds);
        m_Holds.Add(hold);
        SetActive(true);
        return hold;
    }

    protected override void OnLate() => Release(static hold => !hold.Holder.Active || hold.End <= World.Current.Clock.RealTime);

    void Release(Predicate<Hold> isOver)
    {
        m_Holds.RemoveAll(isOver);
        SetActive(m_Holds.Count > 0);
    }

    sealed record Hold(Shield Shield, Node Holder, double End) : IDisposable
    {
        public void Dispose() => Shield.Release(hold => ReferenceEquals(hold, this));
    }
}
