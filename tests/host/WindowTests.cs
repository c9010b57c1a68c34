using SDL;
using static SDL.SDL3;

namespace Marrowick.Tests;

public class WindowTests
{
    /// <summary>The screen must still turn dark and lock itself when the player goes away.</summary>
    [Fact]
    public void AGameLeftOpenDoesntKeepTheComputerAwake()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        Assert.True(Window.Prepare());
        Assert.True(SDL_ScreenSaverEnabled());
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
