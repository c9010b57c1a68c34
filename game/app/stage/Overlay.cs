namespace Marrowick;

/// <summary>Something of the device that lies over the game and takes all taps. It moves in real time, as the game may stand still.</summary>
public abstract class Overlay : Rect
{
    protected Overlay()
    {
        Stretch();
        Touch = true;
    }

    /// <summary>The device's back key.</summary>
    public abstract void Back();

    /// <summary>A second click on "Leave" isn't meant for the film that could be begun there.</summary>
    protected override void OnDisabled() => World.Current.Pointer.Renew();
}
