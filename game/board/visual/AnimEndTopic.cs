namespace Marrowick;

/// <summary>The box that closes around a complete topic.</summary>
public class AnimEndTopic : Node
{
    /// <summary>ActionClose once the box is shut, ActionEnd when all is over.</summary>
    public void RunAnim(Action? ActionClose, Action? ActionEnd)
    {
        ActionClose?.Invoke();
        ActionEnd?.Invoke();
    }
}
