using System.Globalization;

namespace Marrowick.Engine;

/// <summary>All notes of a recipe at their times.</summary>
public sealed class Score
{
    const float c_Accent = 1.4f;

    /// <summary>Share by which a beat is longer at the end of music that grows slower.</summary>
    const float c_Slowing = .28f;

    /// <summary>Pitch in hertz around which melodies lie.</summary>
    const float c_Middle = 740;

    readonly List<Note> m_Notes = [];
    readonly Recipe m_Recipe;
    readonly int[][] m_Chords;
    Noise m_Hand = new(5);

    /// <summary>Reads a recipe. Throws a <see cref="FormatException"/> that names line and word if there is a mistake.</summary>
    public Score(Recipe recipe, string? seriesNotes = null)
    {
        m_Recipe = recipe;
        m_Chords = Words(recipe.Chords).Select(ChordOf).ToArray();
        foreach (var line in recipe.Lines) Read(seriesNotes == null ? line : line.Replace("$", seriesNotes));
        if (m_Notes.Count == 0) throw new FormatException("it has no notes");
        Seconds = IsMusic ? TimeOf(m_Chords.Length * recipe.Bar) : m_Notes.Max(note => note.Start + note.Voice.Length(note.Tone)) + Room.Tail;
    }

    public float Seconds { get; }
    public IReadOnlyList<Note> Notes => m_Notes;
    public bool IsMusic => m_Chords.Length > 0;
    float Beat => 60 / m_Recipe.Tempo;

    static IEnumerable<string> Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(word => word != "|");

    void Read(string line)
    {
        var words = Words(line).ToList();
        if (words.Count == 0 || !Voices.All.TryGetValue(words[0], out var voice)) throw new FormatException($"\"{line}\" begins with no instrument");
        var options = words.Skip(1).Where(word => word.Contains('=')).Select(word => word.Split('='))
            .ToDictionary(pair => pair[0], pair => Number(pair[1]));
        float Option(string name, float usual) => options.Remove(name, out var value) ? value : usual;
        var player = new Player(voice, Option("step", .1f), (int)Option("octave", 4), Option("volume", 1), Option("side", .5f), new Hand());
        var start = (Option("from", 1) - 1) * m_Recipe.Bar + Option("at", 0);
        var end = IsMusic ? Option("to", m_Chords.Length) * m_Recipe.Bar : float.PositiveInfinity;
        if (options.Count > 0) throw new FormatException($"\"{line}\" has an unknown option {options.Keys.First()}");
        var notes = words.Skip(1).Where(word => !word.Contains('=')).ToList();
        if (notes.Count == 0) return;
        for (var i = 0; start < end - .001f && (i < notes.Count || IsMusic); i++) // music repeats them until the line ends
            start += Place(notes[i % notes.Count], player, start);
    }

    readonly record struct Player(Voice Voice, float Step, int Octave, float Volume, float Side, Hand Hand);

    /// <summary>Adds the notes of one word, and returns the beats that it takes.</summary>
    float Place(string word, Player player, float beat)
    {
        var accent = word.EndsWith('!');
        var parts = word.TrimEnd('!').Split('*');
        var beats = player.Step * (parts.Length > 1 ? Number(parts[1]) : 1);
        if (parts[0] == ".") return beats;
        foreach (var (pitch, to) in PitchesOf(parts[0].Split('+'), player, beat))
        {
            var tone = new Tone(pitch, to, beats * Beat);
            var volume = player.Volume * player.Voice.Volume * (accent ? c_Accent : 1);
            var start = TimeOf(beat);
            if (IsMusic)
            {
                volume *= Weight(beat) * Swell(parts[0], pitch) * (1 + m_Hand.Next() * .1f);
                start = MathF.Max(0, start + m_Hand.Next() * .006f);
            }
            m_Notes.Add(new Note(player.Voice, tone, start, volume, player.Side));
        }
        return beats;
    }

