/*
 * Starts the whole game in a headless world and checks what a player sees and hears until it is
 * ready: duration, progress bar, language, sound and first tune. Most tests write preferences
 * first, then call Load, which steps the world until the GameManager is active. The world and its
 * preferences belong to one test, so a second Load in it is a restart with what the first one
 * saved.
 */
namespace Marrowick.Tests;

public class LoadScenceTests
{
    readonly World m_World = World.Headless();

    /// <summary>Loads the game. Returns the seconds until it is ready, and the value of the bar after half of them.</summary>
    (float Seconds, float Half) Load(Trouble trouble, bool isAgain = false)
    {
        m_World.Get<Services>().Trouble = trouble;
        m_World.Get<NetworkTime>().IsLocal = true;
        m_World.Watched = false;
        if (isAgain) App.Restart(m_World);
        else App.Start(m_World);
        var bar = m_World.Find<ProgressBar>()!;
        var seconds = 0f;
        // Begins with 0, so that the first step has a value to be compared with. Each step adds
        // one.
        List<float> bars = [0];
        while (m_World.Find<GameManager>() is not { Active: true })
        {
            m_World.Step(.05f);
            seconds += .05f;
            Assert.True(bar.Value >= bars[^1], "the bar runs back");
            bars.Add(bar.Value);
            // Ends the loop with a failure if the game never gets ready, after about 800 steps.
            Assert.InRange(seconds, 0, 40);
            var status = m_World.Find<LoadScence>()!.All<Label>().First(label => label.Text.EndsWith("..."));
            // At most two characters may be hidden, so the status text stays readable while its
            // end changes.
            Assert.InRange(status.VisibleCount, status.Count - 2, status.Count);
        }
        Assert.Equal(1, bars[^1]);
        // One value per step makes the middle of the list the middle of the time: 80 steps give 81
        // values, and index 40 is the bar after 2 seconds.
        return (seconds, bars[bars.Count / 2]);
    }

    [Fact]
    public void ItTakesFourSecondsAndTheBarNeverRunsBack()
    {
        var complaints = Complaints.Hear();
        // The first start and the restart share the list of complaints, so a fault in either fails
        // the test.
        foreach (var isAgain in new[] { false, true }) Assert.InRange(Load(Trouble.None, isAgain).Seconds, 4, 4.5f);
        Assert.Empty(complaints);
        Assert.True(m_World.Prefs.GetBool("IsAskNotify"), "nobody was asked whether reminders are welcome");
        Assert.Equal((true, "no_camp"), (Services.Current.Social.IsReady, m_World.Prefs.GetString("camp_name"))); // stands for no campaign
    }

    [Fact]
    public void ItSpeaksTheLanguageThatWasChosen()
    {
        // The choice is saved as an index into the list of languages, not as a code.
        m_World.Prefs.Set("CurrentLanguageIndex", Texts.IndexOf("fr"));
        App.Start(m_World);
        m_World.Step(.05f);
        Assert.Equal("fr", m_World.Get<Language>().Code);
    }

    /// <summary>Services that don't answer must not stop the start, and the bar must show that most of it is done.</summary>
    [Fact]
    public void SilentServicesCannotHoldItUp()
    {
        var (seconds, half) = Load(Trouble.Silent);
        Assert.InRange(seconds, 4, 16);
        // The bar must be well on its way at half time, yet not look finished while the services
        // are still silent.
        Assert.InRange(half, .6f, .9f);
    }

    [Fact]
    public void WhoHasSwitchedOffSoundAndMusicHearsNothingAtTheStart()
    {
        m_World.Prefs.Set(GameSave.KEY_SOUND.Key, false);
        m_World.Prefs.Set("MUSIC_ON", false);
        // A player beyond the first level starts at home, where a tune would begin.
        m_World.Prefs.Set(GameSave.CURREN_INDEX_LEVEL.Key, 30);
        // Set before the start, so that a single sound during loading fails the test and is named.
        m_World.Get<SoundBoard>().Played += static (name, _) => Assert.Fail(name);
        Load(Trouble.None);
        for (var i = 0; i < 20; i++)
        {
            Assert.False(AudioControler.Ins.Music.Playing);
            m_World.Step(.05f);
        }
    }

    /// <summary>A new player goes straight to the first level, so home's tune must not begin only to break off.</summary>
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
        // The level picks the tune, wrapping round at the end of the list: with 4 tunes, level 30
        // gives index 2 and level 31 index 3.
        Assert.Equal(tunes[level % tunes.Count], AudioControler.Ins.Music.Clip);
    }
}
