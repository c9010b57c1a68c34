namespace Marrowick.Engine;

/// <summary>What an emitter throws and how that flies. Distances in units, directions in degrees (90 is up), ranges from least to most.</summary>
public sealed record ParticleLook
{
    /// <summary>Taken in turns.</summary>
    public required IReadOnlyList<Look> Shapes { get; init; }

    /// <summary>So many at once when it plays.</summary>
    public int Burst { get; init; }

    /// <summary>So many a second while it plays.</summary>
    public float Rate { get; init; }

    /// <summary>For how long it emits; 0 never stops by itself.</summary>
    public float Duration { get; init; } = 1;

    public (float Least, float Most) Life { get; init; } = (.6f, 1);
    public (float Least, float Most) Size { get; init; } = (20, 32);
    public (float Least, float Most) Speed { get; init; } = (200, 400);
    public (float Least, float Most) Direction { get; init; } = (0, 360);
    public (float Least, float Most) Spin { get; init; }

    /// <summary>Width and height of the field in which they start.</summary>
    public Vector2 Area { get; init; }

    /// <summary>Pull downwards.</summary>
    public float Gravity { get; init; }

    /// <summary>Share of the speed lost in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Size at the end of life, compared with the start.</summary>
    public float Grow { get; init; } = 1;

    /// <summary>They pop up from nothing in this share of their life.</summary>
    public float PopIn { get; init; } = .1f;

    /// <summary>They fade during this last share of their life.</summary>
    public float FadeOut { get; init; } = .4f;

    /// <summary>How often a second they turn over, as paper does.</summary>
    public float Flutter { get; init; }

    /// <summary>Once; nothing of it stays.</summary>
    public Particles PlayOn(Node node, Vector2 position = default) =>
        node.Add(new Particles(this) { Position = position, DestroyWhenDone = true }).Play();

    /// <summary>The same, but from behind the node and whatever lies over it.</summary>
    public Particles PlayBehind(Rect node)
    {
        var particles = PlayOn(node.Parent!, node.Position);
        particles.Index = node.Index;
        return particles;
    }
}
