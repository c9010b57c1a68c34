namespace Marrowick;

/// <summary>Cart of the race, whose wheels turn while it drives.</summary>
public sealed class RollingCart : Rect
{
    const float c_Wheel = 76;

    readonly RaceCart m_Look;
    readonly Image m_Body;
    readonly Image[] m_Wheels;

    public RollingCart(string? driver, Hue hue, float wide) : base(wide, wide * RaceCart.Tall / RaceCart.Wide)
    {
        FollowsReader = false; // not mirrored: carts drive to the right in every language
        m_Look = new RaceCart(driver, hue);
        m_Body = Add(new Image(m_Look, Width, Height));
        m_Body.Pivot = new Vector2(.5f, 0);
        m_Body.Position = new Vector2(0, -Height / 2);
        m_Body.Breathe(new Vector2(0, .03f), World.Current.Random.Float(.3f, .5f)); // shakes a little, like a cart that is ready to go
        var scale = wide / RaceCart.Wide;
        m_Wheels = [.. RaceCart.Wheels.Select(x =>
            Add(new Image(new CartWheel(), c_Wheel * scale, c_Wheel * scale)).At(Width / 2 + x * scale, Height - RaceCart.Axle * scale))];
    }

    /// <summary>Stops the cart and lets it sink down, because the race is lost.</summary>
    public void Droop()
    {
        Drives = false;
        m_Body.KillTweens();
        m_Body.ScaleTo(new Vector2(1.06f, .8f), .12f).Ease(Ease.InQuad).OnDone(() =>
        {
            m_Body.Look = m_Look with { Sad = true };
            m_Body.ScaleTo(new Vector2(1.03f, .9f), .4f).Ease(Ease.OutBack);
        });
    }

    public bool Drives
    {
        set
        {
            m_Body.Look = m_Look with { Fast = value };
            foreach (var wheel in m_Wheels)
            {
                wheel.KillTweens();
                if (value) wheel.Spin(-.7f);
            }
        }
    }
}
