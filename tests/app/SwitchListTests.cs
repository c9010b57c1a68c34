namespace Marrowick.Tests;

public class SwitchListTests
{
    readonly World m_World = World.Headless();

    static bool[] Stored =>
        [GameSave.Ins.MusicOn, GameSave.Ins.SoundOn, GameSave.Ins.HapticOn, GameSave.Ins.NotieGamePlay, GameSave.Ins.MovePraiseGamePlay];

    static bool[] Obeyed =>
    [
        AudioControler.Ins.IsPlayMusic, AudioControler.Ins.IsPlaySFX, AudioControler.Ins.IsHaptic, ShowsHint(),
        EffectControler.Ins.OnIconStreak,
    ];

    static bool ShowsHint()
    {
        var text = $"after {World.Current.Clock.Time} s";
        EventManager.Trigger(new OnBoardNotice(text));
        return HighCanvas.Ins.All<Label>().Any(label => label.Text == text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyAMachineThatVibratesHasASwitchForIt(bool vibrates)
    {
        App.StartAtHome(m_World);
        AudioControler.Ins.Vibration = vibrates ? static _ => { } : null;
        Assert.Equal(vibrates, UIManager.Ins.OpenUI<SettingUI>().All<Label>().Any(label => label.Text == Texts.Get("Vibration")));
    }

    [Fact]
    public void EachSwitchIsStoredObeyedAndShownInThePauseAndAHastySecondTapIsNone()
    {
        App.StartAtHome(m_World, 23);
        var felt = new List<HapticType>();
        AudioControler.Ins.Vibration = felt.Add;
        m_World.Run(1);
        var switches = UIManager.Ins.OpenUI<SettingUI>().All<Switch>().ToArray();
        m_World.Run(1);
        for (var i = 0; i < switches.Length; i++)
        {
            bool[] expected = [.. Enumerable.Range(0, switches.Length).Select(place => place > i)];
            m_World.Tap(switches[i].WorldPosition);
            m_World.Tap(switches[i].WorldPosition);
            m_World.Run(.5f);
            Assert.Equal(expected, Stored);
            Assert.Equal(expected, Obeyed);
            felt.Clear();
            AudioControler.Ins.PlayHaptic(HapticType.Soft);
            Assert.Equal(expected[2], felt is [HapticType.Soft]);
        }
        m_World.Tap(switches[2].WorldPosition);
        UIManager.Ins.CloseUI<SettingUI>();

        Assert.Equal([false, false, true, false, false], UIManager.Ins.OpenUI<PauseUI>().All<Switch>().Select(one => one.On));
    }
}
