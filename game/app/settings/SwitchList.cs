/*
 * Shows a row with a switch for each setting that the device supports, built from a static table
 * of pictures, text keys, getters and setters. The constructor and FullHeight both go through the
 * filtered Rows, so the height passed to the base fits the rows that are added. A tap writes to
 * GameSave at once, and OnEnabled reads the saved values back into the switches.
 */
namespace Marrowick;

/// <summary>The player's switches, for the settings and the pause: each is stored and obeyed at once.</summary>
public class SwitchList : Rect
{
    public const float RowHeight = 104;

    const float c_Gap = 16;

    /// <summary>
    /// Getters and setters are lambdas, so GameSave.Ins is looked up at each call and not once when
    /// the table is made.
    /// </summary>
    static readonly (string Picture, string Name, Func<bool> IsOn, Action<bool> Store)[] s_All =
    [
        ("musical-notes", "Music", () => GameSave.Ins.MusicOn, on => GameSave.Ins.MusicOn = on),
        ("speaker-high-volume", "Sound", () => GameSave.Ins.SoundOn, on => GameSave.Ins.SoundOn = on),
        ("vibration-mode", "Vibration", () => GameSave.Ins.HapticOn, on => GameSave.Ins.HapticOn = on),
        ("light-bulb", "Move_Notices", () => GameSave.Ins.NotieGamePlay, on => GameSave.Ins.NotieGamePlay = on),
        ("clapping-hands", "Move_Praise", () => GameSave.Ins.MovePraiseGamePlay, on => GameSave.Ins.MovePraiseGamePlay = on),
        ("bell", "Reminders", () => GameSave.Ins.Reminders, on => GameSave.Ins.Reminders = on),
    ];

    readonly List<(Switch Switch, Func<bool> IsOn)> m_Rows = [];

    public SwitchList() : base(740, FullHeight)
    {
        foreach (var (picture, name, isOn, store) in Rows) AddRow(picture, name, isOn, store);
    }

    /// <summary>Height of all rows that this computer has, with the gap below each.</summary>
    public static float FullHeight => Rows.Count() * (RowHeight + c_Gap);

    /// <summary>
    /// The filter runs anew on each use, but rows are made only in the constructor, so a permission
    /// granted later adds none to an existing list. The cases must match the names in s_All: a
    /// renamed entry would fall to the default and always show.
    /// </summary>
    static IEnumerable<(string Picture, string Name, Func<bool> IsOn, Action<bool> Store)> Rows => s_All.Where(static row => row.Name switch
    {
        "Vibration" => AudioControler.Ins.Vibration != null,
        "Reminders" => Services.Current.Notifications.IsAllowed,
        _ => true,
    });

    void AddRow(string picture, string name, Func<bool> isOn, Action<bool> store)
    {
        // m_Rows.Count is the number of rows already placed, so the third row gets the offset 2 *
        // (104 + 16) = 240.
        var row = Add(new Image(new ListRow(), Width, RowHeight)).At(0, m_Rows.Count * (RowHeight + c_Gap));
        row.Add(new Image(new Picture(picture), 76, 76)).Position = new Vector2(68 - Width / 2, 2);
        row.Add(new Label(Letters.OnCream(Letters.Row), "", Width - 350, RowHeight - 20)
        {
            Align = Align.Left, Wrap = true, LineSpacing = .95f, Position = new Vector2(-40, 2),
        }).Say(name);
        var button = row.Add(new Switch { Position = new Vector2(Width / 2 - 102, 0), Reach = [row] });
        button.SetListener(() =>
        {
            // The assignment yields the new state, so switch and save agree. ConfigureSettings
            // comes after it, to find the new value in GameSave.
            store(button.On = !button.On);
            MarketManager.Ins.ConfigureSettings();
        });
        m_Rows.Add((button, isOn));
    }

    /// <summary>Updates the switches whenever they are shown, because they may have been changed elsewhere.</summary>
    protected override void OnEnabled()
    {
        foreach (var (button, isOn) in m_Rows) button.On = isOn();
    }
}
