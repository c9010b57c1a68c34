namespace Marrowick.Engine;

/// <summary>One sine of a struck sound: times the pitch, how loud, and how long it rings beside the whole.</summary>
readonly record struct Partial(float Ratio, float Level, float Ring);
