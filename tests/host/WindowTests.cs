using SDL;
using static SDL.SDL3;

namespace Marrowick.Tests;

public class WindowTests
{
    /// <summary>Whoever goes away finds the screen dark and locked, as ever.</summary>
    [Fact]
    public void AGameLeftOpenDoesntKeepTheComputerAwake()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        Assert.True(Window.Prepare());
        Assert.True(SDL_ScreenSaverEnabled());
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
