namespace Marrowick;

/// <summary>The player's own profile: what they have achieved, and behind a button all that they can change of their looks.</summary>
public sealed class UserProfile : CoveringUI
{
    const float c_TurnTime = .1f;

    readonly Rect m_Page;
    readonly ProfileFacts m_Facts;
    readonly ProfileEditor m_Editor;
    readonly SlabButton m_Close;

    public UserProfile()
    {
        Add(new Image(Tent.Rose, 0, 0) { Touch = true }).Stretch();
        m_Page = Add(new Rect(World.Width, 1920));
        m_Facts = m_Page.Add(new ProfileFacts());
        m_Editor = m_Page.Add(new ProfileEditor());
        m_Close = AddCross();
        m_Close.SetListener(Leave);
        m_Facts.Change.SetListener(() => Turn(toEditor: true));
    }

    public override void Open()
    {
        base.Open();
        m_Page.Rest();
        Show(isEditor: false);
    }

    void Show(bool isEditor)
    {
        m_Facts.SetActive(!isEditor);
        m_Editor.SetActive(isEditor);
    }

    /// <summary>Changes the page: it shrinks for a moment and comes back as the other one.</summary>
    void Turn(bool toEditor)
    {
        m_Facts.Fade(!toEditor, 2 * c_TurnTime);
        m_Editor.Fade(toEditor, 2 * c_TurnTime);
        m_Page.KillTweens();
        m_Page.ScaleTo(.93f, c_TurnTime).OnDone(() => m_Page.ScaleTo(1, c_TurnTime));
    }

    void Leave()
    {
        if (m_Editor is { Active: true, BlocksInput: true }) Turn(toEditor: false); // once it fades out, it blocks no input
        else Close(c_FadeTime);
    }

    public override void BackKey() => m_Close.Click();
}
