using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marrowick.Engine;

/// <summary>
/// The game's window: turns the system's events into pointer, keys and pauses, steps the world with the real time and
/// shows a picture when something changed.
/// </summary>
public sealed unsafe partial class Window : IDisposable
{
    const int c_Icon = 128;

    /// <summary>Seconds without mouse or keyboard after which idle motion gets fewer pictures, as nobody may be there.</summary>
    const double c_Alone = 10;
    const double c_IdleFrame = 1 / 24.0;

    /// <summary>Seconds of the longest step. After a hitch the game goes on where it was instead of leaping ahead.</summary>
    const float c_LongestStep = .1f;

    static Window? s_Open;
    static volatile bool s_Closing;

    readonly World m_World;
    readonly SDL_Window* m_Window;
    readonly Screen m_Screen;
    readonly SoundBoard m_Sounds;
    readonly SDL_Cursor* m_Arrow;
    readonly SDL_Cursor* m_Hand;
    readonly double m_FrameSeconds;
    readonly PosixSignalRegistration[] m_Signals;
    int m_Fingers;
    bool m_Hidden;
    long m_Last = Stopwatch.GetTimestamp();
    double m_Touched;

    /// <summary>
    /// Starts the system's video part early, while something else is being read. A failure shows again when a window is opened.
    /// </summary>
    public static bool Prepare()
    {
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0"); // with it, a quick click comes twice where a window manager looks at clicks first
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"); // a game left open would keep the computer awake for good
        return SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <param name="icon">Square icon for the task bar.</param>
    public Window(string title, World world, Look? icon = null)
    {
        m_World = world;
        SDL_SetHint(SDL_HINT_APP_NAME, title);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // the click that brings the window forward counts too
        if (!Prepare()) throw new PlatformNotSupportedException($"Can't open a window: {SDL_GetError()}");
        var (height, rate) = ReadDisplay();
        m_FrameSeconds = 1 / rate;
        var last = LastPlace();
        m_Screen = Screen.Open(title, last?.w ?? height * c_Width / c_Height, last?.h ?? height); // resized later, all pictures would be drawn twice
        m_Window = m_Screen.Window;
        if (icon != null) SetIcon(icon);
        m_Hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
        m_Arrow = SDL_GetDefaultCursor();
        SDL_SetWindowMinimumSize(m_Window, c_LeastWidth, c_LeastHeight); // under Wayland, doing so later keeps a maximised window small
        if (LastPlace() is { } place) ReturnTo(place); // asked again: now the title bar's height is known
        else KeepPlace(); // or a window that is maximised from the first day on would have no size to go back to
        m_World.Fit(m_Screen.Size.Width, m_Screen.Size.Height);
        m_World.ShowsMore = true;
        PosixSignal[] ends = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        m_Signals = [.. ends.Select(static end => PosixSignalRegistration.Create(end, Close))];
        m_Sounds = world.Get<SoundBoard>();
        m_Sounds.Open(world);
        s_Open = this;
        SDL_AddEventWatch(&GoOnMeanwhile, 0);
    }

    /// <summary>Runs the game until the player closes the window.</summary>
    public void Run()
    {
        Turn();
        Log.Info($"first picture after {m_World.Clock.Uptime * 1000:0} ms");
        while (!s_Closing)
        {
            if (m_Hidden) Sleep();
            else
            {
                Turn();
                Rest();
            }
        }
        KeepPlace();
        m_World.Quit();
    }

    bool IsAlone => m_World.Clock.Uptime - m_Touched > c_Alone;

    /// <summary>Waits until the next frame is due, or until the player touches anything again.</summary>
    void Rest()
    {
        var isAlone = !m_World.IsLively && IsAlone;
        var left = (isAlone ? c_IdleFrame : m_FrameSeconds) - Stopwatch.GetElapsedTime(m_Last).TotalSeconds;
        if (left <= 0) return;
        if (isAlone) SDL_WaitEventTimeout(null, (int)(left * 1e3));
        else SDL_DelayPrecise((ulong)(left * 1e9));
    }

    /// <summary>Brings the window before all others. Returns false if it is being closed. Can be called from any thread.</summary>
    public static bool ComeForward()
    {
        if (s_Closing) return false;
        var call = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
        SDL_PushEvent(&call);
        return true;
    }

    /// <summary>Shows a message of the system, for what has to be said before there is a game, or instead of it.</summary>
    public static void Say(string title, string text)
    {
        s_Closing = true; // the next start must not take this program for a running game
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, null);
    }

