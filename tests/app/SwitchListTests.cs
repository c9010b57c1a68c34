/*
 * Checks that each switch in the settings is stored, obeyed by the game and repeated on the pause
 * screen. The table s_All pairs each row's text key with its stored flag and a probe that makes
 * the game act and watches the result. The probes work on the current world, so the app must have
 * been started, with the test's own reminder service in place, before they are called.
 */
namespace Marrowick.Tests;

public class SwitchListTests
{
    readonly World m_World = World.Headless();

    /// <summary>All switches: the key of the text beside them, the stored value, and whether the game obeys it.</summary>
    static readonly (string Name, Func<bool> IsStored, Func<bool> IsObeyed)[] s_All =
    [
        ("Music", () => GameSave.Ins.MusicOn, () => AudioControler.Ins.IsPlayMusic),
        ("Sound", () => GameSave.Ins.SoundOn, () => AudioControler.Ins.IsPlaySFX),
        ("Vibration", () => GameSave.Ins.HapticOn, Vibrates),
        ("Move_Notices", () => GameSave.Ins.NotieGamePlay, ShowsHint),
        ("Move_Praise", () => GameSave.Ins.MovePraiseGamePlay, () => EffectControler.Ins.OnIconStreak),
        ("Reminders", () => GameSave.Ins.Reminders, Reminds),
    ];

    /// <summary>
    /// Puts its own listener in place of the vibration and leaves it there. The listener has to be
    /// called within PlayHaptic, as the result is read right after.
    /// </summary>
    static bool Vibrates()
    {
        var felt = false;
        AudioControler.Ins.Vibration = _ => felt = true;
        AudioControler.Ins.PlayHaptic(HapticType.Soft);
        return felt;
    }

    static bool Reminds()
    {
        // Reminders fall due on pausing, so they are counted before the game resumes.
        World.Current.Pause();
        var reminds = ((ReportTests.Reminders)Services.Current.Notifications).Due.Count > 0;
        World.Current.Resume();
        return reminds;
    }

    static bool ShowsHint()
    {
        // The time makes each text new, so a label left from an earlier call can't be taken for
        // this notice.
        var text = $"after {World.Current.Clock.Time} s";
        var board = UIManager.Ins.OpenUI<GameplayUI>();
        EventManager.Trigger(new OnBoardNotice(text));
        board.CloseDirectly();
        return board.All<Label>().Any(label => label.Text == text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyAMachineThatVibratesHasASwitchForIt(bool vibrates)
    {
        App.StartAtHome(m_World);
        // Set before the settings open, as the screen then shows or leaves out the row.
        AudioControler.Ins.Vibration = vibrates ? static _ => { } : null;
        Assert.Equal(vibrates, UIManager.Ins.OpenUI<SettingUI>().All<Label>().Any(label => label.Text == Texts.Get("Vibration")));
    }

    [Fact]
    public void EachRowIsStoredObeyedAndShownInThePauseAndADoubleClickTurnsItOnce()
    {
        m_World.Set(new Services { Notifications = new ReportTests.Reminders() });
        App.StartAtHome(m_World, 23);
        AudioControler.Ins.Vibration = static _ => { };
        m_World.Run(1);
        var settings = UIManager.Ins.OpenUI<SettingUI>();
        m_World.Run(1);
        for (var i = 0; i < s_All.Length; i++)
        {
            // Taps the text beside the switch, so the row has to react as well as the switch
            // itself.
            var place = SwitchOf(settings, s_All[i].Name).Parent!.Find<Label>()!.WorldPosition;
            m_World.Tap(place);
            m_World.Run(.5f); // slow hands double-click, too
            m_World.Tap(place);
            m_World.Run(.5f);
            // After the round with i = 1, rows 0 and 1 must be off and rows 2 to 5 still on. Two
            // taps thus count as one, and no row disturbs another.
            Assert.All(s_All.Index(), one => Assert.Equal((one.Index > i, one.Index > i), (one.Item.IsStored(), one.Item.IsObeyed())));
        }
        // All rows are off by now. Turning one on again exposes a pause screen that shows the same
        // state for every row.
        m_World.Tap(SwitchOf(settings, "Vibration").WorldPosition);
        UIManager.Ins.CloseUI<SettingUI>();

        var pause = UIManager.Ins.OpenUI<PauseUI>();
        Assert.All(s_All, one => Assert.Equal(one.Name == "Vibration", SwitchOf(pause, one.Name).On));
    }

    [Fact]
    public void WhoTurnsTheNextOneRightAwayMeansIt()
    {
        App.StartAtHome(m_World);
        m_World.Run(1);
        var settings = UIManager.Ins.OpenUI<SettingUI>();
        m_World.Run(1);
        m_World.Tap(SwitchOf(settings, "Music").ToWorld(new Vector2(0, -30)));
        // This pause is shorter than the one that still makes a double click in the test above,
        // but the second tap hits another row and must count.
        m_World.Run(.3f);
        m_World.Tap(SwitchOf(settings, "Sound").ToWorld(new Vector2(0, 30)));
        Assert.Equal((false, false), (GameSave.Ins.MusicOn, GameSave.Ins.SoundOn));
    }

    /// <summary>
    /// Finds a switch by the text that shares its parent. Single() throws if no switch or more than
    /// one matches.
    /// </summary>
    static Switch SwitchOf(UICanvas screen, string name) =>
        screen.All<Switch>().Single(button => button.Parent!.All<Label>().Any(label => label.Text == Texts.Get(name)));
}
