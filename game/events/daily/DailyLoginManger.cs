namespace Marrowick;

/// <summary>Rewards for coming back each day.</summary>
public class DailyLoginManger : Singleton<DailyLoginManger>
{
    public void init() { }

    /// <summary>The date may have changed while the game was in the background.</summary>
    public void RefreshIfNewDay() { }
}
