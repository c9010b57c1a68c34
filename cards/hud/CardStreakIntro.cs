/*
 * Plays a scripted lesson in which a sample combo row fills, grows to level 2 and pays. The
 * constructor builds the pieces once; ConfigStart resets them and runs StartAnim, which reveals
 * title, boxes and lines in turn. The continue button comes last and leads to EndIntro.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Introduces the combo, once: three good moves fill the row, and it grows.</summary>
public sealed class CardStreakIntro : IntrolUI
{
    readonly LayerText m_Title;
    readonly ComboBox m_Combo;
    readonly InfoLine[] m_Lines;
    readonly TextButton m_Continue;

    public CardStreakIntro()
    {
        Add(new Dimmer(.8f));
        Add(new Image(new RaysLook(20, .4f, "#B98CFF"), 2000, 2000) { Position = new Vector2(0, 330) }).Spin();
        m_Title = Add(new LayerText(Letters.Prize(150), "", 960, 190) { Position = new Vector2(0, 580), needAppearAnimation = true });
        m_Combo = Add(new ComboBox { Position = new Vector2(0, 330), Zoom = 1.9f });
        m_Lines = [AddLine(new StarIcon(), "ComboLine1", 60), AddLine(new CoinPile(), "ComboLine2", -156), AddLine(new Picture("cross-mark"), "ComboLine3", -372)];
        m_Continue = Add(new TextButton(Hue.Leaf, "Continue", 460) { Position = new Vector2(0, -630) });
        m_Continue.SetListener(EndIntro);
    }

    InfoLine AddLine(Look picture, string key, float y) => Add(new InfoLine(picture, key) { Position = new Vector2(0, y) });

    public override void ConfigStart()
    {
        // Undoes what an earlier run left behind, such as the row at level 2. StartAnim relies on
        // an empty row of level 1.
        m_Title.SetText("");
        m_Combo.ChangeLevelStreak(1, animate: false);
        foreach (var line in m_Lines) line.Alpha = 0;
        m_Continue.SetActive(false);
        Run(StartAnim());
    }

    public override void BackKey() => m_Continue.Click();

    IEnumerator StartAnim()
    {
        yield return .4f;
        m_Title.SetText(Texts.Get("Combo_Streak"));
        // Fill takes a total, not a step: with three boxes it gets 1, 2, 3, and each call animates
        // just the one mark that is still hidden.
        for (var boxes = 1; boxes <= StreakManager.BoxesOf(1); boxes++)
        {
            yield return .4f;
            m_Combo.Fill(boxes);
            AudioControler.Ins.PlayAudio(AudioControler.StreakObjectTouch, .5f);
        }
        yield return .5f;
        // Must come before the effect: it empties the row and resizes the flash, which then glows
        // over the new width.
        m_Combo.ChangeLevelStreak(2);
        m_Combo.PlusCoinEffect();
        yield return InfoPanel.LineByLine(m_Lines, start: 0, stagger: .25f);
        m_Continue.Fade(true, .2f);
    }
}
