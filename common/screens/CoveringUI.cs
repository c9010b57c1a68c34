namespace Marrowick;

/// <summary>Base of screens that fill the window: nothing behind them is drawn, and the top bar makes room.</summary>
public abstract class CoveringUI : FadingUI
{
    public override bool CoversAll => true;
    public override TopBar? Bar => TopBar.Hidden;
}
