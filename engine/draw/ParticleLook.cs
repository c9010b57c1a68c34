namespace Marrowick.Engine;

/// <summary>
/// What an emitter throws and how it flies. Distances are in units, directions in degrees (90 is up), ranges from least to most.
/// </summary>
public sealed record ParticleLook
{
    /// <summary>Looks of the particles, taken in turns.</summary>
    public required IReadOnlyList<Look> Shapes { get; init; }

    /// <summary>Number of particles that are thrown at once when it plays.</summary>
    public int Burst { get; init; }

    /// <summary>Number of particles per second while it plays.</summary>
    public float Rate { get; init; }

    /// <summary>Seconds for which particles are thrown. 0 never stops by itself.</summary>
    public float Duration { get; init; } = 1;

    public (float Least, float Most) Life { get; init; } = (.6f, 1);
    public (float Least, float Most) Size { get; init; } = (20, 32);
    public (float Least, float Most) Speed { get; init; } = (200, 400);
    public (float Least, float Most) Direction { get; init; } = (0, 360);
    public (float Least, float Most) Spin { get; init; }

    /// <summary>Width and height of the field in which they start.</summary>
    public Vector2 Area { get; init; }

    /// <summary>Pull downwards, in units per second squared.</summary>
    public float Gravity { get; init; }

    /// <summary>Share of the speed lost in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Size at the end of life, compared with the start.</summary>
    public float Grow { get; init; } = 1;

    /// <summary>Share of their life in which the particles pop up from nothing.</summary>
    public float PopIn { get; init; } = .1f;

    /// <summary>Last share of their life in which the particles fade.</summary>
    public float FadeOut { get; init; } = .4f;

    /// <summary>How often a second the particles turn over, as paper does.</summary>
    public float Flutter { get; init; }

    /// <summary>Plays the particles once on this node. Nothing of them stays.</summary>
    public Particles PlayOn(Node node, Vector2 position = default) =>
        node.Add(new Particles(this) { Position = position, DestroyWhenDone = true }).Play();

    /// <summary>Plays the particles once behind this node, and behind whatever lies over it.</summary>
    public Particles PlayBehind(Rect node)
    {
        var particles = PlayOn(node.Parent!, node.Position);
        particles.Index = node.Index;
        return particles;
    }
}
