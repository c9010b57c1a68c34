namespace Marrowick;

/// <summary>The stall's keeper in a pumpkin: he comes up with its lid as a hat, and ducks again.</summary>
public sealed class PumpkinFox : Rect
{
    const float c_Wide = 580, c_Natural = c_Wide / 200, c_Tall = 240 * c_Natural;

    /// <summary>Height of the foot, measured from the middle of the box.</summary>
    const float c_Foot = -c_Tall / 2;

    readonly Image m_Fox, m_Paws, m_Lid;

    public PumpkinFox() : base(c_Wide, c_Tall)
    {
        Add(new Image(new CutPumpkin(CutPumpkin.Part.Back), c_Wide, c_Tall));
        var inside = Add(new Rect(c_Wide, c_Tall * 1.2f) { Clip = Clip.Box, Position = new Vector2(0, c_Tall * .2f) });
        m_Fox = inside.Add(new Image(new Picture("fox", false), 140 * c_Natural, 140 * c_Natural));
        Add(new Image(new CutPumpkin(CutPumpkin.Part.Front), c_Wide, c_Tall));
        m_Paws = Add(new Image(new CutPumpkin(CutPumpkin.Part.Paws), c_Wide, c_Tall));
        m_Lid = Add(new Image(new CutPumpkin(CutPumpkin.Part.Lid), c_Wide, c_Tall));
        Out = 0;
    }

    /// <summary>How far the fox has come out: 0 is a closed pumpkin, 1 a fox with his paws on its rim.</summary>
    public float Out
    {
        get;
        set
        {
            field = value;
            m_Fox.WorldPosition = ToWorld(new Vector2(0, c_Foot + (CutPumpkin.Cut - 70 + 114 * value) * c_Natural));
            m_Paws.SetActive(value > .6f);
            m_Lid.Position = new Vector2(2 * value * c_Natural, c_Foot + (CutPumpkin.Cut + 80 * value) * c_Natural);
            m_Lid.Rotation = -8 * value;
            m_Lid.Zoom = 1 - .5f * value;
        }
    }

    public Tween ComeOut(float seconds) => Tween.To(() => Out, value => Out = value, 1, seconds).Ease(Ease.OutBack).On(this);

    public Tween Duck(float seconds) => Tween.To(() => Out, value => Out = value, 0, seconds).Ease(Ease.InQuad).On(this);
}
