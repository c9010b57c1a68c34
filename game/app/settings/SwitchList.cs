namespace Marrowick;

/// <summary>The player's switches, for the settings and the pause: each is stored and obeyed at once.</summary>
public class SwitchList : Rect
{
    const float c_Gap = 16;

    readonly float m_RowHeight;
    readonly List<(Switch Switch, Func<bool> IsOn)> m_Rows = [];

    /// <param name="height">Of all rows together.</param>
    public SwitchList(float width, float height) : base(width, height)
    {
        var vibrates = AudioControler.Ins.Vibration != null;
        m_RowHeight = height / (vibrates ? 5 : 4) - c_Gap;
        AddRow("musical-notes", "Music", () => GameSave.Ins.MusicOn, on => GameSave.Ins.MusicOn = on);
        AddRow("speaker-high-volume", "Sound", () => GameSave.Ins.SoundOn, on => GameSave.Ins.SoundOn = on);
        if (vibrates) AddRow("vibration-mode", "Vibration", () => GameSave.Ins.HapticOn, on => GameSave.Ins.HapticOn = on);
        AddRow("light-bulb", "Move_Notices", () => GameSave.Ins.NotieGamePlay, on => GameSave.Ins.NotieGamePlay = on);
        AddRow("clapping-hands", "Move_Praise", () => GameSave.Ins.MovePraiseGamePlay, on => GameSave.Ins.MovePraiseGamePlay = on);
    }

    void AddRow(string picture, string name, Func<bool> isOn, Action<bool> store)
    {
        var row = Add(new Image(new ListRow(), Width, m_RowHeight)).At(0, m_Rows.Count * (m_RowHeight + c_Gap));
        row.Add(new Image(new Picture(picture), 76, 76)).Position = new Vector2(68 - Width / 2, 2);
        row.Add(new Label(Letters.OnCream(Letters.Row), "", Width - 350, m_RowHeight - 20)
        {
            Align = Align.Left, Wrap = true, LineSpacing = .95f, Position = new Vector2(-40, 2),
        }).Say(name);
        var button = row.Add(new Switch { Position = new Vector2(Width / 2 - 102, 0) });
        button.AddListener(() =>
        {
            store(button.On = !button.On);
            GameManager.Ins.ConfigureSettings();
        });
        m_Rows.Add((button, isOn));
    }

    /// <summary>Each time they come into sight: they may have been turned elsewhere.</summary>
    protected override void OnEnabled()
    {
        foreach (var (button, isOn) in m_Rows) button.On = isOn();
    }
}
