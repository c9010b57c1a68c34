namespace Marrowick.Tests;

public class CardEffectTests
{
    readonly World m_World = TestBoard.Headless(World.Headless());
    readonly CardControler m_Card;

    public CardEffectTests() =>
        m_Card = m_World.Root.Add(CardControler.Make(
            new DataImportLevel { StateCard = StateCard.Nomarl, SelectedTopic = "Fruit", NameSprite = "banana" }));

    [Fact]
    public void FaceCountsWhenTheFlipIsOver()
    {
        var done = false;
        m_Card.Effect.ChangeFace(() => done = true);
        m_World.Run(.6f);
        Assert.True(m_Card.Effect.StateFace);
        Assert.False(m_Card.Effect.CardRenderP.FaceUp);
        Assert.False(done);
        m_World.Run(.1f);
        Assert.False(m_Card.Effect.StateFace);
        Assert.True(done);
    }

    [Fact]
    public void NewerFlipEndsTheOlderOne()
    {
        var ended = 0;
        m_Card.Effect.ChangeFace(() => ended++);
        m_World.Run(.1f);
        m_Card.Effect.ChangeFace(() => ended++);
        Assert.Equal(1, ended);
        m_World.Run(.7f);
        Assert.Equal(2, ended);
        Assert.True(m_Card.Effect.StateFace);
        m_Card.Effect.ChangeFace(() => ended++);
        m_Card.Effect.ChangeFaceInstant(true);
        Assert.Equal((3, true), (ended, m_Card.Effect.CardRenderP.FaceUp));
    }

    [Fact]
    public void CardFromThePoolIsLikeNew()
    {
        m_Card.ConfigLockKey(TypeMode.Lock, TypeModeLockKey.Blue, 2);
        m_Card.Effect.ChangeStateIconNoAnim(false);
        m_Card.Effect.UpCard(true, 1, 3);
        m_Card.Effect.ChangeFace(() => Assert.Fail("belongs to the card's last life"));
        m_World.Run(.2f);
        m_Card.Return();
        var again = m_World.Root.Add(CardControler.Make(new DataImportLevel { StateCard = StateCard.Icon, SelectedTopic = "Fruit", NumberCardTopic = 4 }));
        Assert.Same(m_Card, again);
        m_World.Run(1);
        var body = again.Effect.CardRenderP;
        Assert.Equal((true, false, false), (again.Effect.StateFace, again.Effect.StateUp, body.Chained));
        Assert.Equal((CardShade.Pickable, 0f, Vector2.Zero, 0f), (body.Shade, body.Lift, body.Position, body.Rotation));
        Assert.Null(again.Padlock);
    }

    [Fact]
    public void WorldWithoutWatchersPlaysTheSame()
    {
        m_World.Watched = false;
        var done = 0;
        m_Card.Effect.ChangeFace(() => done++);
        m_Card.Effect.UpCard();
        m_Card.Effect.OpenNameTopicHover("Fruit");
        m_Card.EffectBackCard();
        m_Card.Effect.Land();
        m_World.Run(1);
        Assert.Equal((1, false, true), (done, m_Card.Effect.StateFace, m_Card.Effect.StateUp));
        Assert.False(m_Card.IsMoving);
    }
}
