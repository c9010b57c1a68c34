/*
 * Tests the motion system against a headless world whose time passes only through Run and Step.
 * Tweens and sequences started on the shared node, or on none, write to a log or move something,
 * and the tests look at both after a known time. They fix the timing of sequences and loops, what
 * killing, hiding and fading do to motion under way, and when the world counts as resting or
 * lively. Times are chosen to fall between events, so that the size of a frame doesn't decide a
 * result.
 */
namespace Marrowick.Tests;

public class TweenTests
{
    readonly World m_World = World.Headless();
    readonly List<string> m_Log = [];
    readonly Node m_Node;

    public TweenTests() => m_Node = m_World.Root.Add(new Node());

    [Fact]
    public void SequencesKeepTheOrderOfTheirSteps()
    {
        // The joined fade lasts longer than the move beside it, so the first step ends after 1 s.
        // The move back runs until 1.5 s, the call follows, and the wait ends at 1.75 s.
        new Sequence()
            .Append(m_Node.MoveX(100, .5f))
            .Join(m_Node.FadeTo(0, 1))
            .Append(m_Node.MoveX(0, .5f).OnStart(() => m_Log.Add($"back from {m_Node.Position.X}")))
            .Call(() => m_Log.Add("call"))
            .Wait(.25f)
            .OnDone(() => m_Log.Add("done"));
        // At .6 s the first move is over but the fade isn't, so the move back must not have
        // started.
        m_World.Run(.6f);
        Assert.Equal(100, m_Node.Position.X);
        Assert.Empty(m_Log);
        // Now it is 1.55 s: the call has come, the wait still runs.
        m_World.Run(.95f);
        Assert.Equal(["back from 100", "call"], m_Log);
        m_World.Run(.3f);
        Assert.Equal(["back from 100", "call", "done"], m_Log);
        Assert.Equal(0, m_Node.Position.X, 3);
        Assert.False(m_Node.IsTweening());
    }

    /// <summary>
    /// One round takes 1 s for 100 units. At 1.25 s the second round is a quarter through: at 25 if
    /// it starts afresh, at 75 if it runs backwards from 100.
    /// </summary>
    [Theory]
    [InlineData(false, 100f)]
    [InlineData(true, 0f)]
    public void SequencesLoop(bool yoyo, float end)
    {
        var rounds = 0;
        new Sequence()
            .Append(Tween.Float(0, 50, .5f, value => m_Node.Position = new Vector2(value, 0)).Ease(Ease.Linear))
            .Append(Tween.Float(50, 100, .5f, value => m_Node.Position = new Vector2(value, 0)).Ease(Ease.Linear).OnDone(() => rounds++))
            .Loops(2, yoyo);
        m_World.Run(1.25f);
        Assert.Equal(yoyo ? 75 : 25, m_Node.Position.X, 1);
        m_World.Run(1);
        Assert.Equal(end, m_Node.Position.X, 1);
        // A step that is played backwards doesn't report its end again, so yoyo counts one round
        // only.
        Assert.Equal(yoyo ? 1 : 2, rounds);
    }

    [Fact]
    public void WhatMovesWithoutEndStillDoesAfterAWeek()
    {
        Tween.Float(0, 100, 10, value => m_Node.Position = new Vector2(value, 0)).Ease(Ease.Linear).Loops(-1);
        // One week is 604800 s. Near that number a float moves in steps of 1/16 s, so a frame of
        // 1/60 s added to such a sum would be lost and the motion would stand still.
        m_World.Step(7 * 24 * 3600);
        var before = m_Node.Position.X;
        m_World.Run(1);
        // The speed is 10 units a second. Adding 100 before the remainder covers a jump back to
        // the start: from 95 to 5 gives -90 + 100 = 10.
        Assert.Equal(10, (m_Node.Position.X - before + 100) % 100, 1);
    }

    [Fact]
    public void KillingNeverCompletesAndCompletingReportsOnce()
    {
        var tween = m_Node.MoveX(100, 1).OnDone(() => m_Log.Add("done")).OnKill(() => m_Log.Add("end"));
        m_World.Run(.5f);
        m_Node.KillTweens();
        m_World.Run(1);
        Assert.Equal(["end"], m_Log);
        Assert.InRange(m_Node.Position.X, 1, 99);
        // Completing a tween that was killed must do nothing. The one "done" in the log comes from
        // the next tween, which is completed in spite of its delay.
        tween.Complete();
        m_Node.MoveX(100, 1).Delay(5).OnDone(() => m_Log.Add("done")).Complete();
        Assert.Equal(["end", "done"], m_Log);
        Assert.Equal(100, m_Node.Position.X);
    }

    [Theory]
    [InlineData("goes on", false)]
    [InlineData("turns back", true)]
    [InlineData("is stopped", true)]
    [InlineData("comes back as soon as it has gone", true)]
    public void WhatFadesTakesNoTapsAndIsWholeInTheEnd(string halfWay, bool stays)
    {
        var part = m_World.Root.Add(new Rect(200, 200) { Touch = true });
        var going = part.Fade(false);
        m_World.Run(.1f);
        var alpha = part.Alpha;
        Assert.InRange(alpha, .1f, .9f);
        // What is fading out gives up its touches at once, not only when it is gone.
        Assert.Null(m_World.TouchedAt(Vector2.Zero));
        if (halfWay == "turns back") part.Fade(true);
        // Turning back must go on from the present alpha. A jump to 0 or 1 would be seen as a
        // flash.
        Assert.Equal(alpha, part.Alpha);
        if (halfWay == "is stopped") part.KillTweens();
        if (halfWay == "comes back as soon as it has gone") going.OnDone(() => part.Fade(true));
        m_World.Run(1);
        Assert.Equal(stays, part.ActiveSelf);
        // However the fade ended, showing the part must give full alpha and touches again, even if
        // it was stopped half-way and never hidden.
        part.SetActive(true);
        Assert.Equal((1, part), (part.Alpha, m_World.TouchedAt(Vector2.Zero)));
    }