    /// <summary>Returns the time of a beat in seconds. The second half of a beat comes late, and the last bars take their time.</summary>
    float TimeOf(float beat)
    {
        var part = beat - MathF.Floor(beat);
        var late = m_Recipe.Swing * MathF.Min(part, 1 - part);
        var slow = m_Recipe.Slows * m_Recipe.Bar;
        if (slow > 0) late += c_Slowing * MathF.Pow(MathF.Max(0, beat - m_Chords.Length * m_Recipe.Bar + slow), 2) / (2 * slow);
        return (beat + late) * Beat;
    }

    /// <summary>
    /// Returns how loud a note is by its beat. The first of a bar is the heaviest, and those between two beats are light.
    /// </summary>
    float Weight(float beat) => beat % m_Recipe.Bar == 0 ? 1.08f : beat % 1 == 0 ? 1 : .9f;

    /// <summary>
    /// Returns how loud a note is by its pitch, as a melody grows when it rises. Chords, basses and drums stay as they are.
    /// </summary>
    float Swell(string word, float pitch) => word == "x" || word.Split('+').All(key => DegreeOf(key) > 0) ? 1 : MathF.Pow(pitch / c_Middle, .3f);

    /// <summary>
    /// Returns where each key begins and where it glides to, in hertz. Several degrees of a chord are one grip of the hand.
    /// </summary>
    IEnumerable<(float, float)> PitchesOf(string[] keys, Player player, float beat)
    {
        if (keys.Length > 1 && keys.All(key => DegreeOf(key) > 0))
            return player.Hand.Reach(keys.Select(key => ChordKey(DegreeOf(key), player, beat)).ToArray()).Select(key => (Hertz(key), Hertz(key)));
        return keys.Select(key => key.Split('>')).Select(ends => (PitchOf(ends[0], player, beat), PitchOf(ends[^1], player, beat)));
    }

    /// <summary>Returns the degree of a chord's note, or 0 for any other key.</summary>
    int DegreeOf(string key) => IsMusic && int.TryParse(key, out var degree) ? degree : 0;

    int ChordKey(int degree, Player player, float beat)
    {
        var chord = m_Chords[Math.Min((int)(beat / m_Recipe.Bar), m_Chords.Length - 1)];
        var (octave, tone) = Math.DivRem(degree - 1, chord.Length);
        return chord[tone] + 12 * (octave + player.Octave + 1);
    }

    float PitchOf(string key, Player player, float beat)
    {
        if (key == "x") return player.Voice.Pitch;
        if (DegreeOf(key) > 0) return Hertz(ChordKey(DegreeOf(key), player, beat));
        if (key.Length < 2 || !char.IsDigit(key[^1])) throw new FormatException($"\"{key}\" is no note");
        return Hertz(KeyOf(key[..^1]) + 12 * (key[^1] - '0' + 1));
    }

    static float Hertz(int key) => 440 * MathF.Pow(2, (key - 69) / 12f);

    /// <summary>Returns the half tones of a note above C.</summary>
    static int KeyOf(string name)
    {
        var key = name[0] switch { 'C' => 0, 'D' => 2, 'E' => 4, 'F' => 5, 'G' => 7, 'A' => 9, 'B' => 11, _ => -1 };
        if (key < 0 || name.Length > 1 && name[1..] is not ("#" or "b")) throw new FormatException($"\"{name}\" is no note");
        return name.Length == 1 ? key : key + (name[1] == '#' ? 1 : -1);
    }

    /// <summary>Returns the notes of a chord from the root up, which lies between G and F sharp.</summary>
    static int[] ChordOf(string name)
    {
        var length = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        int[] steps = name[length..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "6" => [0, 4, 7, 9],
            "sus4" => [0, 5, 7],
            "7sus4" => [0, 5, 7, 10],
            "9" => [0, 4, 7, 10, 14],
            "m9" => [0, 3, 7, 10, 14],
            "maj9" => [0, 4, 7, 11, 14],
            _ => throw new FormatException($"\"{name}\" is no chord"),
        };
        var root = KeyOf(name[..length]);
        return steps.Select(step => step + (root > 6 ? root - 12 : root)).ToArray();
    }

    static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"\"{text}\" is no number");
}
