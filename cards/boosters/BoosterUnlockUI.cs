/*
 * Presents one booster on a full screen and hands it to the bar once the player claims it. Open
 * puts the game into its panel state, and OnDisabled returns it to play. Configure fills in the
 * booster, plays the staggered entrance and starts the looping icon. OnClaimClick closes the
 * screen and passes the icon to the bar, along with a callback that opens the lesson.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Introduces a booster: some pieces to try, and a tutorial that lets the player use one at once.</summary>
public sealed class BoosterUnlockUI : FadingUI
{
    /// <summary>Number of boosters that come with the introduction.</summary>
    public const int Pieces = 2;

    /// <summary>Seconds until the icon moves again, to show what the booster is like.</summary>
    const float c_Pause = 2.2f;

    readonly LayerText m_Title;
    readonly Rect m_Gift;
    readonly Image m_Icon;
    readonly TitleRibbon m_Name;
    readonly Label m_Description;
    readonly TextButton m_Claim;
    /// <summary>
    /// The booster still to be claimed; null before Configure and again after the claim.
    /// </summary>
    Booster? m_Booster;

    public BoosterUnlockUI()
    {
        Add(new Image(Spotlight.Night with { Middle = .42f }, 0, 0) { Touch = true }).Stretch();
        Add(new Image(new RaysLook(18, .3f, "#FFFDE0"), 2250, 2250) { Position = new Vector2(0, 150) }).Spin();
        m_Title = Add(new LayerText(Letters.Prize(130), "", 1000, 170) { Position = new Vector2(0, 560), needAppearAnimation = true });
        m_Gift = Add(new Rect(460, 460) { Position = new Vector2(0, 150) });
        m_Icon = m_Gift.Add(new Image(null, 460, 460));
        m_Gift.Add(new Label(Letters.Prize(110), $"x{Pieces}") { Position = new Vector2(170, -160) });
        m_Name = Add(new TitleRibbon(Hue.Lagoon, "") { Position = new Vector2(0, -200) });
        m_Description = Add(new Label(Letters.OnScene(Letters.Row), "", 860, 210) { Position = new Vector2(0, -400), Wrap = true });
        m_Claim = Add(new TextButton(Hue.Leaf, "Claim", 460) { Position = new Vector2(0, -630) });
        m_Claim.SetListener(OnClaimClick);
    }

    public override void Open()
    {
        base.Open();
        GamePlayManager.Ins.ChangeState(StateGamePlay.ShowPanel);
    }

    /// <summary>
    /// Sets up everything that depends on the booster, and shows the icon again, since a claim
    /// hides it.
    /// </summary>
    public void Configure(Booster booster)
    {
        m_Booster = booster;
        m_Icon.Look = booster.BoosterIcon;
        m_Icon.SetActive(true);
        m_Name.Label.Show(() => LocalizationManager.Ins.GetNameBooster(booster.BoosterType));
        m_Description.Show(() => LocalizationManager.Ins.GetDescriptionBooster(booster.BoosterType));
        m_Title.SetText("");
        var reveal = new Sequence().Wait(.25f).Call(() => m_Title.SetText(Texts.Get("BoosterUnlock")));
        // PopIn makes its node transparent as soon as it is called, so each part stays unseen
        // until its time in the sequence.
        reveal.Insert(.35f, PopIn(m_Gift));
        reveal.Insert(.6f, PopIn(m_Name));
        reveal.Insert(.8f, PopIn(m_Description));
        m_Claim.SetInteractable(false); // or quick taps on PLAY would take it before anybody has seen what it is
        // The button starts to appear at 1 s and its pop-in lasts .35 s, so it can be pressed
        // after about 1.35 s.
        reveal.Insert(1, PopIn(m_Claim).OnDone(() => m_Claim.SetInteractable(true)));
        reveal.CallAt(.35f, () =>
        {
            AudioControler.Ins.PlayAudio(AudioControler.NewFeature);
            Effects.Burst.PlayOn(m_Gift);
        });
        reveal.LinkActive(this);
        Run(Perform(booster.BoosterType));
    }

    IEnumerator Perform(BoosterType type)
    {
        // Each round puts the icon back upright in the middle, because a move may leave it
        // changed: the undo's turn ends at 360 degrees. With the pause of 2.2 s and that turn of
        // .8 s, a round takes 3 s.
        while (true)
        {
            (m_Icon.Rest().Position, m_Icon.Rotation) = (Vector2.Zero, 0);
            yield return c_Pause;
            yield return type switch
            {
                BoosterType.Undo => m_Icon.TurnBy(360, .8f).Ease(Ease.InOutCubic),
                BoosterType.Magnet => m_Icon.ShakeTurn(.8f, 14, 12, 30),
                BoosterType.Joker => m_Icon.Jump(Vector2.Zero, 90, 1, .6f),
                _ => m_Icon.PunchScale(-.18f, .5f, 2),
            };
        }
    }

    /// <summary>
    /// The scaling runs beside the fade and outlasts it, so the whole takes .35 s rather than .55
    /// s.
    /// </summary>
    static Tween PopIn(Node node)
    {
        node.Alpha = 0;
        node.Zoom = .5f;
        return new Sequence().Append(node.FadeTo(1, .2f)).Join(node.ScaleTo(1, .35f).Ease(Ease.OutBack));
    }

    public override void BackKey() => m_Claim.Click();

    void OnClaimClick()
    {
        // Clearing the field lets a booster be claimed once: a second tap while the screen fades
        // ends here.
        if (m_Booster is not { } booster) return;
        m_Booster = null;
        Close(c_FadeTime);
        var bar = GamePlayManager.Bar;
        // Blocks the bar before the handover, so that no tap there comes ahead of the lesson.
        foreach (var button in bar.boosterContainers) button.SetInteractable(false);
        bar.UnlockBooster(booster, m_Icon, () => GamePlayManager.Ins.OpenWithLesson(booster.BoosterType));
        // Hidden only after the bar has received it in the call above.
        m_Icon.SetActive(false);
    }

    protected override void OnDisabled() => GamePlayManager.Ins.ChangeState(StateGamePlay.Play);
}
