/*
 * Checks how ServerUtcTime finds the server's time and holds on to it. A fake web hands out
 * prepared answers in order, Sync requests a measurement and runs the world for a second so that
 * it can finish, and the tests compare GetUtcNow with the expected time.
 */
namespace Marrowick.Tests;

public class ServerUtcTimeTests
{
    readonly World m_World = World.Headless();
    readonly FakeWeb m_Web = new();
    readonly Rect m_Host = new();

    public ServerUtcTimeTests()
    {
        m_World.Set(new Services { Web = m_Web });
        m_World.Root.Add(m_Host);
    }

    sealed class FakeWeb : IWeb
    {
        public readonly Queue<WebAnswer?> Answers = [];
        public int Asked;

        public Task<WebAnswer> Get(string address, float seconds, params (string Name, string Value)[] headers)
        {
            Asked++;
            // A null in the queue and an empty queue both fail the request, so a test prepares
            // only the answers that matter.
            return Answers.TryDequeue(out var answer) && answer != null
                ? Task.FromResult(answer) : Task.FromException<WebAnswer>(new HttpRequestException("404"));
        }
    }

    void Sync()
    {
        ServerUtcTime.RequestSync(m_Host);
        m_World.Run(1);
    }

    [Fact]
    public void ServerDateHoldsWhateverTheDeviceSays()
    {
        var server = m_World.Clock.UtcNow.AddHours(2);
        // The failure and the unreadable date cost one request each, and the third answer is
        // taken.
        m_Web.Answers.Enqueue(null);
        m_Web.Answers.Enqueue(new WebAnswer("", "nonsense"));
        m_Web.Answers.Enqueue(new WebAnswer("", server.ToString("R")));
        Sync();
        m_World.Clock.Set(new DateTime(2030, 1, 1));
        Assert.Equal(server, ServerUtcTime.GetUtcNow(), TimeSpan.FromSeconds(3));
        Assert.Equal(3, m_Web.Asked);
    }

    [Theory]
    [InlineData("""{"unixtime":1772442000,"other":1}""", true)]
    [InlineData("""{"unixtime":0}""", false)]
    [InlineData("<html>", false)]
    public void WorldTimeIsTheLastResort(string text, bool isTaken)
    {
        // These failures use up the requests made before the one whose body is read. 1772442000
        // seconds after 1970 is 2026-03-02 09:00 UTC.
        for (var i = 0; i < 3; i++) m_Web.Answers.Enqueue(null);
        m_Web.Answers.Enqueue(new WebAnswer(text, ""));
        Sync();
        Assert.Equal(isTaken, ServerUtcTime.HasSessionAnchor);
        Assert.Equal(isTaken ? new DateTime(2026, 3, 2, 9, 0, 0) : m_World.Clock.UtcNow, ServerUtcTime.GetUtcNow(), TimeSpan.FromSeconds(3));
    }

    [Fact]
    public void MeasuresAgainAfterSixHoursAndRemembersForTheNextStart()
    {
        m_Web.Answers.Enqueue(new WebAnswer("", m_World.Clock.UtcNow.AddHours(-1).ToString("R")));
        Sync();
        m_World.Clock.Set(m_World.Clock.Now.AddHours(5.9));
        Sync();
        Assert.Equal(1, m_Web.Asked);
        // 5.9 + 0.2 hours exceed the six. The queue is empty now, so these requests fail, and the
        // difference of -1 hour must outlast that.
        m_World.Clock.Set(m_World.Clock.Now.AddHours(.2));
        Sync();
        Assert.True(m_Web.Asked > 1);

        var prefs = m_World.Prefs;
        var next = World.Headless();
        next.Prefs = prefs;
        Assert.Equal(next.Clock.UtcNow.AddHours(-1), ServerUtcTime.GetUtcNow(), TimeSpan.FromSeconds(3));
    }
}
