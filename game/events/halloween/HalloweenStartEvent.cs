/*
 * Covers the screen with a Halloween greeting that closes on a tap. The constructor builds the
 * whole scene, Open marks the event as seen and starts Greet, and Greet brings in the fox, the
 * button and the stars one after another. The button and the back key share one way out: the
 * button's listener, which leads to Close.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Tells, once, that the market is open at night and the board dressed for Halloween.</summary>
public sealed class HalloweenStartEvent : CoveringUI
{
    const float c_Fade = .25f;

    static readonly Hue s_Ribbon = new("#FFBE6A", "#FF7F24", "#C44A0C", "#6A2206");

    readonly PumpkinFox m_Fox;
    readonly TextButton m_Continue;
    readonly List<Node> m_Stars = [];

    public HalloweenStartEvent()
    {
        IsDestroyOnClose = true;
        Add(new Image(new HalloweenNight(), 0, 0)).Stretch();
        var scene = Add(new Rect(World.Width, World.Height));
        scene.Add(new Image(new RaysLook(18, .2f, "#FFFDE0"), 1250, 1250) { Position = new Vector2(0, 150) });
        Add(new Rect().SetAnchor(.5f, 1)).Add(new Particles(Effects.FallingFrom(MapleLeaf.Bright) with { Size = (28, 60) })).Play();
        // A second layer, added after the leaves so that they fall behind the fox, the title and
        // the button but in front of the rays.
        scene = Add(new Rect(World.Width, World.Height));
        m_Fox = scene.Add(new PumpkinFox()).At(250, 560);
        // Each x and y is a star's centre, hence the half size taken off: the first star, 66 wide,
        // has its corner at 267, 417.
        foreach (var (x, y, size) in ((float, float, float)[])[(300, 450, 66), (190, 560, 106), (160, 830, 72), (772, 440, 76), (880, 610, 90), (905, 850, 112)])
            m_Stars.Add(scene.Add(new Image(new StarIcon(), size, size)).At(x - size / 2, y - size / 2));
        scene.Add(new TitleRibbon(s_Ribbon, "Topic_Halloween", 800, 160)).At(140, 196);
        var plate = scene.Add(new Image(new NotePlate(Hue.Plum), 860, 150)).At(110, 1370);
        plate.Add(new Label(Letters.On(Hue.Plum, Letters.Body) with { Drop = 0 }, "", 820, 130) { Wrap = true }.Show(Story));
        m_Continue = scene.Add(new TextButton(Hue.Leaf, "Continue", 480, 160)).At(300, 1590);
        m_Continue.SetListener(() =>
        {
            // Stops a second tap during the fade from closing the screen again.
            m_Continue.SetInteractable(false);
            Close(c_Fade);
        });
    }

    /// <summary>Returns the greeting. It speaks of frozen lanterns only to players who have met ice.</summary>
    static string Story() => LevelManager.Ins.IndexLevel < GameSetting.Ins.LevelTutorialModeLockice
        ? Texts.Get("Halloween_Start") : Texts.Get("Halloween_Start") + "\n" + Texts.Get("Halloween_Ice");

    public override void Open()
    {
        base.Open();
        VisualGamePlayManager.MarkHalloweenSeen();
        Run(Greet());
    }

    /// <summary>Plays the greeting. The button can be tapped before it shows, so that nobody has to wait for it.</summary>
    IEnumerator Greet()
    {
        // Only the alpha is 0 here. The button keeps its size, unlike the stars, so there is
        // something to tap from the start.
        m_Continue.Alpha = 0;
        foreach (var star in m_Stars) star.Zoom = 0;
        yield return c_Fade;
        m_Fox.ComeOut(.35f);
        yield return .15f;
        AudioControler.Ins.PlayAudio(AudioControler.StartEventHalloween);
        yield return .15f;
        m_Continue.FadeTo(1, c_Fade);
        m_Continue.Zoom = 1.5f;
        m_Continue.ScaleTo(1, c_Fade).Ease(Ease.OutBack);
        // The button begins to show after .55 seconds and the first star at 1.65. The six stars
        // start .04 apart, so the last one follows at 1.85.
        yield return 1.1f;
        foreach (var star in m_Stars)
        {
            star.PopIn(.35f);
            yield return .04f;
        }
    }

    public override void Close(float delayTime)
    {
        // The fox gets the same time as the closing, so both end together.
        m_Fox.Duck(delayTime);
        base.Close(delayTime);
    }

    public override void BackKey() => m_Continue.Click();
}
