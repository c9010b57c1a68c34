namespace Marrowick;

/// <summary>One of the five pages behind the tabs. A swipe leads to its neighbours, whatever it begins on.</summary>
public abstract class MarketPage : UICanvas
{
    protected const float c_FadeTime = .2f;
    const float c_SwipeDistance = 50;

    protected MarketPage(TabPage tab, Rect ground)
    {
        Tab = tab;
        Touch = Drags = true;
        Add(ground);
    }

    public TabPage Tab { get; }

    public override TopBar? Bar => TopBar.Usual;

    /// <summary>True at home, where the page opens below popups that are there already. The shop also opens over a level.</summary>
    public override bool LiesBelow => GameManager.Ins.CurrenGameState == GameState.Home;

    /// <summary>Updates what the page shows.</summary>
    public abstract void Configure();

    /// <summary>Opens the page by itself, without its tab.</summary>
    protected void OpenAlone()
    {
        Anchored = Vector2.Zero;
        Open();
        Alpha = 0;
        this.FadeTo(1, c_FadeTime);
    }

    /// <summary>Leads back to the home page.</summary>
    public override void BackKey()
    {
        if (MarketManager.Ins.IsFree(this)) MarketManager.Ins.ChangeTab(TabPage.Home);
    }

    /// <summary>True for a swipe to the side. A shorter way is a tap by a hand that was moving.</summary>
    protected override bool DragsAlong(Vector2 way) => MathF.Abs(way.X) > MathF.Max(c_SwipeDistance, MathF.Abs(way.Y));

    protected override void OnDragEnd()
    {
        var way = World.Current.Pointer.Position.X - World.Current.Pointer.PressedAt.X;
        var next = way < 0 == Parent!.IsTurned ? Tab - 1 : Tab + 1;
        if (MathF.Abs(way) > c_SwipeDistance && Enum.IsDefined(next) && LiesBelow) MarketManager.Ins.ChangeTab(next);
    }
}
