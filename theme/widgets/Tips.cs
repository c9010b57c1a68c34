namespace Marrowick;

/// <summary>
/// Shows the speech bubbles of a screen: one at a time, until the next press. A second tap on what a bubble explains only closes the
/// bubble.
/// </summary>
public class Tips : Rect
{
    const float c_Glance = 2;
    const float c_MostWidth = 560, c_Height = 140;

    Bubble? m_Bubble;
    Rect? m_About;
    ScrollView? m_List;
    double m_OpenedAt, m_ClosedAt;

    public Tips() => Stretch();

    /// <summary>Hides the open bubble as soon as this list moves. Opening one stops a list that still glides.</summary>
    public void HideWith(ScrollView list)
    {
        Over = m_List = list;
        list.Changed += Hide;
    }

    /// <summary>Opens a bubble whose tip points at a node.</summary>
    /// <param name="offset">Place of the tip, measured from the middle of the node.</param>
    public void Tell(Bubble bubble, Rect about, Vector2 offset)
    {
        var isClosing = m_About == about && (m_Bubble is { Active: true } || m_ClosedAt == World.Current.LastInput); // closed by this tap
        Hide();
        if (isClosing) return;
        m_List?.Stop();
        ToFront();
        m_About = about;
        m_OpenedAt = World.Current.Clock.RealTime;
        World.Current.Pointer.Renew(); // a double click doesn't close it again
        m_Bubble = Add(bubble);
        bubble.Touch = true;
        bubble.WorldPosition = Beside(about, offset);
        bubble.Open();
    }

    /// <summary>Opens a bubble with a text above a node. The bubble stays within the screen.</summary>
    public void Tell(string text, Rect about, Vector2 offset)
    {
        var x = SpotAt(Beside(about, offset)).X;
        var room = World.Width / 2 - 20;
        var letters = new Label(Letters.On(Hue.Plum, Letters.Body), text, c_MostWidth - 60, c_Height - 24) { Wrap = true };
        var width = letters.TextSize.X + 60;
        var bubble = new Bubble(width, c_Height, tip: Math.Clamp(.5f, 1 - (room - x) / width, (x + room) / width));
        bubble.Label.Text = text;
        Tell(bubble, about, offset);
    }

    static Vector2 Beside(Rect about, Vector2 offset) => about.ToWorld(about.IsTurned ? offset with { X = -offset.X } : offset);

    /// <summary>Lets the open bubble close by itself as well. For texts that are read at a glance.</summary>
    public void HideSoon() => m_Bubble?.CloseAfter(MathF.Max(c_Glance, m_Bubble.Label.ReadingTime));

    public void Hide()
    {
        if (m_Bubble is not { } last) return;
        m_Bubble = null;
        last.BlocksInput = false;
        last.Close(last.Destroy);
    }

    /// <summary>Hides the bubble, because what it explains has moved.</summary>
    protected override void OnResized() => Hide();

    /// <summary>True if the pointer is on a button in the bubble, which can still be tapped.</summary>
    bool IsOnButton => m_Bubble!.All<BaseButton>().Any(static button => button.Contains(World.Current.Pointer.Position));

    /// <summary>Keeps taps on the bubble from what it covers, but not from its own buttons.</summary>
    protected override bool TakesPress => !IsOnButton;

    protected override void OnFrame()
    {
        var now = World.Current.Clock.RealTime;
        if (World.Current.Pointer is not { Down: true, IsStray: false } || m_OpenedAt == now || m_Bubble is not { Active: true } || IsOnButton) return;
        m_ClosedAt = now;
        Hide();
    }
}
