namespace Marrowick.Engine;

/// <summary>
/// Turns a text into a number that is the same on every device and in every run. Choices that players share depend on it.
/// </summary>
public static class StableHash
{
    public static int Of(string text)
    {
        unchecked
        {
            int even = 5381, odd = 5381;
            for (var i = 0; i < text.Length && text[i] != 0; i++)
                if (i % 2 == 0) even = even * 33 ^ text[i];
                else odd = odd * 33 ^ text[i];
            return even + odd * 1566083941;
        }
    }
}
