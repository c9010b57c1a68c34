namespace Marrowick;

/// <summary>Home shows how the week has ended: its board, without the tabs, until the player goes on.</summary>
public sealed class WeekEndUI : FadingUI
{
    const float c_Tabs = 170;

    readonly WeekBoard m_Board;

    public WeekEndUI()
    {
        m_Board = Add(new WeekBoard());
        m_Board.Stretch(0, 0, 0, -c_Tabs);
        Add(new TitleRibbon(Hue.Plum, "Rank_WeekTitle", 610, 134)).At(235, 4);
    }

    public override bool CoversAll => true;
    public override TopBar? Bar => TopBar.Hidden;

    public override void Open()
    {
        base.Open();
        m_Board.Show();
    }

    /// <summary>Who leaves the end of a week has seen it.</summary>
    public override void BackKey() => m_Board.GoOn();

    /// <summary>The player has gone on, here or on another device.</summary>
    protected override void OnFrame()
    {
        if (!WeekBoard.HasEnded && !Leaving) Close(c_FadeTime);
    }
}
