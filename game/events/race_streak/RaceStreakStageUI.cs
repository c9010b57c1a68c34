using System.Collections;
using SkiaSharp;

namespace Marrowick;

/// <summary>The rocks from the player's team up to the prize. After a win it jumps on, after a loss it falls with its rock.</summary>
public sealed partial class RaceStreakStageUI : EventScreen
{
    static RaceStreakManager Climb => RaceStreakManager.Ins;

    /// <summary>Letters of a number that has just changed for the better. <see cref="Red"/> is for the worse.</summary>
    TextLook Green => m_Step.Look with { Fill = SKColor.Parse("#73FF8C") };
    TextLook Red => m_Step.Look with { Fill = SKColor.Parse("#FF6B61") };

    /// <summary>Shows how a round has ended for a team on its way up. Then invites to the next race, unless home does so itself.</summary>
    void End()
    {
        Fall(Climb.CurrentStep, "Climb_Over");
        Closed += static () =>
        {
            Climb.OnContinueNextEvent();
            if (Climb.CanStart && !UIManager.Ins.GetUI<HomeUI>().IsShowing) UIManager.Ins.OpenUI<RaceStreakPopUpUI>();
        };
    }

    protected override void OnEnabled() => this.Listen<OnCloudNews>(news =>
    {
        if (CloseButton.ActiveSelf && !m_Tap.Active && !Leaving) Configure(); // doesn't cut short what is being shown
    });

    protected override void Configure()
    {
        Show(Climb.CurrentStep);
        ShowTrail();
        this.EverySecond(WatchRound);
    }

    /// <summary>Plays the end of a round that ends while the screen is open. For a winner the screen just closes.</summary>
    void WatchRound()
    {
        if (!CloseButton.ActiveSelf || Leaving) return;
        if (Climb is { IsWaitingForRecycle: true, PendingLose: false }) End();
        else if (!Climb.HasJoined) Close(c_FadeTime); // a winner has nothing more to see
    }

    /// <summary>Shows everything as it is while the player's team stands on this step.</summary>
    void Show(int step)
    {
        StopRoutines();
        CloseButton.SetActive(true);
        m_Tap.SetActive(false);
        Build(step);
        Gather(step, 0);
        m_Own = m_Steps[0].Rock.Add(new ClimbMarker(ClimbTeams.Own, 164));
        m_Own.Position = m_Steps[0].OwnPlace;
        m_Teams.Value = Climb.GetDisplaySurvivalCountForStep(step);
        Tell(step);
    }

    /// <summary>Adds the other teams of a step, from this place on.</summary>
    void Gather(int step, int from)
    {
        var shown = Math.Min(ClimbTeams.Shown, Climb.GetDisplaySurvivalCountForStep(step) - 1);
        for (var i = from; i < shown; i++)
        {
            var other = m_Steps[0].Rock.Add(new ClimbMarker(ClimbTeams.Rival(step * ClimbTeams.Fallen + i), 108));
            other.Position = m_Steps[0].PlaceOf(i);
            m_Others.Add(other);
        }
    }

    void Tell(int step)
    {
        m_Step.Value = step;
        if (step == RaceStreakManager.Top) m_Note.Say("Climb_Top");
        else m_Note.Say("Climb_More", RaceStreakManager.Top - step);
    }

    /// <summary>Plays a scene without the close button, so that nobody leaves in the middle of a jump.</summary>
    void Play(IEnumerator show)
    {
        CloseButton.SetActive(false);
        Run(Presentation());

        IEnumerator Presentation()
        {
            try
            {
                yield return show;
            }
            finally
            {
                CloseButton.SetActive(true);
                CloseButton.PopIn(.3f);
            }
        }
    }

    /// <summary>Begins the climb: the view glides from the prize down to the foot.</summary>
    public void Begin()
    {
        m_View.Offset = 0;
        Play(Glide());

        IEnumerator Glide()
        {
            yield return .4f;
            if (m_View.Range > 0) yield return m_View.ScrollTo(m_Steps[0], 1.8f); // otherwise all rocks are in sight
            if (ClimbRecord.KnowsRules) yield break;
            ClimbRecord.KnowsRules = true;
            yield return .4f;
            Explain(byItself: true);
        }
    }

    /// <summary>Plays the step up after a win: the player's team jumps first, most others follow. A tap skips to the end.</summary>
    public void StepUp(int step)
    {
        Show(step - 1);
        Play(JumpOn(step));
        OnTap(() =>
        {
            Show(step);
            Play(Arrive(step));
        }, says: false);
    }

    /// <summary>Does what a tap does while the screen waits for one.</summary>
    public override void BackKey()
    {
        if (m_Tap.Active && !IsExplaining) m_Tap.Click();
        else base.BackKey();
    }

    /// <param name="says">True if a text asks for the tap. It stays away while rocks pass by there.</param>
    void OnTap(Action action, bool says = true)
    {
        m_Tap.SetActive(true);
        m_Hint.SetActive(false);
        if (says) m_Hint.Fade(true);
        m_Tap.SetListener(action);
    }

