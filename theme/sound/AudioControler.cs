using System.Collections;

namespace Marrowick;

/// <summary>Effects by name, the two playlists, and the player's switches for sound, music and vibration.</summary>
public partial class AudioControler : Singleton<AudioControler>
{
    /// <summary>At which each track starts.</summary>
    const float c_MusicVolume = .8f;
    const float c_SwitchFade = 1.2f;
    const float c_MuteFade = .5f;
    const int c_PlaysPerTrack = 3;

    /// <summary>Whoever goes on from home to the next level keeps its tune, also past a prize or two: home's would only begin and break off.</summary>
    const float c_BeforeHome = 12;

    public readonly SoundSource Music = new();
    MusicMode m_Mode, m_Heard;
    Tween? m_Coming;
    Routine? m_Playlist;

    public bool IsPlaySFX { get; set; } = true;

    /// <summary>Something open wants quiet: no effect is heard for as long as this is true, whatever the player's switch says.</summary>
    public Func<bool> IsHushed { get; set; } = static () => false;

    public bool IsHaptic { get; set; } = true;

    /// <summary>What lets the player feel it. Null on a machine that can't vibrate, as no desktop can.</summary>
    public Action<HapticType>? Vibration { get; set; }

    public bool IsPlayMusic { get; private set; } = true;

    /// <summary>Where each playlist goes on when it is heard again. Who tries a level for the fifth time hears another tune, too.</summary>
    readonly Dictionary<MusicMode, int> m_Next = [];

    /// <summary>Which track a playlist begins with after a start. It changes with the level, or each evening would begin with the same tune.</summary>
    public Func<int> FirstTrack { get; set; } = static () => 0;

    /// <summary>The game may start over, with music of its own.</summary>
    protected override void OnDestroyed()
    {
        m_Coming?.Kill();
        Music.Stop();
    }

    /// <summary>Plays once, over whatever else sounds. An unknown name is silent.</summary>
    public void PlayAudio(string? nameAdio, float volum = 1.3f)
    {
        if (IsPlaySFX && !IsHushed() && nameAdio is { Length: > 0 }) SoundBoard.Current.Play(nameAdio, volum);
    }

    /// <summary>The same for one that is to be stopped or faded.</summary>
    public void Play(SoundSource effect)
    {
        if (IsPlaySFX && !IsHushed()) effect.Play();
    }

    /// <summary>One step of a series of rising sounds; silent past its end.</summary>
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

    /// <summary>Felt where the machine can vibrate and the player wants it.</summary>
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
            yield return new Wait.Until(() => !Music.Playing && World.Current.Clock.Scale > 0); // the game stands still while an ad is heard
        }
    }
}
