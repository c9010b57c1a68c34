namespace Marrowick.Engine;

/// <summary>Plays one sound at a time that can be faded and stopped: music.</summary>
public sealed class SoundSource
{
    double? m_Start;
    Speaker.Channel? m_Channel;

    public string? Clip { get; set; }
    public float Volume { get; set { field = value; Tune(); } } = 1;

    /// <summary>Of the clip, in seconds.</summary>
    public float Length => Clip == null ? 0 : SoundBoard.Current.Length(Clip);

    /// <summary>The device knows best: making the samples takes a moment, and frames may be late.</summary>
    public bool Playing => m_Start is { } start
        && (m_Channel == null ? World.Current.Clock.RealTime < start + Length : m_Channel.Source == this && !m_Channel.IsFree);

    /// <summary>Starts the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        m_Start = World.Current.Clock.RealTime;
        m_Channel = SoundBoard.Current.Start(this);
    }

    public void Stop()
    {
        m_Start = null;
        if (m_Channel?.Source == this) m_Channel.Stop();
        m_Channel = null;
    }

    void Tune()
    {
        if (m_Channel?.Source == this) m_Channel.SetGain(Volume);
    }
}
