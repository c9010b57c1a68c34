/*
 * Keeps two buttons, their texts and their marks in arrays where index 0 is left and 1 is right.
 * The Right setter restyles both tabs and makes the open one unpressable. A tap goes through
 * Choose, which sets Right and then raises Changed; setting Right from code raises nothing.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Two tabs in one trough: the open one stands out in gold.</summary>
public class TabPair : Rect
{
    static readonly Slab s_Open = new(Hue.Gold) { Radius = 34, Lip = 9, Swell = 2 };

    readonly BaseButton[] m_Tabs = new BaseButton[2];
    readonly Label[] m_Texts = new Label[2];
    readonly CountBadge[] m_Marks = new CountBadge[2];

    public TabPair(string left, string right, float width = 620, float height = 100) : base(width, height)
    {
        Add(new Image(new Trough(), width, height));
        for (var i = 0; i < 2; i++)
        {
            // A copy for each pass, because the listener would otherwise capture i itself, which
            // is 2 after the loop.
            var isRight = i == 1;
            var tab = m_Tabs[i] = Add(new BaseButton(s_Open, width / 2 - 14, height - 20));
            // At the default width of 620 the middles lie at -152 and 152; with tabs 296 wide,
            // this leaves 8 between them and 10 at each end.
            tab.Position = new Vector2((i - .5f) * (width / 2 - 6), 1);
            tab.SetListener(() => Choose(isRight));
            m_Texts[i] = tab.Add(new Label(Letters.On(Hue.Gold), "", width / 2 - 50));
            m_Texts[i].Say(isRight ? right : left);
            m_Marks[i] = tab.Add(new CountBadge("!", 46) { Position = new Vector2(width / 4 - 20, height / 2 - 14) });
        }
        Mark(false, false);
        Right = false;
    }

    /// <summary>Raised when the player has opened the other tab.</summary>
    public event Action? Changed;

    public bool Right
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < 2; i++)
            {
                // Reads as (i == 1) == value: with value false, index 0 is open.
                var open = i == 1 == value;
                m_Tabs[i].SetInteractable(!open);
                m_Tabs[i].Face!.Look = open ? s_Open : null;
                m_Tabs[i].Face!.Lit = false;
                m_Texts[i].Look = open ? Letters.On(Hue.Gold, 52) : Letters.On(Hue.Plum, 46) with { Fill = SKColor.Parse("#E4D2FF"), Drop = 0 };
                m_Texts[i].Position = new Vector2(0, open ? 3 : -1);
            }
        }
    }

    /// <summary>Marks the tabs on which something waits to be taken.</summary>
    public void Mark(bool left, bool right)
    {
        m_Marks[0].SetActive(left);
        m_Marks[1].SetActive(right);
    }

    void Choose(bool right)
    {
        // Set first, so that listeners of Changed already read the new side.
        Right = right;
        Changed?.Invoke();
    }

    sealed record Trough : Look
    {
        public override void Draw(SKCanvas canvas, float w, float h)
        {
            var body = Shapes.Round(0, 0, w, h, 44);
            canvas.Shadow(body, 8, 7, .4f);
            canvas.Rimmed(body, Fill.Down(Hue.Plum.Lip, Hue.Plum.Mid), Hue.Plum.Rim, 10);
            canvas.Inner(body, SKColors.Black, 8, 4, .3f);
        }
    }
}
