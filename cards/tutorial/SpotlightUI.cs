namespace Marrowick;

/// <summary>Darkens everything but one thing, which the player must tap. The hand points there, and the keeper says why.</summary>
public sealed class SpotlightUI : FadingUI
{
    /// <summary>Distance from the lit thing to the middle of the keeper.</summary>
    const float c_ToKeeper = 190;

    readonly Dimmer m_Shade;
    readonly BaseButton m_Place;
    readonly Keeper m_Keeper;
    Rect? m_Lit;
    Action? m_Then;

    public SpotlightUI()
    {
        m_Shade = Add(new Dimmer());
        m_Place = Add(new BaseButton());
        m_Place.SetListener(Take);
        m_Keeper = Add(new Keeper());
    }

    public override TopBar? Bar => TopBar.Hidden;

    /// <param name="then">Called at a tap on the lit thing. If null, a tap anywhere leads on.</param>
    public static SpotlightUI Show(Rect lit, string text, Action? then)
    {
        var light = UIManager.Ins.OpenUI<SpotlightUI>();
        (light.m_Lit, light.m_Then) = (light.m_Shade.Spares = lit, then);
        light.BlocksInput = true;
        light.Follow();
        light.m_Keeper.Say(text);
        TutorialControl.Ins.Show(lit);
        light.m_Place.Reach = [TutorialControl.Ins.Hand]; // a tap on the hand counts as well: half of it lies beside the button
        return light;
    }

    void Follow()
    {
        var corners = m_Lit!.WorldCorners().Select(SpotAt).ToList();
        var (low, high) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        var middle = (low + high) / 2;
        (m_Place.Position, m_Place.Size) = m_Then == null ? (default, Size) : (middle, high - low);
        m_Keeper.Position = new Vector2(0, middle.Y < 0 ? high.Y + c_ToKeeper : low.Y - c_ToKeeper);
    }

    /// <summary>Follows the lit thing, and closes if it has gone, as it may after news from another device.</summary>
    protected override void OnLate()
    {
        if (Leaving) return;
        if (m_Lit is not { Active: true }) CloseDirectly();
        else Follow();
        if (World.Current.Pointer.Down && Active && !m_Place.Contains(World.Current.Pointer.Position)) m_Keeper.Wave();
    }

    void Take()
    {
        Close(c_FadeTime);
        BlocksInput = false; // what was lit can be pressed now
        TutorialControl.Ins.StopHandLoop();
        m_Then?.Invoke();
    }

    public override void BackKey() => m_Place.Click();

    protected override void OnDisabled()
    {
        m_Keeper.SetActive(false);
        TutorialControl.Ins.StopHandLoop();
    }
}
