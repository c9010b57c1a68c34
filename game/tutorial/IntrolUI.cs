namespace Marrowick;

/// <summary>A screen that introduces something new before a level is dealt.</summary>
public abstract class IntrolUI : UICanvas
{
    /// <summary>Runs once when the player closes it.</summary>
    public Action? ActionClose { get; set; }

    /// <summary>Starts the introduction.</summary>
    public virtual void ConfigStart()
    {
        CloseDirectly();
        var done = ActionClose;
        ActionClose = null;
        done?.Invoke();
    }
}
