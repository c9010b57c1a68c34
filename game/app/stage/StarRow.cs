/*
 * Keeps a rating from 1 to 5 in Count, which Light sets together with the look of the stars.
 */
namespace Marrowick;

/// <summary>Row of five stars that a tap lights.</summary>
public sealed class StarRow : Rect
{
    const float c_Size = 120;

    readonly List<BaseButton> m_Stars = [];

    public StarRow() : base(c_Size * 5, c_Size)
    {
        for (var i = 1; i <= 5; i++)
        {
            // Each listener needs its own copy: all lambdas would share i, which is 6 after the
            // loop.
            var count = i;
            var star = Add(new BaseButton(new StarIcon(), c_Size - 10, c_Size - 10));
            star.Position = new Vector2((i - 3) * c_Size, 0);
            star.SetListener(() => Light(count));
            m_Stars.Add(star);
        }
        // Runs after the loop because Light needs all five stars. Without a tap, Count stays 5.
        Light(5);
    }

    public int Count { get; private set; }

    void Light(int count)
    {
        Count = count;
        for (var i = 0; i < 5; i++) m_Stars[i].Face!.Look = new StarIcon(i < count);
    }
}
