namespace Marrowick;

/// <summary>
/// Base of what a phone would show over the game, such as a full-screen ad or a question. It takes all taps, and moves in real time because
/// the game may stand still.
/// </summary>
public abstract class Overlay : Rect
{
    const float c_FadeTime = .15f;

    protected Overlay()
    {
        Stretch();
        Touch = true;
        Alpha = 0;
        this.FadeTo(1, c_FadeTime).Real();
    }

    /// <summary>Called when the device's back key is pressed.</summary>
    public abstract void Back();

    /// <summary>Ends the overlay at once. Only its picture still fades.</summary>
    public void Leave()
    {
        var picture = Parent!.Add(new Rect { BlocksInput = false, Alpha = Alpha }.Stretch());
        picture.Index = Index;
        foreach (var part in Children.ToList()) part.SetParent(picture, false);
        picture.FadeTo(0, c_FadeTime).Real().OnDone(picture.Destroy);
        Destroy();
    }

    /// <summary>
    /// Drops the second half of a double click: on "Leave" it isn't meant for the rewarded ad that could be started there.
    /// </summary>
    protected override void OnDisabled() => World.Current.Pointer.Renew();
}
