/*
 * Checks how StartOptions.Read turns command line arguments into settings. A link that cannot be
 * used becomes null, whereas a wrong value for --events throws.
 */
namespace Marrowick.Tests;

public class StartOptionsTests
{
    /// <summary>
    /// A line break inside the link is dropped and the rest is kept, but a space makes the whole
    /// link unusable.
    /// </summary>
    [Theory]
    [InlineData("marrowick://worldcupevent", "marrowick://worldcupevent")]
    [InlineData("marrowick://world\ncup", "marrowick://worldcup")]
    [InlineData("marrowick://a b", null)]
    [InlineData("", null)]
    public void ALinkNeverKeepsTheGameFromStarting(string text, string? link) =>
        Assert.Equal(link, StartOptions.Read(["--link", text, "--user", "ana"]).Link?.OriginalString);

    [Fact]
    public void WhatIsSaidAtTheStartHolds()
    {
        // Without --cloud, the cloud folder lies inside the --data folder; the second call shows
        // that --cloud replaces it.
        var said = StartOptions.Read(["--data", "here", "--user", "ana", "--trouble", "offline", "--events", "on", "--cheat"]);
        Assert.Equal(("here", Path.Combine("here", "cloud"), "ana", Trouble.Offline, true, true, false),
            (said.Data, said.Cloud, said.User, said.Trouble, said.ShowsEvents, said.IsCheat, said.Editor));
        var editor = StartOptions.Read(["--editor", "--cloud", "there"]);
        Assert.Equal(("there", true), (editor.Cloud, editor.Editor));
        Assert.EndsWith("zelto-marrowick-editor", editor.Data); // the editor has a progress of its own
        Assert.Throws<ArgumentException>(static () => StartOptions.Read(["--events", "off"]));
    }

    /// <summary>
    /// The question comes after another option, so it must be found at any place and not only at
    /// the first.
    /// </summary>
    [Theory]
    [InlineData("--help", "--data DIR")]
    [InlineData("--version", "Zelto Marrowick 1.")]
    public void WhoAsksForHelpIsAnswered(string question, string answer) => Assert.Contains(answer, StartOptions.Read(["--cheat", question]).Answer);
}
