namespace Marrowick.Engine;

/// <summary>Plays one sound at a time that can be faded and stopped: music, and what is heard for as long as something goes on.</summary>
public sealed class SoundSource
{
    double? m_Start;
    Speaker.Channel? m_Channel;
    Tween? m_Fade;

    public string? Clip { get; set; }
    public float Volume { get; set { field = value; Tune(); } } = 1;

    /// <summary>Length of the clip in seconds.</summary>
    public float Length => Clip == null ? 0 : SoundBoard.Current.Length(Clip);

    /// <summary>
    /// True while the clip plays. The device is asked for that, as making the samples takes a moment and frames may be late. A clip that
    /// began without a device ends when one is connected.
    /// </summary>
    public bool Playing
    {
        get
        {
            if (m_Start is not { } start) return false;
            if (m_Channel != null) return m_Channel.Source == this && !m_Channel.IsFree;
            return !SoundBoard.Current.IsHeard && World.Current.Clock.RealTime < start + Length;
        }
    }

    /// <summary>Starts the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        m_Start = World.Current.Clock.RealTime;
        m_Channel = SoundBoard.Current.Start(this);
    }

    public void Stop()
    {
        m_Fade?.Kill();
        m_Start = null;
        if (m_Channel?.Source == this) m_Channel.Stop();
        m_Channel = null;
    }

    /// <summary>Fades the sound out and stops it, unless it is played again before.</summary>
    public Tween FadeOut(float seconds)
    {
        m_Fade?.Kill();
        return m_Fade = Tween.To(() => Volume, volume => Volume = volume, 0, seconds).OnDone(Stop);
    }

    void Tune()
    {
        if (m_Channel?.Source == this) m_Channel.SetGain(Volume);
    }
}
