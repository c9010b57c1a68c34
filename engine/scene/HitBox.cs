namespace Marrowick.Engine;

/// <summary>A box on a node that rays from the pointer can hit, apart from the interface's own touch handling.</summary>
public sealed class HitBox : Part
{
    public int Layer { get; set; } = 1;
    public Vector2 Offset { get; set; }
    public Vector2 Size { get; set; } = Vector2.One;

    protected internal override void OnEnabled() => World.Current.HitBoxes.Add(this);

    protected internal override void OnDisabled() => World.Current.HitBoxes.Remove(this);

    /// <summary>The pointer went down on it in this frame. Never while it is switched off, or under an interface element.</summary>
    public bool Pressed => IsOn && World.Current.Pointer is { Down: true, OverUi: false } pointer && Contains(pointer.Position);

    public bool Contains(Vector2 world)
    {
        var local = Owner.ToLocal(world) - Offset;
        return MathF.Abs(local.X) <= Size.X / 2 && MathF.Abs(local.Y) <= Size.Y / 2;
    }
}
