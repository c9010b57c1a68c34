/*
 * Drives the effects of one card through simulated time and checks its state along the way. The
 * constructor puts a face-up card into a headless world, and xUnit builds the class anew for each
 * test, so no test sees another's state. A test starts effects by plain calls, then lets the world
 * run for some seconds before it reads the result.
 */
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
        m_Card.Effect.ChangeFace();
        // At .6 s the picture has already turned while StateFace still holds the old value, which
        // changes by .7 s.
        m_World.Run(.6f);
        Assert.True(m_Card.Effect.StateFace);
        Assert.False(m_Card.Effect.CardRenderP.FaceUp);
        m_World.Run(.1f);
        Assert.False(m_Card.Effect.StateFace);
    }

    [Fact]
    public void NewerFlipEndsTheOlderOne()
    {
        m_Card.Effect.ChangeFace();
        m_World.Run(.1f);
        m_Card.Effect.ChangeFace();
        // The second call settles the first flip at once, so StateFace is false until the flip
        // back is over.
        Assert.False(m_Card.Effect.StateFace);
        m_World.Run(.7f);
        Assert.True(m_Card.Effect.StateFace);
        m_Card.Effect.ChangeFace();
        m_Card.Effect.ChangeFaceInstant(true);
        // Runs past the end of the interrupted flip, which must not overwrite the face set
        // instantly.
        m_World.Run(.7f);
        Assert.Equal((true, true), (m_Card.Effect.StateFace, m_Card.Effect.CardRenderP.FaceUp));
    }

    [Fact]
    public void ACardOfARunStandsUprightUntilItLies()
    {
        m_Card.Effect.UpCard(true, 1, 3);
        m_World.Run(.5f);
        m_Card.Effect.UpCard();
        for (var frame = 0; frame < 12; frame++)
        {
            m_World.Step(1 / 60f);
            Assert.Equal(0, m_Card.Effect.CardRenderP.Rotation);
        }
    }

    [Fact]
    public void CardFromThePoolIsLikeNew()
    {
        m_Card.ConfigLockKey(TypeMode.Lock, TypeModeLockKey.Blue, 2);
        m_Card.Effect.ChangeStateIconNoAnim(false);
        m_Card.Effect.UpCard(true, 1, 3);
        m_Card.Effect.ChangeFace();
        m_World.Run(.2f);
        // Returned raised, locked and in mid-flip, so that anything not reset would show in the
        // next card.
        m_Card.Return();
        var again = m_World.Root.Add(CardControler.Make(new DataImportLevel { StateCard = StateCard.Icon, SelectedTopic = "Fruit", NumberCardTopic = 4 }));
        Assert.Same(m_Card, again);
        m_World.Run(1);
        var body = again.Effect.CardRenderP;
        Assert.Equal((true, false, false), (again.Effect.StateFace, again.Effect.StateUp, body.Chained));
        Assert.Equal((CardShade.Pickable, 0f, Vector2.Zero, 0f), (body.Shade, body.Lift, body.Position, body.Rotation));
        Assert.Null(again.Mark);
    }

    [Fact]
    public void WorldWithoutWatchersPlaysTheSame()
    {
        m_World.Watched = false;
        m_Card.Effect.ChangeFace();
        m_Card.Effect.UpCard();
        m_Card.Effect.OpenNameTopicHover("Fruit");
        m_Card.EffectBackCard();
        m_Card.Effect.Land();
        m_World.Run(1);
        Assert.Equal((false, true), (m_Card.Effect.StateFace, m_Card.Effect.StateUp));
        Assert.False(m_Card.IsMoving);
    }
}
