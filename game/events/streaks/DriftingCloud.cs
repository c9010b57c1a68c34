namespace Marrowick;

/// <summary>Cloud that crosses the evening sky again and again. Near clouds are larger and quicker.</summary>
public sealed class DriftingCloud : Image
{
    readonly int m_Number;

    public DriftingCloud(int number) : base(new PinkCloud(), 200 + number % 3 * 90, 100 + number % 3 * 45)
    {
        m_Number = number;
        Alpha = .45f + number % 3 * .17f;
        SetAnchor(.5f, 1);
    }

    protected override void OnEnabled()
    {
        var (edge, seconds) = (World.Width / 2 + Width, 90 - m_Number % 3 * 25);
        var start = m_Number * .618f % 1;
        Tween.Float(start, start + 1, seconds, way => Anchored = new Vector2(float.Lerp(-edge, edge, way % 1), -220 - m_Number * 270))
            .Ease(Ease.Linear).Loops(-1).LinkActive(this);
    }
}
