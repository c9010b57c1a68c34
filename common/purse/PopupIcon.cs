/*
 * Carries one reward's picture to its target and tells the caller when it lands. OnCreated takes
 * hold of the bar and runs the flight, which ends in Land. The bar is let go half a second after
 * that, or as soon as the icon is disabled.
 */
namespace Marrowick;

/// <summary>One reward's icon that winds back, flies to its target and bursts there.</summary>
public class PopupIcon : Rect
{
    public const float Side = 150;

    const float c_AnticipationDistance = 60;
    const float c_AnticipationTime = .2f;
    const float c_FlightTime = .6f;

    readonly Image m_Image;
    readonly Vector2 m_Target;
    readonly Action? m_OnLand;
    readonly float m_Wait;
    /// <summary>
    /// True from the push until its one pop, so that the timer in Land and OnDisabled can't both
    /// pop.
    /// </summary>
    bool m_HoldsBar;

    /// <param name="wait">Seconds that the icon stands still before it flies. The screen that showed it may be gone by then.</param>
    public PopupIcon(Vector2 from, Vector2 target, Look sprite, Action? onLand, float wait)
    {
        Position = from;
        m_Target = target;
        m_OnLand = onLand;
        m_Wait = wait;
        m_Image = Add(new Image(sprite, Side, Side) { Alpha = 0 });
    }

    protected override void OnCreated()
    {
        HighCanvas.Ins.PushPopupIconHudForFly();
        m_HoldsBar = true;
        var way = m_Target - Position;
        // Normalizing a zero vector would give NaN, so an icon already at its target takes the Y
        // axis. A way of (0, 300) gives (0, 1), and the icon first winds back by (0, -60).
        var direction = way.LengthSquared() <= .0001f ? Vector2.UnitY : Vector2.Normalize(way);
        m_Image.FadeTo(1, .15f);
        new Sequence()
            .Wait(m_Wait)
            .Append(this.MoveTo(Position - direction * c_AnticipationDistance, c_AnticipationTime))
            .Join(this.ScaleTo(1.1f, c_AnticipationTime))
            .Call(() => AudioControler.Ins.PlayAudio(AudioControler.UIMove))
            .Append(this.MoveTo(m_Target, c_FlightTime).Ease(Ease.InCubic))
            .Join(this.ScaleTo(.6f, c_FlightTime).Ease(Ease.InCubic))
            .Link(this).OnDone(Land);
    }

    void Land()
    {
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectTouch, .5f);
        // Hides just the picture, as the burst and both timers still need this object.
        m_Image.SetActive(false);
        Effects.Burst.PlayOn(this);
        Tween.Call(.5f, ReleaseBar, real: true).Link(this);
        Tween.Call(1, Destroy, real: true).Link(this);
        m_OnLand?.Invoke();
    }

    void ReleaseBar()
    {
        if (!m_HoldsBar) return;
        m_HoldsBar = false;
        HighCanvas.Ins.PopPopupIconHudForFly();
    }

    protected override void OnDisabled() => ReleaseBar();
}
