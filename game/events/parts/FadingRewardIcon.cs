/*
 * Builds an icon that starts unseen and plays one sequence that ends by destroying it, so whoever
 * adds it to a parent needs no reference to clean up.
 */
namespace Marrowick;

/// <summary>A claimed reward's picture with its amount: it pops up over its cell, floats away and is gone.</summary>
public class FadingRewardIcon : Rect
{
    /// <summary>
    /// Split in the sequence: 72 % (about .16 s) grows past full size to 1.16, 28 % (about .06 s)
    /// settles at 1.
    /// </summary>
    const float c_PopDuration = .22f;
    const float c_PunchDuration = .18f;
    const float c_HoldDuration = .1f;
    /// <summary>
    /// Rise, shrinking and fading are joined and share this time, so it counts once in the total:
    /// .22 + .18 + .1 + .78 = 1.28 s.
    /// </summary>
    const float c_MoveTime = .78f;

    /// <summary>Seconds until the icon is gone.</summary>
    public const float Lasts = c_PopDuration + c_PunchDuration + c_HoldDuration + c_MoveTime;

    const float c_FloatDistance = 95;

    public FadingRewardIcon(Vector2 position, Look? sprite, string amount)
    {
        Position = position;
        Zoom = Alpha = 0;
        Add(new Image(sprite, 150, 150));
        Add(new Label(Letters.OnScene(), amount) { Position = new Vector2(0, -70) });
    }

    protected override void OnCreated() => new Sequence()
        .Append(this.ScaleTo(1.16f, .72f * c_PopDuration).Ease(Ease.OutBackBy(1.45f)))
        .Join(this.FadeTo(1, .72f * c_PopDuration))
        .Append(this.ScaleTo(1, .28f * c_PopDuration))
        .Append(this.PunchScale(.08f, c_PunchDuration, 2, .55f))
        .Wait(c_HoldDuration)
        .Append(this.MoveTo(Position + new Vector2(0, c_FloatDistance), c_MoveTime).Ease(Ease.OutCubic))
        .Join(this.ScaleTo(.88f, c_MoveTime).Ease(Ease.InQuad))
        .Join(this.FadeTo(0, c_MoveTime).Ease(Ease.InCubic))
        .Link(this).OnDone(Destroy);
}
