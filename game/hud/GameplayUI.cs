namespace Marrowick;

/// <summary>The bars over and under the board.</summary>
public sealed class GameplayUI : UICanvas
{
    /// <summary>Stands in place of the number of moves in the first level.</summary>
    public Node InfinityMove { get; } = new();

    public Node TextStep { get; } = new();
    public BaseButton SettingButton { get; } = new();

    /// <summary>Holds the four booster buttons.</summary>
    public Node RectBoosterP { get; } = new();

    /// <summary>Undo, magnet, choose-topic, joker.</summary>
    public List<BaseButton> BoosterButtons { get; } = [new(), new(), new(), new()];

    public Node ObjectButtonSkipTutorial { get; } = new();

    /// <summary>The box of the combo streak.</summary>
    public Node StreakP { get; } = new();

    public Rect RectCountDownPanel { get; } = new();
    public string TextCountDown { get; set; } = "";

    /// <summary>Way of the ladybug when a level opens; it waits at the end.</summary>
    public Rect StartMove { get; } = new();
    public Rect EndMove { get; } = new();
    public Rect EndFly { get; } = new();

    /// <summary>Greys the undo button while there is nothing to undo.</summary>
    public void UpdateUndoBlackPanel() { }

    /// <summary>Shows the moves left, with a small pulse.</summary>
    public void ChangeStep(int steps) { }
    public void ChangeStepDontAnimate(int steps) { }

    public void SetNameLevel(int levelNumber) { }

    /// <summary>Takes on the colours of the level's type.</summary>
    public void Configure(TypeLevel type) { }

    /// <summary>The boosters that need a topic on the board are dark, or not.</summary>
    public void ActiveShowBooster(bool ActiveType) { }

    public void RefestStreak() { }

    /// <summary>Lifts the skip button over the tutorial's cover.</summary>
    public void ConfigCanvasButtonSkipTutorial() { }

    /// <summary>The banners of hard levels, before the deal.</summary>
    public void RunAnimHard(Action onComplete) => onComplete();
    public void RunAnimSHard(Action onComplete) => onComplete();

    /// <summary>A glow over the board while a move is taken back.</summary>
    public void GlowUndo(bool on) { }
}
