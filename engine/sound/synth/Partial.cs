namespace Marrowick.Engine;

/// <summary>One sine of a struck sound: its pitch and ringing time as multiples of those of the whole sound, and how loud it is.</summary>
readonly record struct Partial(float Ratio, float Level, float Ring);
