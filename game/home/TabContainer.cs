namespace Marrowick;

/// <summary>One tab. While its page is shown the tab is larger, bears its name, and its picture moves.</summary>
public class TabContainer : BaseButton
{
    const float c_OffWidth = 196;
    const float c_OnWidth = 296;
    const float c_Seconds = .25f;

    readonly Image m_Icon;
    readonly Label m_Name;
    Tween? m_Turning;
    float m_On;

    public TabContainer(TabPage page, string picture)
    {
        Page = page;
        Face = m_Icon = Add(new Image(new Picture(picture), 100, 100));
        m_Name = Add(new Label(Letters.On(Hue.Gold, 50), "", c_OnWidth, 70) { Position = new Vector2(0, -41) });
        m_Name.Say($"Tab_{page}");
        On = 0;
        SetListener(() => MarketManager.Ins.ChangeTab(page));
    }

    public TabPage Page { get; }

    /// <summary>Size of the tab, from 0 for a small one to 1 for the chosen one.</summary>
    public float On
    {
        get => m_On;
        private set
        {
            m_On = value;
            Size = new Vector2(float.Lerp(c_OffWidth, c_OnWidth, value), 170);
            m_Icon.Position = new Vector2(0, float.Lerp(-4, 59, value));
            m_Icon.Zoom = float.Lerp(1.15f, 1.38f, value);
            m_Name.Alpha = value;
        }
    }

    /// <param name="arrange">Called to put all tabs side by side again.</param>
    public void Choose(bool on, Action arrange)
    {
        m_Icon.KillTweens();
        m_Icon.Rotation = 0;
        if (on) m_Icon.PunchTurn(12, .6f, 8).OnDone(() => m_Icon.TurnTo(5, 1.2f).Ease(Ease.InOutSine).Loops(-1, yoyo: true));
        m_Turning?.Kill();
        m_Turning = Tween.Float(On, on ? 1 : 0, c_Seconds, value => On = value).OnStep(arrange).Link(this);
    }
}
