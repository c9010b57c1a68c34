namespace Marrowick;

/// <summary>Sends a reward's icon from a point of the tree to an element.</summary>
public class PopupIconManger : Singleton<PopupIconManger>
{
    public void Work(Vector2 position, Node target, Look sprite, Action? onLand = null)
    {
        var flights = HighCanvas.Ins.Flights;
        flights.Add(new PopupIcon(flights.ToLocal(position), Help.PositionIn(flights, target), sprite, onLand));
    }
}
