namespace Marrowick.Engine;

/// <summary>One note of a recipe, placed: seconds from the start, 0 left to 1 right.</summary>
public readonly record struct Note(Voice Voice, Tone Tone, float Start, float Volume, float Side);
