/*
 * Lays out one button per width and slides a single raised plate under the chosen one. A tap goes
 * through Choose, which sets Chosen and then raises Changed; setting Chosen from code moves the
 * plate silently. The texts start empty and are filled through Texts.
 */
namespace Marrowick;

/// <summary>Choices side by side in one capsule; the chosen one is raised.</summary>
public class ChoiceBar : Rect
{
    readonly Image m_Light;
    readonly Label[] m_Texts;

    public ChoiceBar(float height, params float[] widths) : base(widths.Sum(), height)
    {
        Add(new Image(new Pill(), Width, height));
        m_Light = Add(new Image(new Slab(Hue.Lagoon) { Radius = height / 2, Lip = 8, Swell = 0 }, 0, height - 2));
        m_Texts = new Label[widths.Length];
        var x = 0f;
        for (var i = 0; i < widths.Length; i++)
        {
            // Each listener needs its own copy: the loop variable is shared, so every tap would
            // pass its final value.
            var index = i;
            var choice = Add(new BaseButton(null, widths[i], height)).At(x, 0);
            choice.SetListener(() => Choose(index));
            m_Texts[i] = choice.Add(new Label(Letters.OnScene(), "", widths[i] - 30, height - 12) { Wrap = true });
            x += widths[i];
        }
        // Has to follow the loop, because the setter reads the labels; at least one width is
        // therefore required.
        Chosen = 0;
    }

    /// <summary>Raised when the player has chosen another one.</summary>
    public event Action? Changed;

    public IReadOnlyList<Label> Texts => m_Texts;

    public int Chosen
    {
        get;
        set
        {
            field = value;
            // A choice 200 wide has a label of 170, so the plate becomes 192.
            m_Light.Width = m_Texts[value].Width + 22;
            m_Light.Position = m_Texts[value].Parent!.Position;
            for (var i = 0; i < m_Texts.Length; i++) m_Texts[i].Look = i == value ? Letters.On(Hue.Lagoon, Height / 2) : Letters.OnScene(Height / 2);
        }
    }

    void Choose(int index)
    {
        if (index == Chosen) return;
        Chosen = index;
        Changed?.Invoke();
    }
}
