namespace Marrowick.Engine;

/// <summary>One note of a recipe at its place: the start in seconds, and the side from 0 (left) to 1 (right).</summary>
public readonly record struct Note(Voice Voice, Tone Tone, float Start, float Volume, float Side);
