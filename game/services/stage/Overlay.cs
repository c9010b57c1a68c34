namespace Marrowick;

/// <summary>Something of the device that lies over the whole game and catches all taps. It moves in real time: the game may stand still below it.</summary>
public abstract class Overlay : Rect
{
    protected Overlay()
    {
        Stretch();
        Touch = true;
    }

    /// <summary>The device's back key.</summary>
    public abstract void Back();
}
