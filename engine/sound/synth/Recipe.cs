namespace Marrowick.Engine;

/// <summary>
/// A sound as it stands in content/sounds. Each line is one player: an instrument, its options, its notes, as in
/// "bell step=.08 volume=.7 C5 E5+G5*2 . C6". A star holds a note for several steps, a dot is a rest, a plus joins notes,
/// "C5>C6" glides, an exclamation mark is an accent, "x" hits a drum. With chords, 1 2 3... are the notes of the chord at
/// that moment, 1+2+3 lies near the chord before, and a line repeats until the music ends.
/// </summary>
public sealed class Recipe
{
    public required string[] Lines { get; init; }
    public float Volume { get; init; } = 1;

    /// <summary>Strength of the echo from the room around the sound.</summary>
    public float Room { get; init; } = .12f;

    /// <summary>Beats per minute. By default, a beat is a second.</summary>
    public float Tempo { get; init; } = 60;

    /// <summary>Number of beats in a bar.</summary>
    public int Bar { get; init; } = 4;

    /// <summary>How late the second half of each beat comes: 0 for straight, .33 as in jazz.</summary>
    public float Swing { get; init; }

    /// <summary>Number of bars at the end over which the music grows slower.</summary>
    public int Slows { get; init; }

    /// <summary>One chord for each bar. A recipe with chords is a piece of music.</summary>
    public string Chords { get; init; } = "";

    /// <summary>Name of the playlist that the track belongs to.</summary>
    public string? Playlist { get; init; }

    /// <summary>How far the pitch strays each time, as a share of it, so that ten cards in a row don't sound like a machine.</summary>
    public float Stray { get; init; }

    /// <summary>Seconds within which the sound isn't started again. Many coins that land at once would only be louder, not nicer.</summary>
    public float Apart { get; init; } = .03f;

    /// <summary>True if music grows softer while the sound is heard.</summary>
    public bool Leads { get; init; }

    /// <summary>
    /// Makes a series of sounds, name.0, name.1 and so on. Each has the next of these notes in place of "$", or the next of these phrases
    /// if "|" stands between them. The name without a number plays them in turns.
    /// </summary>
    public string? Series { get; init; }
}
