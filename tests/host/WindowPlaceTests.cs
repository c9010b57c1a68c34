using SDL;

namespace Marrowick.Tests;

public class WindowPlaceTests
{
    /// <summary>On a laptop, after evenings on a large screen: the title bar is 40 high and has to be seen.</summary>
    [Theory]
    [InlineData("400 60 360 640", "400 60 360 640")]
    [InlineData("1380 100 540 960", "979 40 387 688")]
    [InlineData("0 23 1920 1080", "0 40 1223 688")]
    [InlineData("400 -900 360 640", "400 40 360 640")]
    public void TheWindowFitsTheScreenWithItsTitleBar(string last, string now)
    {
        var numbers = last.Split(' ').Select(int.Parse).ToArray();
        var place = new SDL_Rect { x = numbers[0], y = numbers[1], w = numbers[2], h = numbers[3] };
        place = Window.Fit(place, new SDL_Rect { w = 1366, h = 728 });
        Assert.Equal(now, $"{place.x} {place.y} {place.w} {place.h}");
    }
}
