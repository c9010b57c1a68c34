/*
 * Shows the rush's state on its home button, leads into it, and plays a short display of the last
 * win. It keeps no state of the rush itself: sign, screen and numbers are read from
 * ZeltoRushManager whenever they are asked for. Enter follows Screen, so a running or finished
 * race opens the race and anything else the invitation. ShowWin runs apart from that, on a panel
 * that stays hidden between wins.
 */
namespace Marrowick;

/// <summary>Button at home that leads to the rush: to its invitation, or to the race that runs.</summary>
public sealed class ZeltoRushButton : FeatureButton
{
    const float c_Wide = 330, c_Tall = 96;

    readonly Rect m_Score;
    readonly Image m_Plate;
    readonly Label m_Stage;
    readonly Label m_Wins;

    public ZeltoRushButton() : base(new RaceCart("bear", Hue.Coral), 84)
    {
        // The pivot on the right edge makes the plate unfold to the left when ShowWin scales its
        // width.
        m_Score = Add(new Rect(c_Wide, c_Tall) { Pivot = new Vector2(1, .5f) });
        m_Score.ToBack();
        m_Plate = m_Score.Add(new Image(null, c_Wide, c_Tall));
        m_Stage = m_Score.Add(new Label(Letters.On(Hue.Leaf, 32), "", 220, 40) { Position = new Vector2(-33, 31) });
        m_Wins = m_Score.Add(new Label(Letters.On(Hue.Leaf, 46), "", 220, 60) { Position = new Vector2(-33, -14) });
        m_Score.SetActive(false);
        Reach = [.. Reach, m_Score];
    }

    static ZeltoRushManager Rush => ZeltoRushManager.Ins;

    public override int Level => Rush.Config.LevelUnlock + 1;
    /// <summary>
    /// Being locked isn't enough to be seen: HomeButtons shows just the locked button with the
    /// lowest Level in a column.
    /// </summary>
    public override bool ShowsLocked => true;

    protected override FeatureSign? Sign
    {
        get
        {
            // Without a race, a result or a stage to start there is nothing to announce, for
            // example while the feature is locked.
            if (!Rush.IsRacing && !Rush.HasResult && !Rush.CanStart) return null;
            var sign = Rush.Data.PlayerWin ? FeatureSign.Finished
                : Rush.Data.PlayerLose ? FeatureSign.Finished with { Hue = Hue.Coral }
                : Rush.IsRacing ? FeatureSign.Until(Rush.GetRemainingTime()) : FeatureSign.Start;
            // The mark is the player's rank: with two racers ahead it reads 3.
            return sign with
            {
                Picture = new RaceCart(UserProfileManager.Ins.Portrait.Picture, RushWorld.Of(Rush.Stage).Hue),
                Mark = Rush.IsRacing || Rush.HasResult ? $"{Rush.Rank}" : "",
            };
        }
    }

    /// <summary>Screen of the race, which home creates in advance. Null for the invitation, which is new each time.</summary>
    public override UICanvas? Screen => Rush.IsRacing || Rush.HasResult ? UIManager.Ins.GetUI<ZeltoRushUI>() : null;

    protected override void Enter()
    {
        if (Screen is { } race) race.Open();
        else UIManager.Ins.OpenUI<PopupZeltoRushUI>();
    }

    /// <summary>Shows the last win beside the button for a moment.</summary>
    public void ShowWin()
    {
        // Marked and saved before the animation, so that a win isn't shown again if the animation
        // is cut short.
        Rush.MarkWinShown();
        var hue = RushWorld.Of(Rush.Stage).Hue;
        // Copied now, because the callback below runs half a second later, when the rush may have
        // moved on.
        var (wins, step) = (Rush.Player.CurrenScore, Rush.StepOf(Rush.Stage));
        m_Plate.Look = new Slab(hue);
        m_Stage.Look = Letters.On(hue, 32);
        m_Wins.Look = Letters.On(hue, 46);
        m_Stage.Say($"Stage{Rush.Stage}");
        // Starts one win back: with 3 wins of 5 it reads 2/5, and turns to 3/5 once the plate is
        // open.
        m_Wins.Text = $"{wins - 1}/{step}";
        m_Score.KillTweens();
        m_Score.SetActive(true);
        m_Score.Scale = new Vector2(.2f, 1);
        new Sequence()
            .Append(m_Score.ScaleTo(Vector2.One, .5f).Ease(Ease.OutBack))
            .Call(() =>
            {
                m_Wins.Text = $"{wins}/{step}";
                m_Wins.PunchScale(.3f, .4f, 3, .5f);
                Hop();
            })
            .Wait(3)
            .Append(m_Score.ScaleTo(new Vector2(.2f, 1), .3f).Ease(Ease.InQuad))
            .Call(() => m_Score.SetActive(false))
            .Link(m_Score);
    }
}
