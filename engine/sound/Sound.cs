namespace Marrowick.Engine;

/// <summary>Plays the sounds of the current world by their names. Unknown names are silent.</summary>
public static class Sound
{
    static SoundBoard Board => World.Current.Get<SoundBoard>();

    /// <summary>Plays it once, over whatever else sounds.</summary>
    public static void Play(string name, float volume = 1) => Board.Play(name, volume);

    /// <summary>In seconds; 0 for unknown names.</summary>
    public static float Length(string name) => Board.Length(name);

    /// <summary>Names of the tracks that belong to a playlist, in the order of playing.</summary>
    public static IReadOnlyList<string> Playlist(string name) => Board.Playlist(name);
}
