namespace Marrowick;

/// <summary>Home shows how the week has ended: its board, without the tabs, until the player goes on.</summary>
public sealed class WeekEndUI : CoveringUI
{
    const float c_Tabs = 170;

    readonly WeekBoard m_Board;

    public WeekEndUI()
    {
        Touch = true;
        m_Board = Add(new WeekBoard(Leave));
        m_Board.Stretch(0, 0, 0, -c_Tabs);
        Add(new TitleRibbon(Hue.Plum, "Rank_WeekTitle", 580, 122)).At(250, 14);
    }

    /// <summary>Whoever has overtaken nobody, such as a beginner on the last evening, just plays on in the new week.</summary>
    public static void ShowEnd()
    {
        var week = FakeLeadeboardManager.Ins;
        if (week.GetUserGlobalRank() == week.GetTop().Count) week.OnContinueRecycle();
        else UIManager.Ins.OpenUI<WeekEndUI>();
    }

    public override void Open()
    {
        base.Open();
        m_Board.Show();
    }

    /// <summary>Who leaves the end of a week has seen it.</summary>
    public override void BackKey() => m_Board.GoOn();

    /// <summary>As it stands: the new week is seen at the ranking.</summary>
    void Leave()
    {
        if (IsHere) Close(c_FadeTime);
    }
}
