namespace Marrowick.Engine;

/// <summary>Pitch in hertz, where it glides to, and how long it is held.</summary>
public readonly record struct Tone(float Pitch, float To, float Seconds)
{
    public float At(float part) => Pitch == To ? Pitch : Pitch * MathF.Pow(To / Pitch, Math.Clamp(part, 0, 1));
}