    /// <summary>
    /// The node is hidden at .1 s, before the calls at .5 s. That stops the routine it runs and the
    /// call linked to it, while the unlinked call still comes.
    /// </summary>
    [Fact]
    public void CallsOutliveHidingButLinksDoNot()
    {
        m_Node.Run(Steps());
        Tween.Call(.5f, () => m_Log.Add("call"));
        Tween.Call(.5f, () => m_Log.Add("linked")).LinkActive(m_Node);
        Tween.Call(0, () => m_Log.Add("at once"));
        // Even a call with no delay waits for the next step of the world and doesn't run inside
        // Tween.Call.
        Assert.Empty(m_Log);
        m_World.Run(.1f);
        m_Node.SetActive(false);
        m_World.Run(1);
        Assert.Equal(["at once", "call"], m_Log);

        System.Collections.IEnumerator Steps()
        {
            yield return .5f;
            m_Log.Add("routine");
        }
    }

    [Fact]
    public void WhatNeverEndsRestsWhileNobodySeesIt()
    {
        var cover = m_World.Root.Add(new Node());
        var (idle, moved) = (cover.Add(new Node()), cover.Add(new Node()));
        idle.MoveX(100, 1).Ease(Ease.Linear).Loops(-1, yoyo: true);
        moved.MoveX(100, 1);
        m_World.Run(.5f);
        // Hiding works on the parent, in both ways: culled and inactive. The 1.3 s are no full
        // round of the 2 s back and forth, so motion that went on would show in the position.
        foreach (var hide in (Action<bool>[])[on => cover.Culled = on, on => cover.SetActive(!on)])
        {
            var place = idle.Position.X;
            hide(true);
            m_World.Run(1.3f);
            Assert.Equal(place, idle.Position.X);
            hide(false);
            m_World.Run(.25f);
            Assert.NotEqual(place, idle.Position.X);
        }
        Assert.Equal(100, moved.Position.X);

        // After five minutes without input, endless motion rests even where it can be seen, until
        // the pointer moves.
        m_World.Run(300);
        var left = idle.Position.X;
        m_World.Run(.3f);
        Assert.Equal(left, idle.Position.X);
        m_World.Pointer.MoveTo(new Vector2(9, 9));
        m_World.Run(.3f);
        Assert.NotEqual(left, idle.Position.X);
    }

    [Fact]
    public void RealTimeIgnoresTheSpeedOfTheGame()
    {
        // At half speed .6 s are only .3 s of game time, too few for the first call.
        m_World.Clock.Scale = .5f;
        Tween.Call(.5f, () => m_Log.Add("game"));
        Tween.Call(.5f, () => m_Log.Add("real"), real: true);
        m_World.Run(.6f);
        Assert.Equal(["real"], m_Log);
    }

    [Fact]
    public void CurvesStartAtNothingAndEndWhole()
    {
        // The fields are found by reflection, so a new curve is tested without being listed here.
        // A public field of another type would fail at the cast.
        foreach (var field in typeof(Ease).GetFields())
        {
            var curve = (EaseCurve)field.GetValue(null)!;
            Assert.True(MathF.Abs(curve(0)) < .001f && MathF.Abs(curve(1) - 1) < .001f, field.Name);
        }
        // OutBack goes beyond 1 before it settles, and a larger argument must carry it further.
        Assert.True(Ease.OutBackBy(2)(.7f) > Ease.OutBack(.7f) && Ease.OutBack(.7f) > 1);
    }

    [Fact]
    public void OnlyIdleMotionIsNotLively()
    {
        // This step lets the change from adding the node pass, so that it isn't taken for motion.
        m_World.Step(.1f);
        m_Node.Breathe();
        m_World.Step(.1f);
        m_World.Step(.1f);
        // Breathing changes the picture, but only a motion with an end, like the move below, makes
        // the world lively.
        Assert.True(m_World.Changed);
        Assert.False(m_World.IsLively);
        m_Node.MoveX(100, .25f);
        m_World.Step(.1f);
        Assert.True(m_World.IsLively);
        m_World.Run(.3f);
        Assert.False(m_World.IsLively);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)] // killed half-way
    [InlineData(false, true)] // begun once more half-way
    [InlineData(true, true)]
    public void PunchesAndShakesEndWhereTheyBegan(bool isKilled, bool isDoubled)
    {
        var pose = (Position: new Vector2(5, 5), Scale: Vector2.One, Rotation: 30f);
        (m_Node.Position, m_Node.Rotation) = (pose.Position, pose.Rotation);
        // The second round begins at .15 s, while the first still has the node out of place. It
        // must not take that displaced pose as the one to return to.
        for (var i = 0; i < (isDoubled ? 2 : 1); i++)
        {
            m_Node.ShakeMove(.4f, new Vector2(20));
            m_Node.PunchScale(.3f, .4f);
            m_Node.PunchTurn(15, .4f, 8);
            m_World.Run(.15f);
        }
        // Without this, a shake that did nothing would pass the test.
        Assert.NotEqual(pose.Position, m_Node.Position);
        if (isKilled) m_Node.KillTweens();
        else m_World.Run(.4f);
        // The pose must be exactly the old one, without tolerance, or small errors would add up
        // with each punch. Killing must restore it as well.
        Assert.Equal(pose, (m_Node.Position, m_Node.Scale, m_Node.Rotation));
    }
}
