namespace Marrowick;

/// <summary>Coins, hearts or other rewards that fly to their counter one by one. The node destroys itself after the last one.</summary>
public class PrizeFlight : Node
{
    const float c_Apart = .03f;

    /// <param name="onLand">Called for each one that arrives, with its index and the number of all.</param>
    /// <param name="most">Number of pieces that stand for any larger count.</param>
    public PrizeFlight(Look prize, Vector2 from, Func<Vector2> to, int count, Action<int, int>? onLand, float size = 96, int most = 8)
    {
        var all = Math.Clamp(count, 1, most);
        for (var i = 0; i < all; i++)
        {
            var number = i;
            var piece = Add(new Image(prize, size, size));
            piece.Zoom = 0;
            var spread = from + World.Current.SparkRandom.InCircle() * (all == 1 ? 0 : 150);
            var start = i * c_Apart;
            Tween.Call(start, () => Leave(piece, from, spread, to, () =>
            {
                onLand?.Invoke(number, all);
                piece.Destroy();
                if (number == all - 1) Destroy();
            })).Link(this);
        }
    }

    /// <summary>Lets a piece fly to its goal in an arc. The arc is mirrored for readers from right to left.</summary>
    static void Leave(Image piece, Vector2 from, Vector2 spread, Func<Vector2> to, Action land)
    {
        piece.WorldPosition = from; // the constructor can't: there the flight has no parent yet
        piece.ScaleTo(1, .2f).Ease(Ease.OutBack);
        piece.MoveWorld(spread, .22f).Ease(Ease.OutCubic).Link(piece).OnDone(() =>
        {
            var goal = to();
            var side = spread + (goal - spread) * .35f + new Vector2(MathF.CopySign((goal.Y - spread.Y) * .22f, from.X - goal.X), 0);
            Tween.Float(0, 1, .4f, t =>
            {
                var u = 1 - t;
                piece.WorldPosition = spread * (u * u) + side * (2 * u * t) + goal * (t * t);
                piece.Zoom = 1 - .35f * t;
            }).Ease(Ease.InQuad).OnDone(land).Link(piece);
        });
    }
}
