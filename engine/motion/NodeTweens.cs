namespace Marrowick.Engine;

/// <summary>The motions of nodes, so that a scripted moment reads like a sentence.</summary>
public static class NodeTweens
{
    public static Tween MoveTo(this Node node, Vector2 to, float seconds) =>
        Tween.To(() => node.Position, value => node.Position = value, to, seconds).On(node);

    public static Tween MoveX(this Node node, float to, float seconds) =>
        Tween.To(() => node.Position.X, value => node.Position = node.Position with { X = value }, to, seconds).On(node);

    public static Tween MoveY(this Node node, float to, float seconds) =>
        Tween.To(() => node.Position.Y, value => node.Position = node.Position with { Y = value }, to, seconds).On(node);

    public static Tween MoveWorld(this Node node, Vector2 to, float seconds) =>
        Tween.To(() => node.WorldPosition, value => node.WorldPosition = value, to, seconds).On(node);

    public static Tween AnchorTo(this Rect rect, Vector2 to, float seconds) =>
        Tween.To(() => rect.Anchored, value => rect.Anchored = value, to, seconds).On(rect);

    public static Tween AnchorX(this Rect rect, float to, float seconds) =>
        Tween.To(() => rect.Anchored.X, value => rect.Anchored = rect.Anchored with { X = value }, to, seconds).On(rect);

    public static Tween AnchorY(this Rect rect, float to, float seconds) =>
        Tween.To(() => rect.Anchored.Y, value => rect.Anchored = rect.Anchored with { Y = value }, to, seconds).On(rect);

    public static Tween SizeTo(this Rect rect, Vector2 to, float seconds) =>
        Tween.To(() => rect.Size, value => rect.Size = value, to, seconds).On(rect);

    public static Tween ScaleTo(this Node node, Vector2 to, float seconds) =>
        Tween.To(() => node.Scale, value => node.Scale = value, to, seconds).On(node);

    public static Tween ScaleTo(this Node node, float to, float seconds) => node.ScaleTo(new Vector2(to), seconds);

    public static Tween FadeTo(this Node node, float to, float seconds) =>
        Tween.To(() => node.Alpha, value => node.Alpha = value, to, seconds).On(node);

    /// <summary>
    /// Shows or hides the node as <see cref="Node.SetActive"/> does, but softly. While it goes, it takes no taps, and it may come back on
    /// the way. If the tween is killed before its end, the node is fully visible.
    /// </summary>
    public static Tween Fade(this Node node, bool on, float seconds = .3f)
    {
        var from = node.ActiveSelf ? node.Alpha : 0;
        node.Fading?.Kill();
        var blocks = node.BlocksInput;
        (node.Alpha, node.BlocksInput) = (from, on && blocks);
        if (on) node.SetActive(true);
        var fading = node.Fading = node.FadeTo(on ? 1 : 0, seconds);
        return fading.OnKill(MakeWhole).OnDone(() =>
        {
            MakeWhole(); // before the callbacks, as they may show the node again at once
            node.SetActive(on && node.ActiveSelf);
        });

        void MakeWhole()
        {
            if (node.Fading != fading) return;
            node.Fading = null;
            (node.Alpha, node.BlocksInput) = (1, blocks);
        }
    }

    /// <summary>Shows or hides a page that lies in front of another one. The other page stays until it is covered, but takes no taps then.</summary>
    public static void FadeOver(this Node page, Node behind, bool on, float seconds)
    {
        behind.SetActive(true);
        behind.BlocksInput = !on;
        page.Fade(on, seconds).OnDone(() => behind.SetActive(!on));
    }

    /// <summary>Turns the node to this angle, the short way round.</summary>
    public static Tween TurnTo(this Node node, float degrees, float seconds) =>
        node.AnglesTo(node.Angles with { Z = degrees }, seconds);

    /// <summary>Turns the node by this angle from where it stands at the start, full turns included.</summary>
    public static Tween TurnBy(this Node node, float degrees, float seconds)
    {
        var start = 0f;
        return Tween.Float(0, degrees, seconds, value => node.Rotation = start + value).OnStart(() => start = node.Rotation).On(node);
    }

    /// <summary>Turns the node to these angles about x, y and z, each the short way round.</summary>
    public static Tween AnglesTo(this Node node, Vector3 degrees, float seconds)
    {
        Vector3 from = default, way = default;
        return Tween.Float(0, 1, seconds, value => node.Angles = from + way * value).On(node).OnStart(() =>
        {
            from = node.Angles;
            way = new Vector3(Short(degrees.X - from.X), Short(degrees.Y - from.Y), Short(degrees.Z - from.Z));
        });
    }

    static float Short(float degrees) => degrees - 360 * MathF.Round(degrees / 360);

    /// <summary>Lets the node hop to a local position, straight along in arcs of this height.</summary>
    public static Tween Jump(this Node node, Vector2 to, float height, int jumps, float seconds)
    {
        Vector2 from = default;
        return Tween.Float(0, 1, seconds, value => node.Position = Vector2.Lerp(from, to, value) + new Vector2(0, Hop(value * jumps) * height))
            .Ease(Ease.Linear).OnStart(() => from = node.Position).On(node);
    }

    static float Hop(float t)
    {
        t -= MathF.Floor(t);
        return 4 * t * (1 - t);
    }

