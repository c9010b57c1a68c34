namespace Marrowick;

/// <summary>A screen that introduces something new before a level is dealt. Until it closes, the board takes no taps.</summary>
public abstract class IntrolUI : UICanvas
{
    bool m_Ending;

    public override bool BlocksBoard => true;

    public override void Open()
    {
        m_Ending = false;
        base.Open();
        AudioControler.Ins.PlayAudio(AudioControler.NewFeature);
    }

    /// <summary>Starts the introduction.</summary>
    public abstract void ConfigStart();

    protected void EndIntro()
    {
        if (m_Ending) return;
        m_Ending = true;
        this.FadeTo(0, .35f).OnDone(CloseDirectly);
    }
}
