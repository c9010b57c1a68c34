namespace Marrowick.Engine;

/// <summary>A box on a node that the pointer can press, apart from the interface's own touch handling.</summary>
public sealed class HitBox(Node owner)
{
    public Vector2 Offset { get; set; }
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>The pointer went down on it in this frame. Never under an interface element.</summary>
    public bool Pressed => owner.Active && World.Current.Pointer is { Down: true, OverUi: false } pointer && Contains(pointer.PressedAt);

    public bool Contains(Vector2 world)
    {
        var local = owner.ToLocal(world) - Offset;
        return MathF.Abs(local.X) <= Size.X / 2 && MathF.Abs(local.Y) <= Size.Y / 2;
    }
}
