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

    /// <summary>How much the room around it answers.</summary>
    public float Room { get; init; } = .12f;

    /// <summary>Beats a minute; a beat is a second unless told.</summary>
    public float Tempo { get; init; } = 60;

    /// <summary>Beats in a bar.</summary>
    public int Bar { get; init; } = 4;

    /// <summary>How late the second half of each beat comes: 0 straight, .33 as in jazz.</summary>
    public float Swing { get; init; }

    /// <summary>Bars at the end over which it grows slower.</summary>
    public int Slows { get; init; }

    /// <summary>One for each bar. Makes it a piece of music.</summary>
    public string Chords { get; init; } = "";

    /// <summary>The list that this track belongs to.</summary>
    public string? Playlist { get; init; }

    /// <summary>How far the pitch strays each time, in parts of it: ten cards in a row are no machine.</summary>
    public float Stray { get; init; }

    /// <summary>Seconds within which it isn't started again: many coins landing at once are one loud noise, not a nicer one.</summary>
    public float Apart { get; init; } = .03f;

    /// <summary>Music steps back while it sounds.</summary>
    public bool Leads { get; init; }

    /// <summary>
    /// Makes a row of sounds, name.0, name.1 and so on: each has the next of these notes in place of "$", or of these phrases with
    /// "|" between them. Whoever plays it without a number hears them in turns.
    /// </summary>
    public string? Series { get; init; }
}
