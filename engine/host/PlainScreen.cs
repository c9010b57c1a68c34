using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marrowick.Engine;

sealed unsafe class PlainScreen(SDL_Window* window) : Screen(window)
{
    protected override void Show(Action<SKCanvas, int, int> draw, int width, int height)
    {
        var pixels = SDL_GetWindowSurface(Window);
        if (pixels == null) return;
        var info = new SKImageInfo(pixels->w, pixels->h, SKColorType.Bgra8888, SKAlphaType.Opaque);
        using (var surface = SKSurface.Create(info, pixels->pixels, pixels->pitch)) draw(surface.Canvas, pixels->w, pixels->h);
        SDL_UpdateWindowSurface(Window);
    }
}
