namespace Marrowick;

/// <summary>The home screen.</summary>
public sealed class HomeUI : UICanvas
{
    /// <summary>The popups on coming home may include the daily login.</summary>
    public bool OpenDailyLoginUI { get; set; }

    public void Configure() { }
    public void Close(float delayTime, bool CloseHomeTab) => Close(delayTime);
    public void TryActiveIAPBundle() { }
}
