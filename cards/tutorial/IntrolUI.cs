namespace Marrowick;

/// <summary>A screen that introduces something new before a level is dealt. Until it closes, the board takes no taps.</summary>
public abstract class IntrolUI : FadingUI
{
    public override void Open()
    {
        base.Open();
        AudioControler.Ins.PlayAudio(AudioControler.NewFeature);
    }

    /// <summary>Starts the introduction.</summary>
    public abstract void ConfigStart();

    protected void EndIntro()
    {
        if (IsHere) Close(.35f);
    }
}
