namespace Marrowick.Engine;

/// <summary>All sounds of one world and the device that plays them, if there is one.</summary>
public sealed class SoundBoard
{
    /// <summary>Every sound that is asked for, heard or not.</summary>
    public event Action<string, float>? Played;

    public void Play(string name, float volume, float pitch) => Played?.Invoke(name, volume);

    public float Length(string name) => 0;

    public IReadOnlyList<string> Playlist(string name) => [];
}
