namespace Marrowick;

/// <summary>The frame around the dock where the held cards would land.</summary>
public class HoverOutLineControler : Node
{
    /// <summary>One short flash of the frame.</summary>
    public void Flash(bool accepted) { }
}
