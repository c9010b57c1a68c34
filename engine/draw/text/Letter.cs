namespace Marrowick.Engine;

/// <summary>How one letter of a <see cref="LetterLabel"/> differs from its usual place and size in the text.</summary>
public record struct Letter(float Scale, float Alpha, float OffsetY)
{
    public static readonly Letter Plain = new(1, 1, 0);

    public readonly bool IsSettled => MathF.Abs(Scale - 1) < .001f && Alpha >= .999f && MathF.Abs(OffsetY) < .001f;
}
