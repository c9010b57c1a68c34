using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Marrowick.Engine;

/// <summary>The sound device. The system mixes its channels, each with a gain and speed of its own.</summary>
sealed unsafe class Speaker
{
    const int c_Channels = 24;

    /// <summary>Seconds after which an effect isn't worth hearing any more, if its samples come late.</summary>
    const float c_Patience = .25f;

    /// <summary>Share of its volume that music keeps while a fanfare plays.</summary>
    const float c_Back = .4f;

    /// <summary>Most by which a gain changes in a second. A sudden change would click, as when an ad silences the music.</summary>
    const float c_Glide = 5;

    /// <summary>
    /// Most by which a fanfare changes the volume of music in one frame. Without this limit the volume would jump in a late frame, as when
    /// a screen opens.
    /// </summary>
    const float c_Step = .07f;

    readonly SDL_AudioDeviceID m_Device;
    readonly List<Channel> m_Channels = [];
    int m_Turn;
    float m_Share = 1;

    Speaker(SDL_AudioDeviceID device) => m_Device = device;

    /// <summary>Opens the sound device. Returns null on a machine without sound.</summary>
    public static Speaker? Open()
    {
        if (OperatingSystem.IsLinux() && !(Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "controlC*").Any()))
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pulseaudio,pipewire"); // without a sound card, ALSA would fill the terminal with errors
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return null;
        var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        return device == 0 ? null : new Speaker(device);
    }

    public void Pause(bool paused)
    {
        if (paused) SDL_PauseAudioDevice(m_Device);
        else SDL_ResumeAudioDevice(m_Device);
    }

    public void Close() => SDL_CloseAudioDevice(m_Device);

    /// <summary>Plays on a free channel, or on the one that began first if all are taken.</summary>
    public Channel Play(Task<short[]> samples, float gain, float speed, SoundSource? source = null, bool leads = false)
    {
        var channel = TakeChannel();
        (channel.Leads, channel.Share) = (leads, source == null ? 1 : m_Share);
        channel.Begin(samples, gain, speed, source, m_Turn++);
        return channel;
    }

    Channel TakeChannel()
    {
        if (m_Channels.Find(static channel => channel.IsFree) is { } free) return free;
        if (m_Channels.Count == c_Channels)
            return m_Channels.Where(static channel => channel.Source == null).MinBy(static channel => channel.Turn) ?? m_Channels[0];
        var added = new Channel(m_Device);
        m_Channels.Add(added);
        return added;
    }

    /// <summary>Starts sounds whose samples were still being made, and makes room for fanfares. To be called in each frame.</summary>
    public void Step(float seconds)
    {
        var led = m_Channels.Exists(static channel => channel.Leads && !channel.IsFree);
        m_Share = Math.Clamp(m_Share + Math.Clamp(seconds * (led ? -4 : .6f), -c_Step, c_Step), c_Back, 1);
        foreach (var channel in m_Channels)
        {
            channel.Step(seconds);
            channel.Share = channel.Source == null ? 1 : m_Share;
        }
    }

    /// <summary>Plays one sound at a time. A channel belongs to a source until another sound begins on it.</summary>
    internal sealed class Channel
    {
        readonly SDL_AudioStream* m_Stream;
        Task<short[]>? m_Samples;
        short[]? m_Heard;
        float m_Waited;
        float m_Gain, m_Goal;

        public Channel(SDL_AudioDeviceID device)
        {
            var form = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = 2, freq = Voice.Rate };
            m_Stream = SDL_CreateAudioStream(&form, null);
            SDL_BindAudioStream(device, m_Stream);
        }

        public SoundSource? Source { get; private set; }
        public int Turn { get; private set; }
        public bool Leads { get; set; }

        /// <summary>Share of the gain that fanfares leave.</summary>
        public float Share
        {
            get;
            set
            {
                if (field == value) return;
                field = value;
                Tune();
            }
        } = 1;

        public bool IsFree => m_Samples == null && SDL_GetAudioStreamAvailable(m_Stream) == 0;

        public void Begin(Task<short[]> samples, float gain, float speed, SoundSource? source, int turn)
        {
            Stop();
            (m_Samples, Source, Turn, m_Waited) = (samples, source, turn, 0);
            m_Gain = m_Goal = gain;
            Tune();
            SDL_SetAudioStreamFrequencyRatio(m_Stream, Math.Clamp(speed, .1f, 10));
            StartWhenMade(0);
        }

        public void SetGain(float gain) => m_Goal = gain;

        public void Stop()
        {
            SDL_ClearAudioStream(m_Stream);
            m_Samples = null;
            m_Heard = null;
            Source = null;
        }

        public void Step(float seconds)
        {
            StartWhenMade(seconds);
            if (m_Gain == m_Goal) return;
            m_Gain += Math.Clamp(m_Goal - m_Gain, -seconds * c_Glide, seconds * c_Glide);
            Tune();
        }

        void Tune() => SDL_SetAudioStreamGain(m_Stream, m_Gain * Share);

        /// <summary>Hands all samples over at once, as soon as they are made.</summary>
        void StartWhenMade(float seconds)
        {
            if (m_Samples == null) return;
            m_Waited += seconds;
            if (!m_Samples.IsCompletedSuccessfully)
            {
                if (m_Samples.IsFaulted || Source == null && m_Waited > c_Patience) m_Samples = null;
                return;
            }
            var samples = m_Samples.Result;
            m_Heard = samples; // the stream reads from this array, which must live until the stream is cleared
            var first = (nint)Unsafe.AsPointer(ref MemoryMarshal.GetArrayDataReference(samples));
            SDL_PutAudioStreamDataNoCopy(m_Stream, first, samples.Length * sizeof(short), null, 0);
            SDL_FlushAudioStream(m_Stream);
            m_Samples = null;
        }
    }
}
