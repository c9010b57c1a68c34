namespace Marrowick;

/// <summary>The two tracks of the pass: one for everybody, one for who has bought it.</summary>
public enum SeasonPassType
{
    Free,
    Premium,
}
