using SDL;

namespace Marrowick.Tests;

public class WindowPlaceTests
{
    /// <summary>A window from a large screen must fit a laptop with its title bar, also where all is shown at double size.</summary>
    [Theory]
    [InlineData(40, "400 60 360 640", "400 60 360 640")]
    [InlineData(40, "1380 100 540 960", "979 40 387 688")]
    [InlineData(40, "0 23 1920 1080", "0 40 1223 688")]
    [InlineData(74, "0 40 540 960", "0 74 367 654")]
    [InlineData(40, "400 -900 360 640", "400 40 360 640")]
    public void TheWindowFitsTheScreenWithItsTitleBar(int titleBar, string last, string now)
    {
        var numbers = last.Split(' ').Select(int.Parse).ToArray();
        var place = new SDL_Rect { x = numbers[0], y = numbers[1], w = numbers[2], h = numbers[3] };
        place = Window.Fit(place, new SDL_Rect { w = 1366, h = 728 }, titleBar);
        Assert.Equal(now, $"{place.x} {place.y} {place.w} {place.h}");
    }
}