    /// <summary>Runs one frame, without waiting for the time of the next.</summary>
    public void Turn()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next)) m_World.Guard(Take, next);
        GoOn();
    }

    /// <summary>
    /// Called for each event. While the player drags the window or one of its edges, Windows and a Mac
    /// let nothing else run, so the game goes on from here.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool GoOnMeanwhile(nint data, SDL_Event* happened)
    {
        if (happened->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || happened->window.data1 == 0) return true;
        s_Open!.m_World.Touch();
        s_Open.GoOn();
        return true;
    }

    void GoOn()
    {
        var seconds = Stopwatch.GetElapsedTime(m_Last).TotalSeconds;
        m_Last = Stopwatch.GetTimestamp();
        if (m_Screen.Size is ( > 0, > 0) size) m_World.Fit(size.Width, size.Height); // before the step, which arranges things by this size
        m_World.Step(MathF.Min((float)seconds, c_LongestStep));
        m_Sounds.Step(m_World.Clock.RealDelta);
        FollowTyping();
        var cursor = m_World.Pointer.Inviting && m_Hand != null ? m_Hand : m_Arrow;
        if (SDL_GetCursor() != cursor) SDL_SetCursor(cursor);
        if (m_World.Changed) m_Screen.Show(m_World.Draw);
    }

    public void Dispose()
    {
        foreach (var signal in m_Signals) signal.Dispose();
        m_Sounds.Close();
        m_Screen.Dispose();
        SDL_Quit();
    }

    /// <summary>Closes the game when the system asks for it, say with Ctrl+C or a closed terminal. The game still gets to save.</summary>
    static void Close(PosixSignalContext signal)
    {
        signal.Cancel = s_Closing = true;
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }

    void Sleep()
    {
        SDL_Event next;
        if (SDL_WaitEvent(&next)) m_World.Guard(Take, next);
        m_Last = Stopwatch.GetTimestamp();
    }

    void Take(SDL_Event happened)
    {
        if (IsAlone) TimeZoneInfo.ClearCachedData(); // whoever comes back may have travelled
        m_Touched = m_World.Clock.Uptime;
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                s_Closing = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                Hide(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                m_IsLarge = false;
                Hide(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                m_IsLarge = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                m_World.Touch();
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
                m_Sounds.Connect();
                break;
            case SDL_EventType.SDL_EVENT_USER:
                if (m_Hidden) SDL_RestoreWindow(m_Window); // otherwise this would make a maximised window small
                SDL_RaiseWindow(m_Window);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                m_World.Pointer.Press(ToWorld(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                m_World.Pointer.MoveTo(ToWorld(happened.button.x, happened.button.y));
                if (happened.button.which == SDL_TOUCH_MOUSEID) m_World.Pointer.Lift();
                else m_World.Pointer.Release();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                m_World.Pointer.MoveTo(ToWorld(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE: // under Wayland, no last motion tells that the mouse has left
                m_World.Pointer.Leave();
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN when IsOnScreen(happened.tfinger): // the first finger is a mouse as well
                m_World.Pointer.Count = ++m_Fingers;
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED when IsOnScreen(happened.tfinger):
                m_World.Pointer.Count = --m_Fingers;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                m_World.Pointer.Scroll(happened.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                m_Typing?.Type(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                m_Typing?.Compose(happened.edit.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                TakeKey(happened.key);
                break;
        }
    }

    /// <summary>Returns false for fingers on the touchpad of a Mac, where one may press while another moves the card.</summary>
    static bool IsOnScreen(SDL_TouchFingerEvent finger) => SDL_GetTouchDeviceType(finger.touchID) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT;

    void Hide(bool hidden)
    {
        if (m_Hidden == hidden) return;
        m_Hidden = hidden;
        if (hidden) m_World.Pause();
        else m_World.Resume();
    }

    Vector2 ToWorld(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(m_Window);
        return m_World.FromWindow(x * density, y * density);
    }

    void SetIcon(Look icon)
    {
        using var pixels = new SKBitmap(new SKImageInfo(c_Icon, c_Icon, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        icon.Draw(canvas, c_Icon, c_Icon);
        var surface = SDL_CreateSurfaceFrom(c_Icon, c_Icon, SDL_PIXELFORMAT_RGBA32, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(m_Window, surface);
        SDL_DestroySurface(surface);
    }
}
