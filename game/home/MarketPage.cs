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

    /// <summary>At home, where the player may find something open on arriving. The shop also opens over a level.</summary>
    public override bool LiesBelow => GameManager.Ins.CurrenGameState == GameState.Home;

    /// <summary>Shows what stands now.</summary>
    public abstract void Configure();

    /// <summary>By itself, not behind its tab.</summary>
    protected void OpenAlone()
    {
        Anchored = Vector2.Zero;
        Open();
        Alpha = 0;
        this.FadeTo(1, c_FadeTime);
    }

    /// <summary>The way back leads home.</summary>
    public override void BackKey()
    {
        if (MarketManager.Ins.IsFree(this)) MarketManager.Ins.ChangeTab(TabPage.Home);
    }

    /// <summary>Less than a swipe is a tap by a hand that was moving.</summary>
    protected override bool DragsAlong(Vector2 way) => MathF.Abs(way.X) > MathF.Max(c_SwipeDistance, MathF.Abs(way.Y));

    protected override void OnDragEnd()
    {
        var way = World.Current.Pointer.Position.X - World.Current.Pointer.PressedAt.X;
        var next = way < 0 == Parent!.IsTurned ? Tab - 1 : Tab + 1;
        if (MathF.Abs(way) > c_SwipeDistance && Enum.IsDefined(next) && LiesBelow) MarketManager.Ins.ChangeTab(next);
    }
}
