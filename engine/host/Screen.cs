using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marrowick.Engine;

/// <summary>Shows pictures in a window: through OpenGL, which is faster even without a graphics card, or else as plain pixels.</summary>
abstract unsafe class Screen(SDL_Window* window) : IDisposable
{
    public readonly SDL_Window* Window = window;

    public static Screen Open(string title, int width, int height)
    {
        const SDL_WindowFlags common = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (SDL_GetCurrentVideoDriver() == "x11") XSetErrorHandler(&GoOn);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var window = SDL_CreateWindow(title, width, height, common | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window != null && GlScreen.Start(window) is { } screen) return screen;
        Log.Warn($"no suitable OpenGL, drawing without it: {SDL_GetError()}");
        if (window != null) SDL_DestroyWindow(window);
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"); // or SDL tries OpenGL again and reopens the window, higher by a title bar
        window = SDL_CreateWindow(title, width, height, common);
        if (window == null) throw new PlatformNotSupportedException($"Can't open a window: {SDL_GetError()}");
        return new PlainScreen(window);
    }

    /// <summary>Present size of the window in pixels.</summary>
    public (int Width, int Height) Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(Window, &width, &height);
            return (width, height);
        }
    }

    /// <summary>Has a picture of the window's size drawn, and shows it.</summary>
    public void Show(Action<SKCanvas, int, int> draw)
    {
        var (width, height) = Size;
        if (width > 0 && height > 0) Show(draw, width, height);
    }

    protected abstract void Show(Action<SKCanvas, int, int> draw, int width, int height);

    public virtual void Dispose() => SDL_DestroyWindow(Window);

    [DllImport("libX11.so.6")]
    static extern nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    /// <summary>Ignores errors of X11, which otherwise ends the game at any of them, also if it only finds no driver for OpenGL.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int GoOn(nint display, nint fault) => 0;
}
