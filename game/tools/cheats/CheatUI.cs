/*
 * Builds the cheat screen once from Cheats.All: the constructor turns each group into a sheet with
 * Show, which also stores an action that rewrites the group's state text. A pressed button runs
 * its cheat with the number typed at that moment, then Refresh runs the stored actions of all
 * groups, since one cheat can change several features. While the screen is enabled, the same
 * refresh runs each second, which keeps countdowns current.
 */
using System.Globalization;

namespace Marrowick;

/// <summary>Screen with all cheats, and a field for the number that they use.</summary>
public sealed class CheatUI : FadingUI
{
    const float c_Width = 1020;

    readonly TextInput m_Number;
    readonly SlabButton m_Close;
    readonly List<Action> m_States = [];

    public CheatUI()
    {
        FollowsReader = false;
        Add(new Image(new Ground(LevelTheme.Normal), World.Width, World.Height + 480) { Touch = true });
        var list = Add(new ScrollView(World.Width, 0, new Column(26) { FitsHeight = true, Padding = (0, 30, 0, 60) }));
        list.Stretch(0, 190, 0, 0);
        foreach (var group in Cheats.All) list.Content.Add(Show(group));
        Add(new Label(Letters.OnScene(Letters.Ribbon), "N =", 150, 100)).At(60, 50);
        Add(new Image(new Well(), 420, 110)).At(220, 45);
        m_Number = Add(new TextInput(Letters.OnCream(Letters.Row), 380, 100) { Align = Align.Center, MaxLength = 9, Text = "1" }).At(240, 50);
        m_Close = AddCross();
        m_Close.SetListener(() => Close(c_FadeTime));
    }

    public override TopBar? Bar => TopBar.Hidden;

    /// <summary>
    /// Digits alone are accepted, without sign, blank or separator, so an empty field gives 0. Nine
    /// digits reach 999999999, which still fits an int.
    /// </summary>
    int Number => int.TryParse(m_Number.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;

    Rect Show(CheatGroup group)
    {
        // Rounds up to full rows of three: 11 cheats give 13 / 3 = 4 rows and a sheet 110 + 448 =
        // 558 high. A group without cheats gets 0 rows, which leaves just the heading.
        var rows = (group.Cheats.Length + 2) / 3;
        var sheet = new Rect(c_Width, 110 + rows * 112);
        sheet.Add(new Image(new ListRow(), sheet.Width, sheet.Height));
        sheet.Add(new Label(Letters.OnCream(), group.Name, 400, 60) { Align = Align.Left }).At(36, 22);
        var state = sheet.Add(new Label(Letters.Note(), "", 550, 60) { Align = Align.Right }).At(434, 22);
        m_States.Add(() => state.Text = group.State());
        var buttons = sheet.Add(new Grid(298, 88, 24) { Columns = 3, Gather = new Vector2(0, .5f) }).Box(35, 94, 950, rows * 112);
        foreach (var (name, action) in group.Cheats)
            buttons.Add(new TextButton(Hue.Lagoon, name, 298, 88)).SetListener(() =>
            {
                World.Current.Guard(() => action(Number));
                if (Alive) Refresh(); // unless the game was started again
            });
        return sheet;
    }

    protected override void OnEnabled() => this.EverySecond(Refresh);

    void Refresh()
    {
        foreach (var state in m_States) World.Current.Guard(state);
    }

    public override void BackKey() => m_Close.Click();
}
