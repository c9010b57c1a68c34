using System.Collections;

namespace Marrowick;

/// <summary>Presents a place of the journey. Its picture grows over the whole screen, and the player is home there.</summary>
public sealed partial class ChangeGameBGUI : CoveringUI
{
    const float c_Growing = .5f;

    /// <param name="first">Number of the first level that is played there.</param>
    /// <param name="isNew">True if the journey has led there. Otherwise the player has just chosen the place and wants to be there.</param>
    /// <param name="isKnown">True if the journey had led there before.</param>
    public void Configure(Scenery place, int first, int last, bool isNew, bool isKnown = false)
    {
        m_Picture.Look = PictureOf(place);
        m_Name.Label.Say(place.Name);
        m_Levels.Say("LevelsFromTo", first, last);
        foreach (var text in m_Texts) text.SetActive(isNew);
        if (isKnown) m_Title.SetActive(false);
        Run(Show(isNew));
    }

    IEnumerator Show(bool isNew)
    {
        m_Picture.PopIn(.45f);
        var delay = .25f;
        foreach (var text in m_Texts) text.PopIn(.35f).Delay(delay += .12f);
        if (isNew) yield return UntilTapped();
        foreach (var text in m_Texts) text.ScaleTo(0, .2f).Ease(Ease.InBack);
        AudioControler.Ins.PlayAudio(AudioControler.UIMove);
        m_Picture.MoveTo(Vector2.Zero, c_Growing).Ease(Ease.InOutCubic);
        yield return m_Picture.ScaleTo(c_Largest, c_Growing).Ease(Ease.InBackBy(1.1f));
        MarketManager.Ins.ChangeTabWithoutAnim(TabPage.Home);
        UIManager.Ins.GetUI<HomeUI>().Configure();
        ToFront();
        Close(.3f);
    }

    public override void Open()
    {
        base.Open();
        m_Picture.KillTweens();
        m_Picture.Anchored = s_Picture;
        m_Picture.Zoom = 1;
    }
}
