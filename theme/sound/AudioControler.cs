using System.Collections;

namespace Marrowick;

/// <summary>Effects by name, the two playlists, and the player's switches for sound, music and vibration.</summary>
public partial class AudioControler : Singleton<AudioControler>
{
    const float c_MusicVolume = .8f;
    const float c_SwitchFade = 1.2f;
    const float c_MuteFade = .5f;
    const int c_PlaysPerTrack = 3;

    /// <summary>Seconds until home's music begins. Players who soon go on to the next level keep the tune that is playing.</summary>
    const float c_BeforeHome = 12;

    public readonly SoundSource Music = new();
    MusicMode m_Mode, m_Heard;
    Tween? m_Coming;
    Routine? m_Playlist;

    public bool IsPlaySFX { get; set; } = true;

    /// <summary>Returns true while an open screen wants quiet. No effect is played then, whatever the player's switch says.</summary>
    public Func<bool> IsHushed { get; set; } = static () => false;

    public bool IsHaptic { get; set; } = true;

    /// <summary>Lets the device vibrate. Null if it can't, as on every desktop.</summary>
    public Action<HapticType>? Vibration { get; set; }

    public bool IsPlayMusic { get; private set; } = true;

    /// <summary>Next track of each playlist. The music goes on there, so that a level that is tried again has another tune.</summary>
    readonly Dictionary<MusicMode, int> m_Next = [];

    /// <summary>Returns the track with which playlists begin after a start. It changes with the level, to vary from day to day.</summary>
    public Func<int> FirstTrack { get; set; } = static () => 0;

    /// <summary>Stops the music, because a restarted game has its own.</summary>
    protected override void OnDestroyed()
    {
        m_Coming?.Kill();
        Music.Stop();
    }

    /// <summary>Plays an effect once, over everything else that is heard. An unknown name is silent.</summary>
    public void PlayAudio(string? nameAdio, float volum = 1.3f)
    {
        if (IsPlaySFX && !IsHushed() && nameAdio is { Length: > 0 }) SoundBoard.Current.Play(nameAdio, volum);
    }

    /// <summary>Plays an effect that the caller wants to stop or fade.</summary>
    public void Play(SoundSource effect)
    {
        if (IsPlaySFX && !IsHushed()) effect.Play();
    }

    /// <summary>Plays one step of a series of rising sounds. Silent past the end of the series.</summary>
    public void PlayProgressiveSFX(string name, int Index, float volum = 1) => PlayAudio($"{name}.{Index}", volum);

    /// <summary>Fades out what plays and goes on with this mode's next track: at home after a while, elsewhere at once.</summary>
    public void SwitchMusicMode(MusicMode mode)
    {
        m_Mode = mode;
        m_Coming?.Kill();
        if (!IsPlayMusic || mode == m_Heard && Music.Playing) return;
        if (mode == MusicMode.Home && Music.Playing) m_Coming = Tween.Call(c_BeforeHome, ChangeMusic);
        else ChangeMusic();
    }

    void ChangeMusic()
    {
        m_Heard = m_Mode;
        m_Playlist?.Stop();
        Music.FadeOut(Music.Playing ? c_SwitchFade : 0).OnDone(() => m_Playlist = Run(PlayTracks()));
    }

    public void SetMuteMusic(bool b)
    {
        if (b == IsPlayMusic) return;
        IsPlayMusic = b;
        if (b)
        {
            Music.Stop();
            SwitchMusicMode(m_Mode);
            return;
        }
        m_Coming?.Kill();
        m_Playlist?.Stop();
        Music.FadeOut(c_MuteFade);
    }

    /// <summary>Vibrates if the device can and the player wants it.</summary>
    public void PlayHaptic(HapticType hapticType)
    {
        if (IsHaptic) Vibration?.Invoke(hapticType);
    }

    IEnumerator PlayTracks()
    {
        var tracks = SoundBoard.Current.Playlist(m_Heard.ToString());
        var first = m_Next.TryGetValue(m_Heard, out var next) ? next : FirstTrack();
        for (var turn = 0; tracks.Count > 0; turn++)
        {
            var track = first + turn / c_PlaysPerTrack;
            m_Next[m_Heard] = track + 1;
            Music.Clip = tracks[track % tracks.Count];
            Music.Volume = c_MusicVolume;
            Music.Play();
            yield return new Wait.Until(() => !Music.Playing && World.Current.Clock.Scale > 0); // during an ad the music only pauses
        }
    }
}
