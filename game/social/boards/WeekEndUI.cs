namespace Marrowick;

/// <summary>Screen on which home shows the end of a week: the leaderboard without its tabs, until the player goes on.</summary>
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

    /// <summary>Shows the end of the week, unless the player is last, as late beginners are. They go straight on to the new week.</summary>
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

    public override void BackKey() => m_Board.GoOn();

    /// <summary>Closes the screen without showing the new week. The player sees that on the ranking page.</summary>
    void Leave()
    {
        if (IsHere) Close(c_FadeTime);
    }
}
