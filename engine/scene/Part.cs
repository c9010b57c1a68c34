namespace Marrowick.Engine;

/// <summary>A small component on a node that is not its own class, such as a hit area or an animator.</summary>
public abstract class Part : Hooked
{
    bool m_Enabled = true;

    public Node Owner { get; internal set; } = null!;

    public bool Enabled
    {
        get => m_Enabled;
        set
        {
            if (m_Enabled == value) return;
            m_Enabled = value;
            if (Owner is not { Active: true }) return;
            if (value) TurnOn();
            else TurnOff();
        }
    }

    internal override bool IsOn => m_Enabled && Owner is { Active: true };

    internal void TurnOn()
    {
        if (!m_Enabled) return;
        CreateOnce();
        World.Current.Enlist(this);
        OnEnabled();
    }

    internal void TurnOff()
    {
        World.Current.Delist(this);
        OnDisabled();
    }
}
