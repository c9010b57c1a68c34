using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marrowick.Engine;

sealed unsafe class GlScreen : Screen
{
    /// <summary>
    /// Most bytes that the graphics card keeps besides the ready pictures: texts, and room left by pictures that have gone.
    /// </summary>
    const long c_MostBytes = 24L << 20;

    readonly SDL_GLContextState* m_Context;
    readonly GRGlInterface m_Gl;
    readonly GRContext m_Skia;
    SKSurface? m_Surface;
    (int, int) m_Size;

    GlScreen(SDL_Window* window, SDL_GLContextState* context, GRGlInterface gl, GRContext skia) : base(window)
    {
        m_Context = context;
        m_Gl = gl;
        m_Skia = skia;
        m_Skia.SetResourceCacheLimit(c_MostBytes);
    }

    /// <summary>Returns null if OpenGL is missing or too old, as on a Windows without a graphics driver.</summary>
    public static GlScreen? Start(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context == null) return null;
        SDL_GL_SetSwapInterval(1);
        var gl = GRGlInterface.Create() ?? GRGlInterface.Create(static name => SDL_GL_GetProcAddress(name)); // the first way fails under Wayland
        if (gl != null && GRContext.CreateGl(gl) is { } skia) return new GlScreen(window, context, gl, skia);
        gl?.Dispose();
        SDL_GL_DestroyContext(context);
        return null;
    }

    protected override void Show(Action<SKCanvas, int, int> draw, int width, int height)
    {
        if (m_Size != (width, height)) Resize(width, height);
        draw(m_Surface!.Canvas, width, height);
        m_Skia.Flush();
        SDL_GL_SwapWindow(Window);
    }

    void Resize(int width, int height)
    {
        m_Size = (width, height);
        m_Surface?.Dispose();
        using var frame = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, SKColorType.Rgba8888.ToGlSizedFormat()));
        m_Surface = SKSurface.Create(m_Skia, frame, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    public override void Dispose()
    {
        m_Surface?.Dispose();
        Bakery.Clear();
        m_Skia.Dispose();
        m_Gl.Dispose();
        SDL_GL_DestroyContext(m_Context);
        base.Dispose();
    }
}
