using System.Collections;

namespace Marrowick;

/// <summary>
/// Closes over the whole screen like an iris, lets what is behind change, and opens again. What shows in the opening can be tapped.
/// </summary>
public class GameTransition : Rect
{
    const float c_CoverSeconds = .3f;
    const float c_UncoverSeconds = .4f;
    const float c_OpenHole = 2700;

    /// <summary>Drawing order of the cover, higher than what lessons lift over the screens.</summary>
    const int c_AboveLessons = 2000;

    /// <summary>Drawing order of what lies above the cover.</summary>
    public const int Above = c_AboveLessons + 1;

    static readonly (float X, float Y, float Size)[] s_Coins =
        [(-380, 560, 120), (330, 690, 90), (410, 210, 140), (-420, -120, 90), (360, -420, 120), (-300, -640, 140), (60, 800, 80), (90, -820, 100)];

    readonly Rect m_Hole;
    readonly List<Image> m_Coins = [];
    readonly Image m_Middle;
    Routine? m_Playing;

    public GameTransition()
    {
        Stretch();
        Touch = true;
        (Layer, Order) = (Layers.Top, c_AboveLessons);
        m_Hole = Add(new Rect(c_OpenHole, c_OpenHole) { Clip = Clip.Hole });
        m_Hole.Add(new Image(new Ground(LevelTheme.Hard), World.Width, c_OpenHole));
        foreach (var (x, y, size) in s_Coins) m_Coins.Add(Add(new Image(new CoinIcon(), size, size) { Position = new Vector2(x, y) }));
        m_Middle = Add(new Image(new CoinIcon(), 300, 300));
        SetActive(false);
    }

    /// <summary>True once the change is done and comes into sight.</summary>
    public bool IsOpening { get; private set; }

    public override bool Contains(Vector2 world) => !IsOpening || Vector2.Distance(ToLocal(world), m_Hole.Position) > m_Hole.Width / 2;

    /// <summary>Plays the transition, after one that still plays. If the change fails, the player lands at home.</summary>
    /// <param name="center">Makes the change, while nothing behind the cover can be seen.</param>
    /// <param name="end">Called as soon as the change comes into sight.</param>
    public void Play(Action? center, Action? end)
    {
        SetActive(true);
        m_Playing = Run(Steps(m_Playing, center, end));
    }

    IEnumerator Steps(Routine? before, Action? center, Action? end)
    {
        if (before is { Running: true }) yield return before;
        Close();
        yield return c_CoverSeconds;
        if (center != null && !World.Current.Guard(center))
        {
            World.Current.Guard(GameManager.Ins.GoHome);
            end = null;
        }
        yield return GameSetting.Ins.CoverSeconds;
        Open();
        end?.Invoke();
    }

    void Close()
    {
        AudioControler.Ins.PlayAudio(AudioControler.Transition);
        IsOpening = false;
        m_Hole.KillTweens();
        m_Hole.SizeTo(Vector2.Zero, c_CoverSeconds);
        for (var i = 0; i < m_Coins.Count; i++) m_Coins[i].PopIn(.2f).Delay(.1f + .02f * i);
        m_Middle.PopIn(.25f, 2).Delay(.1f);
    }

    void Open()
    {
        IsOpening = true;
        foreach (var coin in m_Coins) coin.ScaleTo(0, .2f);
        m_Middle.ScaleTo(0, .2f).Ease(Ease.InBack);
        m_Hole.SizeTo(new Vector2(c_OpenHole), c_UncoverSeconds).Ease(Ease.InQuad).OnDone(() => SetActive(false));
    }
}
