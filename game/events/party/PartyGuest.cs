using System.Collections;

namespace Marrowick;

/// <summary>A guest of the holiday party: an animal in a paper hat. The guests hop one after another.</summary>
public sealed class PartyGuest : Rect
{
    const float c_Every = 3, c_Guests = 4;

    readonly int m_Turn;
    readonly Rect m_Figure;

    /// <param name="hat">Foot of the hat, from the middle of the figure's upper edge.</param>
    /// <param name="lean">Tilt of the hat in degrees.</param>
    public PartyGuest(int turn, string picture, float size, Hue hue, Vector2 hat, float lean) : base(size, size)
    {
        FollowsReader = false; // not mirrored, because the hat sits on a head that looks to one side
        m_Turn = turn;
        Add(new Image(new Halo("#2B4A9A", .45f), size, size * .22f)).At(0, size * .88f);
        m_Figure = Add(new Rect(size, size));
        m_Figure.Add(new Image(new Picture(picture), size, size));
        m_Figure.Add(new Image(new PartyHat(hue), 72, 101)).At(size / 2 + hat.X - 36, hat.Y - 97).Rotation = lean;
    }

    protected override void OnEnabled() => Run(HopInTurn());

    IEnumerator HopInTurn()
    {
        yield return 1 + m_Turn * c_Every;
        while (true)
        {
            m_Figure.Jump(m_Figure.Position, 46, 2, .7f);
            yield return c_Guests * c_Every;
        }
    }
}
