/*
 * Draws each frame with Skia on the processor, straight into the window's SDL surface if its pixel
 * format fits, else through a temporary copy, and then has SDL present it.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marrowick.Engine;

sealed unsafe class PlainScreen(SDL_Window* window) : Screen(window)
{
    protected override void Show(Action<SKCanvas, int, int> draw, int width, int height)
    {
        // Fetched anew for each frame, as resizing the window invalidates the old surface. SDL
        // owns it, so only the copy below is destroyed.
        var pixels = SDL_GetWindowSurface(Window);
        if (pixels == null) return;
        // On little-endian machines both formats lie in memory as blue, green, red and a fourth
        // byte, which matches Bgra8888 in Draw.
        if (pixels->format is SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888) Draw(draw, pixels);
        else
        {
            // A screen of 16 or 30 bits gets a copy. Without this line, 30 bits would count as HDR, and all colours would look pale
            SDL_SetSurfaceColorspace(pixels, SDL_Colorspace.SDL_COLORSPACE_SRGB);
            var picture = SDL_CreateSurface(pixels->w, pixels->h, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
            Draw(draw, picture);
            SDL_BlitSurface(picture, null, pixels, null);
            SDL_DestroySurface(picture);
        }
        SDL_UpdateWindowSurface(Window);
    }

    static void Draw(Action<SKCanvas, int, int> draw, SDL_Surface* pixels)
    {
        var info = new SKImageInfo(pixels->w, pixels->h, SKColorType.Bgra8888, SKAlphaType.Opaque);
        // Skia writes into the surface's own memory; the pitch is passed because rows may be
        // longer than width * 4 bytes.
        using var surface = SKSurface.Create(info, pixels->pixels, pixels->pitch);
        draw(surface.Canvas, pixels->w, pixels->h);
    }
}
