namespace Marrowick;

/// <summary>The prize of a won level, and the way on.</summary>
public sealed class WinUI : UICanvas
{
    public void Configure(int NumberCoinReward, int IndexLevel) { }
}
