namespace Marrowick.Engine;

/// <summary>Plays one sound at a time that can be looped, faded, bent and stopped: music, an engine's hum, wind.</summary>
public sealed class SoundSource
{
    double m_Start = -1;

    public string? Clip { get; set; }
    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;

    /// <summary>Of the clip, in seconds.</summary>
    public float Length => Clip == null ? 0 : Sound.Length(Clip);

    public bool Playing => m_Start >= 0 && (Loop || World.Current.Clock.RealTime < m_Start + Length / Pitch);

    /// <summary>Starts the clip from its beginning.</summary>
    public void Play() => m_Start = World.Current.Clock.RealTime;

    public void Stop() => m_Start = -1;
}
