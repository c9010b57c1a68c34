namespace Marrowick;

/// <summary>Sends a reward's icon from a point of the tree to an element.</summary>
public class PopupIconManger : Singleton<PopupIconManger>
{
    public void Work(Vector2 position, Node target, Look sprite, Action? onLand = null, float wait = 0)
    {
        var flights = HighCanvas.Ins.Flights;
        flights.Add(new PopupIcon(flights.SpotAt(position), flights.SpotAt(target.WorldPosition), sprite, onLand, wait))
            .ToBack(); // of several icons in one place, the next to leave lies on top
    }
}
