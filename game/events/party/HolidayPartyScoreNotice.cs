namespace Marrowick;

/// <summary>Shows beside a completed topic how many points it brings for the holiday party if the level is won.</summary>
public sealed class HolidayPartyScoreNotice : Rect
{
    const float c_Drift = 170, c_Seconds = .85f;

    /// <summary>Largest distance from the middle. Farther out the window would cut the number.</summary>
    const float c_Edge = World.Width / 2 - 140;

    HolidayPartyScoreNotice(int points)
    {
        Add(new Image(new Picture("christmas-tree"), 96, 96) { Position = new Vector2(-62, 0) });
        Add(new Label(Letters.Prize(84), $"+{points}", 150, 100) { Position = new Vector2(52, 0) });
    }

    public static void PlayAt(Vector2 worldPosition)
    {
        if (!World.Current.Watched || !HolidayPartyManager.Ins.IsScoringAllowed || GamePlayManager.Ins.TutorialRetry) return;
        EffectControler.Ins.Add(new HolidayPartyScoreNotice(HolidayPartyManager.Ins.PointsOfTopic)).Rise(worldPosition);
    }

    void Rise(Vector2 from)
    {
        WorldPosition = new Vector2(MathF.Min(from.X, c_Edge), from.Y - c_Drift); // rises to the dock, not beyond: the counter of moves lies there
        this.PopIn(c_Seconds / 4);
        this.MoveY(Position.Y + c_Drift, c_Seconds).Ease(Ease.OutQuad).OnDone(() => this.FadeTo(0, .3f).OnDone(Destroy));
    }
}
