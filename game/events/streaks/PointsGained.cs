using System.Collections;

namespace Marrowick;

/// <summary>Shows the points of a win: "+1" meets "x5", becomes "+5" and flies to the bar.</summary>
public sealed class PointsGained : Rect
{
    /// <summary>Distance from the bar down to the place where the points appear.</summary>
    const float c_Below = 190;

    readonly Label m_Points;
    readonly Label m_Times;

    public PointsGained()
    {
        BlocksInput = false;
        m_Points = Add(new Label(Letters.Prize(130)));
        m_Times = Add(new Label(Letters.On(Hue.Rose, 90)));
        SetActive(false);
    }

    public IEnumerator Play(int times, Rect target)
    {
        SetActive(true);
        ToFront();
        WorldPosition = new Vector2(0, target.WorldMiddle.Y - c_Below);
        m_Points.Text = "+1";
        m_Times.Text = times > 1 ? $"x{times}" : "";
        m_Times.Position = new Vector2(190, 0);
        m_Times.Alpha = 1;
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectOpen, 1);
        this.PopIn(.2f);
        yield return .25f;
        if (times > 1)
        {
            yield return m_Times.Jump(Vector2.Zero, 70, 1, .25f);
            m_Times.Alpha = 0;
            m_Points.Text = $"+{times}";
            Effects.Burst.PlayOn(m_Points);
            m_Points.PunchScale(.4f, .3f, 3);
            yield return .2f;
        }
        else yield return .45f; // takes as long as with a multiplier
        this.ScaleTo(.4f, .35f);
        yield return this.MoveWorld(target.WorldMiddle, .35f).Ease(Ease.InBack);
        if (IsSeen) AudioControler.Ins.PlayAudio(AudioControler.StreakObjectTouch, .5f); // not if the player has left home
        Effects.Burst.PlayOn(target);
        SetActive(false);
    }
}
