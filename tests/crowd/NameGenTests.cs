namespace Marrowick.Tests;

public class NameGenTests
{
    /// <summary>The word lists must keep their sizes, or every simulated player would get another name.</summary>
    [Fact]
    public void EveryWordListHasItsSize()
    {
        var sizes = Content.Read<Dictionary<string, List<string>>>("names.json").Values.Select(words => words.Count);
        Assert.Equal("17 12 12 51 44 28 30 20 20 15 17 15 8 17 14 19 15 42 19 25 15 20 15 20 15 20 15 15 12 20 35 17", string.Join(' ', sizes));
    }

    [Fact]
    public void NamesAreWholeAndStay()
    {
        for (var seed = -500; seed < 500; seed++)
        {
            Assert.Matches(@"^[^{}]+$", NameGen.Next(seed));
            Assert.DoesNotMatch(@"[\d{}@_]|^$", NameGen.NextRealistic(seed));
            Assert.Equal(NameGen.Next(seed), NameGen.Next(seed));
        }
        Assert.NotEqual("", NameGen.Next(int.MaxValue));
    }

    [Fact]
    public void RussianSurnamesFitWhoeverHasThem()
    {
        var names = Enumerable.Range(0, 5000).Select(seed => NameGen.NextOf("Russian", seed)).ToHashSet();
        Assert.Superset(new HashSet<string> { "Маша Титова", "Ира Фомина", "Саша Титов", "Ольга Волк" }, names);
        Assert.DoesNotContain("Маша Титов", names);
    }

    [Fact]
    public void TheSeedOfATextIsTheSameEverywhere() => Assert.Equal(1099313834, BotSeed.Of("abc"));

    /// <summary>On this date two players would draw the same name, both on the leaderboard of the day and on that of the week.</summary>
    [Fact]
    public void NoTwoOnABoardHaveTheSameName()
    {
        new EventGame(EventGame.AllOpen, "2026-04-21 08:00", ('I', () => ArenaRaceManager.Ins.MarkTutorialSeen())).Play("IW");
        Assert.Distinct(ArenaRaceManager.Ins.GetTop().Select(static entry => entry.DisplayName));
        Assert.Distinct(FakeLeadeboardManager.Ins.GetTop().Select(static entry => entry.DisplayName));
    }
}
