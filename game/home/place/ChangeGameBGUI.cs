using System.Collections;

namespace Marrowick;

/// <summary>Presents a place of the journey. Its picture grows over the whole screen, and the player is home there.</summary>
public sealed partial class ChangeGameBGUI : UICanvas
{
    const float c_Growing = .9f;

    /// <summary>The player looks at their new home before anything else comes.</summary>
    const float c_Looking = .8f;

    bool m_Continues;

    public override bool CoversAll => true;

    public override TopBar? Bar => TopBar.Hidden;

    protected override void OnCreated() => m_Continue.AddListener(() => m_Continues = true);

    public override void BackKey() => m_Continue.Click();

    /// <summary>Waits for a tap, unless the player has chosen the place themselves just now.</summary>
    /// <param name="first">Numbers of the levels that are played there.</param>
    public void Configure(Scenery place, int first, int last, bool isWaitClick)
    {
        m_Continues = !isWaitClick;
        m_Picture.Look = PictureOf(place);
        m_Name.Label.Say(place.GetType().Name);
        m_Levels.Text = Texts.Get("LevelsFromTo", first, last);
        foreach (var text in m_Texts) text.SetActive(isWaitClick);
        Run(Show());
    }

    IEnumerator Show()
    {
        m_Picture.PopIn(.45f);
        var delay = .25f;
        foreach (var text in m_Texts.Where(text => text.ActiveSelf)) text.PopIn(.35f).Delay(delay += .12f);
        if (!m_Continues) yield return .7f;
        yield return new Wait.Until(() => m_Continues);
        foreach (var text in m_Texts) text.ScaleTo(0, .2f).Ease(Ease.InBack);
        AudioControler.Ins.PlayAudio(AudioControler.UIMove);
        m_Picture.MoveTo(Vector2.Zero, c_Growing).Ease(Ease.InOutCubic);
        yield return m_Picture.ScaleTo(c_Largest, c_Growing).Ease(Ease.InBackBy(1.1f));
        GameManager.Ins.ChangeTabWithoutAnim(TabPage.Home);
        UIManager.Ins.GetUI<HomeUI>().Configure();
        ToFront();
        yield return this.FadeTo(0, .3f);
        if (m_Texts[0].ActiveSelf) yield return c_Looking;
        CloseDirectly();
    }

    public override void Open()
    {
        base.Open();
        Alpha = 1;
        m_Picture.KillTweens();
        m_Picture.Anchored = s_Picture;
        m_Picture.Zoom = 1;
    }
}
