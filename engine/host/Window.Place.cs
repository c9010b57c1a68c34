using SDL;
using static SDL.SDL3;

namespace Marrowick.Engine;

/// <summary>How large the window is, and where it stands.</summary>
public sealed unsafe partial class Window
{
    /// <summary>Size of a small window, in the shape of the picture.</summary>
    const int c_Width = (int)World.Width / 2, c_Height = (int)World.Height / 2;

    /// <summary>Size of the smallest window. It fits on a small laptop where everything is shown one and a half times as large.</summary>
    const int c_LeastWidth = c_Width * 2 / 5, c_LeastHeight = c_Height * 2 / 5;

    /// <summary>Greatest height of a title bar on a screen that isn't scaled.</summary>
    const int c_TitleBar = 40;

    /// <summary>Share of the screen's free height that the first window takes.</summary>
    const float c_FirstHeight = .94f;

    /// <summary>
    /// Key of the window's place. Saved as "x y width height", with "large" behind if it was maximised, and "full" if it filled the screen.
    /// </summary>
    const string c_Place = "WINDOW_PLACE";

    /// <summary>True if the window is maximised, also while it is minimised: then the system no longer tells.</summary>
    bool m_IsLarge;

    /// <summary>Returns the height that a window may have on the main display, and the pictures per second that it shows.</summary>
    (int Height, double Rate) ReadDisplay()
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect usable;
        var height = (int)(c_Height * MathF.Max(1, SDL_GetDisplayContentScale(display)));
        if (SDL_GetDisplayUsableBounds(display, &usable)) // a screen may stand upright
            height = (int)MathF.Min((usable.h - TitleBar(display)) * c_FirstHeight, (float)usable.w * c_Height / c_Width);
        var mode = SDL_GetCurrentDisplayMode(display);
        return (height, mode != null && mode->refresh_rate >= 30 ? mode->refresh_rate : 60);
    }

    /// <summary>Returns the height of the title bar, or its greatest possible one while there is no window yet.</summary>
    int TitleBar(SDL_DisplayID display)
    {
        int height;
        if (m_Window != null && SDL_GetWindowBordersSize(m_Window, &height, null, null, null) && height > 0) return height;
        return (int)(c_TitleBar * MathF.Max(1, SDL_GetDisplayContentScale(display)));
    }

    bool FillsScreen => (SDL_GetWindowFlags(m_Window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;

    void FillScreen(bool on)
    {
        if (on) KeepPlace();
        SDL_SetWindowFullscreen(m_Window, on);
    }

    /// <summary>
    /// Saves the window's place. Its size is only known while it neither fills the screen nor is maximised; otherwise the last one stays.
    /// </summary>
    void KeepPlace()
    {
        int x, y, width, height;
        SDL_GetWindowPosition(m_Window, &x, &y);
        SDL_GetWindowSize(m_Window, &width, &height);
        var last = m_World.Prefs.GetString(c_Place).Replace(" full", "");
        m_World.Prefs.Set(c_Place, FillsScreen ? last + " full" : m_IsLarge ? last.Replace(" large", "") + " large" : $"{x} {y} {width} {height}");
    }

    /// <summary>Returns the window's place of last time, moved onto a screen that is there, or null if there is none.</summary>
    SDL_Rect? LastPlace()
    {
        var numbers = m_World.Prefs.GetString(c_Place).Split(' ').Take(4).Select(part => int.TryParse(part, out var number) ? number : -1).ToArray();
        if (numbers is not [var x, var y, >= c_LeastWidth and var width, >= c_LeastHeight and var height]) return null;
        var place = new SDL_Rect { x = x, y = y, w = width, h = height };
        SDL_Rect usable;
        var display = SDL_GetDisplayForRect(&place);
        return SDL_GetDisplayUsableBounds(display, &usable) ? Fit(place, usable, TitleBar(display)) : null;
    }

    void ReturnTo(SDL_Rect place)
    {
        SDL_SetWindowPosition(m_Window, place.x, place.y);
        var last = m_World.Prefs.GetString(c_Place);
        if (last.Contains(" large")) SDL_MaximizeWindow(m_Window);
        if (last.Contains(" full")) SDL_SetWindowFullscreen(m_Window, true);
        SDL_SyncWindow(m_Window); // the window tells its new size only then
    }

    /// <summary>
    /// Fits a window into the usable part of a screen, in its own shape. Above it stays room for
    /// the title bar, or nobody could move or close it.
    /// </summary>
    public static SDL_Rect Fit(SDL_Rect place, SDL_Rect usable, int titleBar)
    {
        var part = MathF.Min(1, MathF.Min((float)usable.w / place.w, (float)(usable.h - titleBar) / place.h));
        var (width, height) = ((int)(place.w * part), (int)(place.h * part));
        return new SDL_Rect
        {
            x = Math.Clamp(place.x, usable.x, usable.x + usable.w - width),
            y = Math.Clamp(place.y, usable.y + titleBar, usable.y + usable.h - height),
            w = width,
            h = height,
        };
    }
}
