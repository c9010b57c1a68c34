namespace Marrowick;

/// <summary>A page of the market whose stalls are still being put up.</summary>
public abstract class ClosedPage : UICanvas
{
    readonly BaseButton m_Page;
    readonly TabPage? m_Left;
    readonly TabPage? m_Right;

    protected ClosedPage(string title, string picture, TabPage? left, TabPage? right)
    {
        m_Left = left;
        m_Right = right;
        Add(new Image(new Ground(LevelTheme.Normal), World.Width, World.Height + 480));
        m_Page = Add(new BaseButton { SizeClick = 1 });
        m_Page.Stretch();
        Add(new Image(Awning.Golden, World.Width, 150)).Box(0, 0, World.Width, 150);
        var sheet = Add(new Rect(880, 760));
        sheet.Add(new Image(new Frame(), 880, 760));
        sheet.Add(new TitleRibbon(Hue.Coral, title)).Position = new Vector2(0, 380);
        sheet.Add(new Image(new Picture(picture), 300, 300)).Position = new Vector2(0, 80);
        sheet.Add(new Label(Letters.OnCream(Letters.Row), "", 760) { Position = new Vector2(0, -190) }).Say("ComingSoon");
    }

    protected override void OnCreated()
    {
        if (m_Right is { } right) m_Page.AddListenerSlideLeft(() => GameManager.Ins.ChangeTab(right));
        if (m_Left is { } left) m_Page.AddListenerSlideRight(() => GameManager.Ins.ChangeTab(left));
    }

    public void Configure() => HighCanvas.Ins.SetActive(true, true, false);
}
