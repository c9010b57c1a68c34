namespace Marrowick.Engine;

/// <summary>Box on a node that reacts to presses, apart from the touch handling of the interface.</summary>
public sealed class HitBox(Node owner)
{
    public Vector2 Offset { get; set; }
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>True if the pointer went down on the box in this frame and no interface element lay above it.</summary>
    public bool Pressed => owner.Active && World.Current.Pointer is { Down: true, OverUi: false } pointer && Contains(pointer.PressedAt);

    public bool Contains(Vector2 world)
    {
        var local = owner.ToLocal(world) - Offset;
        return MathF.Abs(local.X) <= Size.X / 2 && MathF.Abs(local.Y) <= Size.Y / 2;
    }
}
