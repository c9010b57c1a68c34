namespace Marrowick;

/// <summary>Explains something in a few lines, over whatever screen asks for it.</summary>
public abstract class InfoUI : UICanvas
{
    protected InfoUI(string title, params (Look Picture, string Key)[] lines)
    {
        Info = Add(new InfoPanel(title, lines));
        Info.Closed += () => Close(InfoPanel.FadeTime);
    }

    protected InfoPanel Info { get; }

    public override void Open()
    {
        base.Open();
        Info.Open();
    }

    public override void BackKey() => Info.Frame.CloseButton.Click();
}
