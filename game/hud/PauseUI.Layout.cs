namespace Marrowick;

public sealed partial class PauseUI
{
    const float c_RowPitch = 138;

    readonly Switch m_Music;
    readonly Switch m_Sound;
    readonly Switch m_Haptic;
    readonly Switch m_Notices;
    readonly Switch m_Praise;
    readonly TextButton m_Replay;
    readonly TextButton m_Home;

    readonly PopupFrame m_Confirm;
    readonly LossView m_Loss;
    readonly TextButton m_Yes;

    public PauseUI() : base("Pause", 880, 1190)
    {
        m_Music = AddSwitch(0, "musical-notes", "Music");
        m_Sound = AddSwitch(1, "speaker-high-volume", "Sound");
        m_Haptic = AddSwitch(2, "vibration-mode", "Vibration");
        m_Notices = AddSwitch(3, "speech-balloon", "Move_Notices");
        m_Praise = AddSwitch(4, "sparkles", "Move_Praise");
        var tutorial = AddButton(Hue.Lagoon, "Play_Tutorial", 70, 830, 740, 112);
        m_Home = AddButton(Hue.Coral, "Quit_Btn", 70, 980, 350, 144);
        m_Replay = AddButton(Hue.Gold, "Replay_Btn", 440, 980, 370, 144);

        m_Confirm = Add(new PopupFrame("Replay", 880, 790));
        m_Loss = m_Confirm.Sheet.Add(new LossView());
        m_Loss.Box(90, 140, 700, 360);
        m_Yes = m_Confirm.Sheet.Add(new TextButton(Hue.Coral, "Replay_Btn", 500));
        m_Yes.Box(190, 560, 500, 144);
        m_Confirm.CloseButton.AddListener(Continue);

        Frame.CloseButton.AddListener(Continue);
        m_Music.AddListener(MusicChange);
        m_Sound.AddListener(SFXChange);
        m_Haptic.AddListener(HapticChange);
        m_Notices.AddListener(SetPanelNotiGamePlay);
        m_Praise.AddListener(SetMovePraiseGamePlay);
        tutorial.AddListener(PlayTutorial);
        m_Home.AddListener(OnHomeClick);
        m_Replay.AddListener(OnReplayClick);
    }

    Switch AddSwitch(int place, string picture, string key)
    {
        var row = Sheet.Add(new SettingRow(picture, key, 740, 122));
        row.Box(70, 120 + place * c_RowPitch, 740, 122);
        return row.Switch;
    }

    TextButton AddButton(Hue hue, string key, float x, float y, float width, float height)
    {
        var button = Sheet.Add(new TextButton(hue, key, width, height));
        button.Box(x, y, width, height);
        return button;
    }
}
