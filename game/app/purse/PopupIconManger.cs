namespace Marrowick;

/// <summary>Sends a reward's icon from one point of the top bar's space to another.</summary>
public class PopupIconManger : Singleton<PopupIconManger>
{
    public void Work(Vector2 position, Vector2 starget, Look sprite, bool popInFromZero = false) =>
        HighCanvas.Ins.Flights.Add(new PopupIcon(position, starget, sprite, popInFromZero));
}
