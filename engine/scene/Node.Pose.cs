namespace Marrowick.Engine;

/// <summary>Position, scale and rotation of a node, mirrored where the language is read from right to left.</summary>
public partial class Node
{
    Matrix3x2 m_World = Matrix3x2.Identity;
    bool m_Dirty = true;

    /// <summary>Position relative to the parent, y pointing up.</summary>
    public virtual Vector2 Position { get; set { if (Change(ref field, value)) MarkMoved(); } }

    public Vector2 Scale { get; set { if (Change(ref field, value)) MarkMoved(); } } = Vector2.One;

    /// <summary>Scale that is the same for width and height.</summary>
    public float Zoom { get => Scale.X; set => Scale = new Vector2(value); }

    /// <summary>Rotation about x, y and z in degrees. The first two only flatten the picture, as seen from the front.</summary>
    public Vector3 Angles { get; set { if (Change(ref field, value)) MarkMoved(); } }

    /// <summary>Rotation in degrees, counter-clockwise.</summary>
    public float Rotation { get => Angles.Z; set => Angles = Angles with { Z = value }; }

    public Vector2 WorldPosition
    {
        get => WorldMatrix.Translation;
        set => Position = Parent?.SpotAt(value) ?? value;
    }

    public Matrix3x2 WorldMatrix
    {
        get
        {
            if (!m_Dirty) return m_World;
            m_World = Parent == null ? LocalMatrix() : LocalMatrix() * Parent.WorldMatrix;
            m_Dirty = false;
            return m_World;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    /// <summary>
    /// True if the children are mirrored in languages that are read from the right: what is placed at the left stands at the right in
    /// Arabic. Null: as the parent.
    /// </summary>
    public bool? FollowsReader { get; set { if (Change(ref field, value)) MarkMoved(); } }

    /// <summary>True while the children are mirrored because the language is read from the right.</summary>
    public bool IsTurned => World.Current.ReadsFromRight && (FollowsReader ?? Parent?.IsTurned ?? false);

    /// <summary>Returns the <see cref="Position"/> that a child needs to be seen at this place of the world.</summary>
    public Vector2 SpotAt(Vector2 world) => Turned(ToLocal(world));

    /// <summary>Converts a child's position to the place where it is seen when mirrored, and back.</summary>
    Vector2 Turned(Vector2 place) => IsTurned ? place with { X = BothSides - place.X } : place;

    /// <summary>Sense of rotation: -1 if the parent mirrors its children, so that they lean to the other side, else 1.</summary>
    int Sense => Parent is { IsTurned: true } ? -1 : 1;

    /// <summary>When mirrored, a child at x is seen at this value minus x.</summary>
    private protected virtual float BothSides => 0;

    Matrix3x2 LocalMatrix()
    {
        var scale = Scale;
        if (Angles.X != 0) scale.Y *= MathF.Cos(Angles.X * MathF.PI / 180);
        if (Angles.Y != 0) scale.X *= MathF.Cos(Angles.Y * MathF.PI / 180);
        var place = Parent?.Turned(Position) ?? Position;
        if (Angles.Z == 0) return new Matrix3x2(scale.X, 0, 0, scale.Y, place.X, place.Y);
        var (sin, cos) = float.SinCosPi(Angles.Z / 180 * Sense); // exact at right angles: what is clipped there stays a plain box
        return new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, place.X, place.Y);
    }

    protected internal void MarkMoved()
    {
        if (Active) World.Current.Touch();
        SpreadDirt();
    }

    void SpreadDirt()
    {
        if (m_Dirty) return;
        m_Dirty = true;
        for (var i = 0; i < m_Children.Count; i++) m_Children[i].SpreadDirt();
    }

    void TakeWorldPose(Matrix3x2 world)
    {
        var local = world;
        if (Parent != null && Matrix3x2.Invert(Parent.WorldMatrix, out var inverse)) local = world * inverse;
        var x = new Vector2(local.M11, local.M12);
        var turn = MathF.Atan2(local.M12, local.M11);
        var height = local.GetDeterminant() / MathF.Max(x.Length(), 1e-9f);
        Scale = new Vector2(Unflatten(x.Length(), Angles.Y, Scale.X), Unflatten(height, Angles.X, Scale.Y));
        Rotation = turn * 180 / MathF.PI * Sense;
        Position = Parent?.Turned(local.Translation) ?? local.Translation;
    }

    /// <summary>
    /// Returns the scale that a node has apart from the flattening by a turn about x or y, or the old scale if it is seen edge on.
    /// </summary>
    static float Unflatten(float seen, float degrees, float old)
    {
        if (degrees == 0) return seen;
        var cos = MathF.Cos(degrees * MathF.PI / 180);
        return MathF.Abs(cos) < .02f ? old : seen / cos;
    }
}
