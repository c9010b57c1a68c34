/*
 * Checks how StartOptions.Read turns command-line arguments into a link or a printed answer,
 * without starting a game.
 */
namespace Marrowick.Tests;

public class StartOptionsTests
{
    /// <summary>
    /// A line break within the link is dropped, while a space in the host gives null instead of an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("marrowick://worldcupevent", "marrowick://worldcupevent")]
    [InlineData("marrowick://world\ncup", "marrowick://worldcup")]
    [InlineData("marrowick://a b", null)]
    [InlineData("", null)]
    public void ALinkNeverKeepsTheGameFromStarting(string text, string? link) =>
        Assert.Equal(link, StartOptions.Read(["--link", text, "--user", "ana"]).Link?.OriginalString);

    [Theory]
    [InlineData("--help", "--data DIR")]
    [InlineData("--version", "Zelto Marrowick 1.")]
    public void WhoAsksForHelpIsAnswered(string question, string answer) => Assert.Contains(answer, StartOptions.Read(["--cheat", question]).Answer);
}