    public static Tween PunchScale(this Node node, Vector2 by, float seconds, int vibrato, float elasticity = 1) =>
        Punch(node, nameof(Node.Scale), seconds, vibrato, elasticity, () => node.Scale, (start, swing) => node.Scale = start + by * swing);

    public static Tween PunchScale(this Node node, float by, float seconds, int vibrato = 10, float elasticity = 1) =>
        node.PunchScale(new Vector2(by), seconds, vibrato, elasticity);

    /// <summary>Swings the node beside its place. If it swings only up and down, it may move to the side meanwhile, and the reverse.</summary>
    public static Tween PunchMove(this Node node, Vector2 by, float seconds, int vibrato, float elasticity) =>
        Punch(node, nameof(Node.Position), seconds, vibrato, elasticity, () => node.Position, (start, swing) =>
            node.Position = new Vector2(by.X == 0 ? node.Position.X : start.X + by.X * swing, by.Y == 0 ? node.Position.Y : start.Y + by.Y * swing));

    public static Tween PunchTurn(this Node node, float degrees, float seconds, int vibrato) =>
        Punch(node, nameof(Node.Rotation), seconds, vibrato, 1, () => node.Rotation, (start, swing) => node.Rotation = start + degrees * swing);

    /// <summary>Swings a value out and back, less each time. The elasticity says how far it swings to the other side.</summary>
    static Tween Punch<T>(Node node, string value, float seconds, int vibrato, float elasticity, Func<T> get, Action<T, float> set)
    {
        var swings = MathF.Max(2, MathF.Floor(vibrato * seconds));
        return Around(node, value, seconds, get, (start, t) =>
        {
            var swing = t >= 1 ? 0 : MathF.Sin(t * swings * MathF.PI) * (1 - t);
            set(start, swing < 0 ? swing * elasticity : swing);
        });
    }

    /// <summary>
    /// Moves a value around its start, and returns it there at the end (t = 1), or when the tween is killed. It ends an earlier swing of the
    /// same value: otherwise it would start beside the node's place, and the node would creep away.
    /// </summary>
    static Tween Around<T>(Node node, string value, float seconds, Func<T> get, Action<T, float> show)
    {
        var start = get();
        Tween swing = null!;
        swing = Tween.Float(0, 1, seconds, t =>
        {
            swing.Swings = t < 1 ? value : null;
            show(start, t);
        });
        return swing.Ease(Ease.Linear).On(node).OnKill(() =>
        {
            if (swing.Swings != null) show(start, 1);
        }).OnStart(() =>
        {
            node.Moving!.Find(other => other.Swings == value)?.Kill();
            start = get();
        });
    }

    public static Tween ShakeMove(this Node node, float seconds, Vector2 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Shake(node, nameof(Node.Position), seconds, vibrato, randomness, fadeOut, () => node.Position, (start, offset) => node.Position = start + offset * strength);

    public static Tween ShakeTurn(this Node node, float seconds, float degrees, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Shake(node, nameof(Node.Rotation), seconds, vibrato, randomness, fadeOut, () => node.Rotation, (start, offset) => node.Rotation = start + offset.X * degrees);

    /// <summary>Shakes a value. This draws no random numbers, so nothing seeded depends on it.</summary>
    static Tween Shake<T>(Node node, string value, float seconds, int vibrato, float randomness, bool fadeOut, Func<T> get, Action<T, Vector2> set)
    {
        var jerks = MathF.Max(2, MathF.Floor(vibrato * seconds));
        return Around(node, value, seconds, get, (start, t) =>
        {
            var at = t * jerks;
            var jerk = MathF.Floor(at);
            var offset = t >= 1 ? Vector2.Zero : Vector2.Lerp(Corner(jerk), Corner(jerk + 1), at - jerk);
            set(start, fadeOut ? offset * (1 - t) : offset);
        });

        Vector2 Corner(float jerk)
        {
            if (jerk <= 0 || jerk >= jerks) return Vector2.Zero;
            var spread = randomness * MathF.PI / 180 * MathF.Sin(jerk * 12.9898f);
            var (sin, cos) = MathF.SinCos(jerk * MathF.PI + spread);
            return new Vector2(cos, sin);
        }
    }

    /// <summary>Moves the node in a curve through these points of its parent, at even speed.</summary>
    public static Tween Path(this Node node, IReadOnlyList<Vector2> points, float seconds)
    {
        PathLine? line = null;
        return Tween.Float(0, 1, seconds, t => node.Position = line!.At(t))
            .OnStart(() => line = new PathLine([node.Position, .. points])).On(node);
    }

    /// <summary>Returns true while something moves this node.</summary>
    public static bool IsTweening(this Node node) => node.Moving is { Count: > 0 };

    /// <summary>Stops all tweens of this node, without completing them. A sequence stops as a whole if it belongs to the node.</summary>
    public static void KillTweens(this Node node)
    {
        while (node.Moving is { Count: > 0 } moving) moving[^1].Kill();
    }

    /// <summary>
    /// Stops all tweens of the node and resets its scale. To be called before a motion that may be asked for again while it plays.
    /// </summary>
    public static T Rest<T>(this T node) where T : Node
    {
        node.KillTweens();
        node.Scale = Vector2.One;
        return node;
    }

    /// <summary>Shakes the node where it hangs, like a padlock that stays shut.</summary>
    public static void Rattle(this Node node)
    {
        node.Rest().Rotation = 0;
        node.ShakeTurn(.4f, 14, 14, 45);
        node.PunchScale(.08f, .35f, 6, .5f);
    }
}
