/*
 * Checks which tune plays, how loud it is and which effects are heard, using a world without a
 * display. The constructor notes each effect that the SoundBoard reports and asks for the music of
 * home, so each test starts while that music fades in. A test then switches modes, lets time pass
 * and reads Music. Full volume is .8, and 1.3 seconds are enough for a change of music.
 */
namespace Marrowick.Tests;

public class AudioControlerTests
{
    readonly World m_World = World.Headless();
    readonly AudioControler m_Audio;
    readonly List<(string, float)> m_Played = [];

    public AudioControlerTests()
    {
        m_World.Get<SoundBoard>().Played += (name, volume) => m_Played.Add((name, volume));
        m_Audio = m_World.Root.Add(new AudioControler());
        m_Audio.SwitchMusicMode(MusicMode.Home);
    }

    [Fact]
    public void EffectsPlayAtTheirVolumeUnlessSwitchedOff()
    {
        m_Audio.PlayAudio(AudioControler.Click);
        // A missing name must be passed over without an entry in the list.
        m_Audio.PlayAudio(null);
        // The step becomes part of the name, so 5 plays "NtoT.5".
        m_Audio.PlayProgressiveSFX("NtoT", 5, .5f);
        m_Audio.IsPlaySFX = false;
        m_Audio.PlayAudio(AudioControler.Click);
        Assert.Equal([("Click", 1.3f), ("NtoT.5", .5f)], m_Played);
    }

    [Fact]
    public void EachTrackPlaysThreeTimesBeforeTheNext()
    {
        var tracks = SoundBoard.Current.Playlist("Home");
        m_World.Run(1.3f);
        var heard = new List<string?>();
        for (var i = 0; i < 7; i++)
        {
            heard.Add(m_Audio.Music.Clip);
            // One step lasts exactly as long as the clip, so each round hears one playing of it.
            m_World.Step(m_Audio.Music.Length);
        }
        // The remainder leads back to the start of a short list: with two tracks, 2 % 2 gives
        // track 0.
        Assert.Equal([tracks[0], tracks[0], tracks[0], tracks[1], tracks[1], tracks[1], tracks[2 % tracks.Count]], heard);
    }

    [Fact]
    public void TheGameHasItsOwnMusicAndAskingForWhatPlaysChangesNothing()
    {
        m_World.Run(1.3f);
        // A second request for the same mode must not start a new fade, so the volume is still
        // full right afterwards.
        m_Audio.SwitchMusicMode(MusicMode.Home);
        Assert.Equal(.8f, m_Audio.Music.Volume);
        m_Audio.SwitchMusicMode(MusicMode.Game);
        m_World.Run(.6f);
        Assert.InRange(m_Audio.Music.Volume, .01f, .2f);
        m_World.Run(.7f);
        Assert.Equal(SoundBoard.Current.Playlist("Game")[0], m_Audio.Music.Clip);
        Assert.Equal(.8f, m_Audio.Music.Volume);
    }

    [Fact]
    public void WhoGoesStraightOnFromHomeKeepsTheTuneOfTheLevel()
    {
        m_Audio.SwitchMusicMode(MusicMode.Game);
        m_World.Run(2.6f);
        var tune = m_Audio.Music.Clip;
        // A fresh start would now choose another track, so hearing the same tune again proves that
        // it was kept.
        m_Audio.FirstTrack = static () => 1; // the next level has another tune
        m_Audio.SwitchMusicMode(MusicMode.Home);
        m_World.Run(10); // the player sees a prize and its cards
        // Time that stands still during an ad must not count as time at home. Only the 10 seconds
        // before it do, too few for the tune of home to take over, while 13.5 are enough below.
        m_World.Clock.Scale = 0;
        m_World.Run(8); // the player watches a rewarded ad
        m_World.Clock.Scale = 1;
        m_Audio.SwitchMusicMode(MusicMode.Game);
        m_World.Run(13);
        Assert.Equal((tune, .8f), (m_Audio.Music.Clip, m_Audio.Music.Volume));
        m_Audio.SwitchMusicMode(MusicMode.Home);
        m_World.Run(13.5f);
        Assert.Equal((SoundBoard.Current.Playlist("Home")[1], .8f), (m_Audio.Music.Clip, m_Audio.Music.Volume));
    }

    [Fact]
    public void WhoTriesALevelAgainAndAgainHearsAnotherTuneEachTime()
    {
        m_Audio.FirstTrack = static () => 1; // the level stays the same
        var heard = new List<string?>();
        for (var i = 0; i < 8; i++)
        {
            m_Audio.SwitchMusicMode(i % 2 == 0 ? MusicMode.Game : MusicMode.Home);
            // 14 seconds are long enough for each switch to take effect, so all eight visits, four
            // to each mode, must bring different tunes.
            m_World.Run(14);
            heard.Add(m_Audio.Music.Clip);
        }
        Assert.Equal(8, heard.Distinct().Count());
    }

    [Fact]
    public void MusicSwitchedOffAndOnAgainAtOnceGoesOn()
    {
        m_World.Run(1.3f);
        // Here false switches the music off and true switches it on. The .2 seconds between them
        // are shorter than the fade, so the music never stops.
        m_Audio.SetMuteMusic(false);
        m_World.Run(.2f);
        m_Audio.SetMuteMusic(true);
        m_World.Run(1.3f);
        Assert.True(m_Audio.Music.Playing);
        Assert.Equal(.8f, m_Audio.Music.Volume);
        m_Audio.SetMuteMusic(false);
        m_World.Run(.6f);
        Assert.False(m_Audio.Music.Playing);
    }

    [Fact]
    public void MusicEndsWithTheGameThatPlaysIt()
    {
        m_World.Run(1.3f);
        Assert.True(m_Audio.Music.Playing);
        // No time passes before the check, so the music must stop at once, without a fade.
        m_Audio.Destroy();
        Assert.False(m_Audio.Music.Playing);
    }
}
