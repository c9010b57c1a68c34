using SkiaSharp;

namespace Marrowick;

/// <summary>A light that runs over the letters of a golden name now and then. The name stands in the middle of its box.</summary>
public sealed class NameShine : Rect
{
    const float c_Tilt = -24, c_Pause = 2.2f, c_Seconds = .9f;

    readonly Label m_Name;
    readonly Rect m_Beam;
    readonly Label m_Light;

    NameShine(Label name) : base(name.Width, name.Height)
    {
        m_Name = name;
        m_Beam = Add(new Rect(name.Look.Size * .42f, name.Look.Size * 2.4f) { Clip = Clip.Box, Rotation = c_Tilt });
        m_Light = m_Beam.Add(new Label(name.Look, "", name.Width, name.Height) { Tags = false, Rotation = -c_Tilt, Alpha = .8f });
    }

    /// <summary>Lets a golden name shine, and ends that for any other. Must be called again when the name has changed.</summary>
    public static void Show(Label name, bool isGolden)
    {
        name.Find<NameShine>()?.Destroy();
        if (isGolden) name.Add(new NameShine(name));
    }

    protected override void OnEnabled()
    {
        m_Light.Look = new TextLook(m_Name.Look.Size, SKColors.White);
        m_Light.Text = m_Name.Text;
        var way = (m_Name.TextSize.X + m_Beam.Height) / 2;
        Stand(-way);
        new Sequence().Wait(c_Pause).Append(Tween.Float(-way, way, c_Seconds, Stand).Ease(Ease.InOutSine)).Loops(-1).LinkActive(this);
    }

    /// <summary>Places the beam. The letters in it stay where they are.</summary>
    void Stand(float x)
    {
        var (sin, cos) = MathF.SinCos(c_Tilt * MathF.PI / 180);
        m_Beam.Position = new Vector2(x, 0);
        m_Light.Position = new Vector2(-x * cos, x * sin);
    }
}
