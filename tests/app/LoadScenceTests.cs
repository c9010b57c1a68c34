namespace Marrowick.Tests;

public class LoadScenceTests
{
    readonly World m_World = World.Headless();

    /// <summary>Steps until the game scene is entered; gives the seconds and whether the bar ever ran back.</summary>
    (float Seconds, bool RanBack) Load(Trouble trouble)
    {
        m_World.Get<Services>().Trouble = trouble;
        m_World.Get<NetworkTime>().IsLocal = true;
        m_World.Watched = false;
        App.Start(m_World);
        var bar = m_World.Find<ProgressBar>()!;
        var seconds = 0f;
        var last = 0f;
        var ranBack = false;
        while (m_World.Find<GameManager>() is not { Active: true })
        {
            m_World.Step(.05f);
            seconds += .05f;
            ranBack |= bar.Value < last;
            last = bar.Value;
            Assert.InRange(seconds, 0, 40);
            var status = m_World.Find<LoadScence>()!.All<Label>().First(label => label.Text.EndsWith("..."));
            Assert.InRange(status.VisibleCount, status.Count - 2, status.Count);
        }
        Assert.Equal(1, last);
        return (seconds, ranBack);
    }

    [Fact]
    public void ItTakesFourSecondsAndTheBarNeverRunsBack()
    {
        var (seconds, ranBack) = Load(Trouble.None);
        Assert.InRange(seconds, 4, 4.5f);
        Assert.False(ranBack);
    }

    [Fact]
    public void SilentServicesCannotHoldItUp() => Assert.InRange(Load(Trouble.Silent).Seconds, 4, 16);

    [Fact]
    public void WhoHasSwitchedOffSoundAndMusicHearsNothingAtTheStart()
    {
        m_World.Prefs.Set(GameSave.KEY_SOUND.Key, false);
        m_World.Prefs.Set("MUSIC_ON", false);
        m_World.Prefs.Set(GameSave.CURREN_INDEX_LEVEL.Key, 30);
        m_World.Get<SoundBoard>().Played += static (name, _) => Assert.Fail(name);
        Load(Trouble.None);
        for (var i = 0; i < 20; i++)
        {
            Assert.False(AudioControler.Ins.Music.Playing);
            m_World.Step(.05f);
        }
    }

    /// <summary>Home's tune would only begin and break off.</summary>
    [Fact]
    public void ANewPlayerHearsTheTuneOfTheFirstLevelAtOnce()
    {
        Load(Trouble.None);
        m_World.Run(.4f);
        Assert.Contains(AudioControler.Ins.Music.Clip, SoundBoard.Current.Playlist("Game"));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(31)]
    public void HomeBeginsWithAnotherTuneWhenLevelsWereWonSinceTheLastStart(int level)
    {
        m_World.Prefs.Set(GameSave.CURREN_INDEX_LEVEL.Key, level);
        Load(Trouble.None);
        m_World.Run(.5f);
        var tunes = SoundBoard.Current.Playlist("Home");
        Assert.Equal(tunes[level % tunes.Count], AudioControler.Ins.Music.Clip);
    }
}
