namespace Marrowick;

/// <summary>Shows a claimed reward over the cell it came from.</summary>
public class FadingRewardIconManager : Singleton<FadingRewardIconManager>
{
    public void Work(Node source, Look? sprite, string amountLabel)
    {
        var parent = HighCanvas.Ins.Flights;
        parent.Add(new FadingRewardIcon(parent.SpotAt(source.WorldPosition), sprite, amountLabel));
    }
}
