/*
 * Builds the start button once and restyles it for each level. Show is the entry point: it picks
 * the button's hue and an optional plaque from the level type, and whether there is a plaque then
 * decides text sizes, positions and the extra tag. WarnLater only delays the plaque that Show has
 * prepared.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>Starts the next level, and tells before it how hard that will be and what it pays.</summary>
public class PlayButton : SlabButton
{
    static readonly Hue s_Ink = new(SKColor.Parse("#6A4A9E"), Palette.Ink, SKColor.Parse("#150A26"), SKColor.Parse("#150A26"));

    readonly Label m_Verb;
    readonly Label m_Level;
    readonly Image m_Plaque;
    readonly Label m_Warning;
    readonly Image m_Extra;
    readonly Label m_Times;

    public PlayButton() : base(new Slab(Hue.Leaf) { Radius = 72, Lip = 20 }, 560, 216)
    {
        m_Verb = Top.Add(new Label(Letters.On(Hue.Leaf)));
        m_Level = Top.Add(new Label(Letters.On(Hue.Leaf), "", 500));
        m_Plaque = Face!.Add(new Image(null, 240, 76) { Position = new Vector2(0, 117) });
        m_Warning = m_Plaque.Add(new Label(Letters.On(Hue.Plum), "", 210) { Position = new Vector2(0, 3) });
        m_Extra = Face.Add(new Image(new ExtraTag(Hue.Gold), 148, 148) { Position = new Vector2(234, 102), Rotation = -8 });
        m_Extra.Add(new Image(new CoinIcon(), 66, 66) { Position = new Vector2(0, 22) });
        m_Times = m_Extra.Add(new Label(Letters.On(Hue.Gold, 50)) { Position = new Vector2(0, -26) });
        Reach = [m_Plaque, m_Extra];
        Face.Breathe();
    }

    public override bool LeadsOn => true;

    /// <param name="goesOn">True if a level was left in the middle.</param>
    public void Show(int number, TypeLevel type, bool goesOn)
    {
        // A null plaque stands for an ordinary level, and the code below tests it instead of the
        // type. Hard, for example, gives a coral button with a plum plaque and a tag.
        var (hue, plaque) = type switch
        {
            TypeLevel.Hard => (Hue.Coral, Hue.Plum),
            TypeLevel.SupperHard => (Hue.Gold, s_Ink),
            _ => (Hue.Leaf, null),
        };
        Hue = hue;
        m_Verb.Look = Letters.On(hue, plaque == null ? Letters.Hero : 86) with { Capitals = true };
        m_Verb.Width = plaque == null ? 500 : 360;
        // With a plaque, both lines move down, the verb from 34 to 9 and the level from -60 to
        // -69, because the plaque reaches down to 117 - 38 = 79.
        m_Verb.Position = new Vector2(0, plaque == null ? 34 : 9);
        m_Verb.Say(goesOn ? "Continue" : "Play");
        m_Level.Look = Letters.On(hue, 48);
        m_Level.Position = new Vector2(0, plaque == null ? -60 : -69);
        m_Level.Say("Level", number);
        m_Plaque.SetActive(plaque != null);
        m_Extra.SetActive(plaque != null);
        // The hidden plaque and tag keep their last look and text; the next harder level
        // overwrites them here before they matter.
        if (plaque == null) return;
        m_Plaque.Look = new Slab(plaque) { Radius = 30, Lip = 8, Swell = 2 };
        m_Warning.Look = Letters.On(plaque, 48) with { Capitals = true };
        // Needs a theme with a warning for both harder types.
        m_Warning.Say(LevelTheme.Of(type).Warning!);
        m_Times.Text = $"x{GamePlayManager.PaysTimes(type)}";
    }

    /// <summary>Shows the plaque later, because the amount of the last win is shown in its place first.</summary>
    public void WarnLater() => m_Plaque.PopIn(.3f).Delay(2);
}
