/*
 * Turns the part of a motion's time that has passed into the part of its way. A few formulas give
 * the slow starts, and Reverse and Both build slow ends and slow starts with slow ends from them.
 * Back and elastic curves leave the range from 0 to 1 on the way.
 */
namespace Marrowick.Engine;

/// <summary>Curve of a motion: returns how far it has come, from 0 to 1, at this part of its time.</summary>
public delegate float EaseCurve(float t);

public static class Ease
{
    const float c_Overshoot = 1.70158f;

    public static readonly EaseCurve Linear = t => t;
    public static readonly EaseCurve InQuad = t => t * t;
    public static readonly EaseCurve OutQuad = t => t * (2 - t);
    /// <summary>
    /// Static fields are set from top to bottom and Both keeps the curve it is handed, so InQuad
    /// must stand above this line.
    /// </summary>
    public static readonly EaseCurve InOutQuad = Both(InQuad);
    public static readonly EaseCurve InCubic = t => t * t * t;
    public static readonly EaseCurve OutCubic = Reverse(InCubic);
    public static readonly EaseCurve InOutCubic = Both(InCubic);
    public static readonly EaseCurve InQuart = t => t * t * t * t;
    public static readonly EaseCurve OutQuart = Reverse(InQuart);
    public static readonly EaseCurve OutSine = t => MathF.Sin(t * MathF.PI / 2);
    public static readonly EaseCurve InOutSine = t => (1 - MathF.Cos(t * MathF.PI)) / 2;
    public static readonly EaseCurve InBack = InBackBy(c_Overshoot);
    public static readonly EaseCurve OutBack = OutBackBy(c_Overshoot);
    public static readonly EaseCurve InOutBack = Both(InBackBy(c_Overshoot * 1.525f));
    public static readonly EaseCurve OutElastic = OutElasticBy(.3f);
    public static readonly EaseCurve Default = OutQuad;

    /// <summary>
    /// Negative while t is below overshoot / (overshoot + 1), so the motion first backs off: with
    /// 1.70158 until t = .63, by about .1 at most.
    /// </summary>
    public static EaseCurve InBackBy(float overshoot) => t => t * t * ((overshoot + 1) * t - overshoot);

    public static EaseCurve OutBackBy(float overshoot) => Reverse(InBackBy(overshoot));

    /// <summary>Returns a curve that swings around its end before it rests.</summary>
    public static EaseCurve OutElasticBy(float period) =>
        t => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, -10 * t) * MathF.Sin((t - period / 4) * MathF.Tau / period) + 1;

    static EaseCurve Reverse(EaseCurve curve) => t => 1 - curve(1 - t);

    /// <summary>
    /// Half the curve, then the same half mirrored: InQuad gives .125 at .25 and .875 at .75.
    /// </summary>
    static EaseCurve Both(EaseCurve curve) => t => t < .5f ? curve(t * 2) / 2 : 1 - curve(2 - t * 2) / 2;
}