    IEnumerator JumpOn(int step)
    {
        yield return .3f;
        var (old, next, own) = (m_Steps[0], m_Steps[1], m_Own!);
        AudioControler.Ins.PlayAudio(AudioControler.RaceStreakObjectJump, .5f);
        next.ToFront(); // otherwise the team would leap behind the rock on which it stands
        own.SetParent(next.Rock);
        own.ScaleTo(.62f, .65f);
        yield return own.LeapTo(new Vector2(0, next.Height / 2 - 26), 120, .65f);
        Land(own);
        AudioControler.Ins.PlayAudio(AudioControler.RaceStreakObjectStepReward, .5f);
        Tell(step);
        m_Step.CountTo(step, .1f, Green);

        // Builds all rocks anew for the new step, and lets each glide there from its old place
        var others = m_Others.ToList();
        var places = m_Steps.ToDictionary(rock => rock.Number, static rock => (rock.Anchored, rock.Scale));
        old.SetParent(m_View);
        next.SetParent(m_View);
        Build(step);
        old.SetParent(m_Land);
        old.ToBack(); // the others leap off it in front of it, too
        foreach (var rock in m_Steps)
        {
            var (to, size) = (rock.Anchored, rock.Scale);
            (rock.Anchored, rock.Scale) = places[rock.Number];
            rock.AnchorTo(to, .9f).Ease(Ease.InOutSine);
            if (rock != m_Steps[0]) rock.ScaleTo(size, .9f).Ease(Ease.InOutSine);
        }
        var foot = m_Steps[0];
        foot.Zoom = next.Width / foot.Width; // the large rock grows out of the small one, which fades in front of it
        foot.Anchored += new Vector2(0, (next.Height - foot.Height * foot.Zoom) / 2);
        foot.ScaleTo(1, .9f).Ease(Ease.InOutSine);
        next.SetParent(foot.Rock);
        next.FadeTo(0, .3f).OnDone(next.Destroy);
        own.SetParent(foot.Rock);
        own.MoveTo(foot.OwnPlace, .9f);
        own.ScaleTo(1, .9f);
        m_Own = own;
        old.AnchorTo(old.Anchored - new Vector2(0, 360), .9f).Ease(Ease.InOutSine);

        yield return .3f;
        for (var i = ClimbTeams.Fallen; i < others.Count; i++)
        {
            var other = others[i];
            other.SetParent(foot.Rock);
            m_Own.ToFront(); // the others leap past behind the player's team
            other.ScaleTo(1, .55f);
            other.LeapTo(foot.PlaceOf(i - ClimbTeams.Fallen), 160, .55f).OnDone(() => Land(other));
            m_Others.Add(other);
            yield return .085f;
        }
        yield return .5f;
        m_Teams.CountTo(Climb.GetDisplaySurvivalCountForStep(step), look: Red);
        Drop(old);
        var leapt = m_Others.Count;
        Gather(step, leapt);
        foreach (var other in m_Others.Skip(leapt)) other.PopUp();
        m_Own.ToFront();
        yield return Arrive(step);
    }

    /// <summary>Called when all teams stand on their new rock. Leads to the prize at the top, otherwise waits for a tap.</summary>
    IEnumerator Arrive(int step)
    {
        Arrange(); // the window may have got another height during the jump
        AudioControler.Ins.PlayAudio(AudioControler.RaceStreakWin, .6f);
        if (step == RaceStreakManager.Top)
        {
            m_Tap.SetActive(false);
            yield return .5f;
            Close(c_FadeTime);
            UIManager.Ins.OpenUI<RaceStreakRewardUI>();
            yield break;
        }
        ShowTrail();
        yield return .5f; // time to see how high the team is, also for players who tap on and on
        OnTap(() => Close(c_FadeTime));
    }

    /// <summary>Plays the fall after a loss: most others jump on, the rock falls with the player's team. A tap skips to the fall.</summary>
    /// <param name="note">Key of the text that the plate shows in the end.</param>
    public void Fall(int step, string note = "Climb_Lost")
    {
        Show(step);
        Play(FallDown(note));
    }

    IEnumerator FallDown(string note)
    {
        var isHasty = false;
        OnTap(() => isHasty = true, says: false);
        AudioControler.Ins.PlayAudio(AudioControler.RaceStreakLose, .6f);
        yield return Pause(.8f);
        var next = m_Steps[1];
        next.ToFront();
        foreach (var (i, other) in m_Others.Skip(2).Index()) // two others fall with the player's team
        {
            other.SetParent(next.Rock);
            other.ScaleTo(.6f, .6f);
            other.LeapTo(next.LandingOf(i), 120, .6f).OnDone(() => Land(other));
            yield return Pause(.085f);
        }
        yield return Pause(.8f);
        m_Own!.ShakeTurn(.4f, 12, 14);
        yield return Pause(.4f);
        Drop(m_Steps[0]);
        m_Note.Say(note);
        m_Step.CountTo(0, .1f, Red);
        m_Teams.CountTo(Climb.GetDisplaySurvivalCountForStep(next.Number), look: Red);
        yield return .8f;
        m_Own!.SetParent(m_Land); // the team comes back unhurt, on a cloud
        m_Own.SetAnchor(.5f, 0).Anchored = new Vector2(0, 330);
        m_Own.Rotation = 0;
        m_Own.PopUp();
        OnTap(() => Close(c_FadeTime));

        Wait Pause(float seconds) => new Wait.Until(() => isHasty, seconds);
    }

    static void Land(ClimbMarker team)
    {
        AudioControler.Ins.PlayAudio(AudioControler.RaceStreakObjectLand, .5f);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        Effects.Puff.PlayOn(team);
    }

    /// <summary>Lets a rock fall into the clouds, with all teams that still stand on it.</summary>
    static void Drop(ClimbStep rock)
    {
        AudioControler.Ins.PlayAudio(AudioControler.Brake, .75f);
        AudioControler.Ins.PlayHaptic(HapticType.Medium);
        Effects.Crumbs.PlayBehind(rock);
        rock.TurnTo(-7, .7f);
        rock.AnchorTo(rock.Anchored - new Vector2(0, 1400), .7f).Ease(Ease.InCubic).OnDone(() =>
        {
            AudioControler.Ins.PlayAudio(AudioControler.RaceStreakTeamDrop, .3f);
            rock.SetActive(false);
        });
    }
}
