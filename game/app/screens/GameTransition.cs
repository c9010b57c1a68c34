/*
 * Runs a change of scene while the screen is covered, one transition after another. Play starts
 * Steps as a routine that first waits for the previous one, then covers, calls center, holds,
 * uncovers and calls end. m_Playing links each routine to the one before it, and m_Count keeps the
 * cover active until the last has finished.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Closes over the whole screen like an iris, lets what is behind change, and opens again.</summary>
public class GameTransition : Rect
{
    const float c_CoverSeconds = .35f;
    const float c_UncoverSeconds = .5f;
    const float c_OpenHole = 2700;

    /// <summary>Above what lessons lift over the screens.</summary>
    const int c_AboveLessons = 2000;

    static readonly (float X, float Y, float Size)[] s_Coins =
        [(-380, 560, 120), (330, 690, 90), (410, 210, 140), (-420, -120, 90), (360, -420, 120), (-300, -640, 140), (60, 800, 80), (90, -820, 100)];

    /// <summary>
    /// The ground is drawn around this rectangle, so shrinking it to zero covers the screen and
    /// growing it to c_OpenHole clears it.
    /// </summary>
    readonly Rect m_Hole;
    readonly List<Image> m_Coins = [];
    readonly Image m_Middle;
    readonly Label m_Text;
    Routine? m_Playing;
    /// <summary>
    /// Transitions asked for and not yet finished. With two queued, the first brings it from 2 to 1
    /// and the cover stays active; the second brings it to 0.
    /// </summary>
    int m_Count;

    public GameTransition()
    {
        Stretch();
        Touch = true;
        (Layer, Order) = (Layers.HightCanvas, c_AboveLessons);
        m_Hole = Add(new Rect(c_OpenHole, c_OpenHole) { Clip = Clip.Hole });
        m_Hole.Add(new Image(new Ground(LevelTheme.Hard), World.Width, c_OpenHole));
        foreach (var (x, y, size) in s_Coins) m_Coins.Add(Add(new Image(new CoinIcon(), size, size) { Position = new Vector2(x, y) }));
        m_Middle = Add(new Image(new CoinIcon(), 300, 300) { Position = new Vector2(0, 60) });
        m_Text = Add(new Label(Letters.OnScene(Letters.Button), "", 900) { Position = new Vector2(0, -180) });
        m_Text.Show(() => Texts.Get("Loading") + "...");
        SetActive(false);
    }

    /// <summary>One that is asked for while another plays comes after it. Where the change fails, the player lands at home.</summary>
    /// <param name="center">While nothing behind can be seen.</param>
    /// <param name="speed">Stretches only the end.</param>
    public void Play(Action? center, Action? end, float speed)
    {
        SetActive(true);
        m_Count++;
        // The argument is read before the assignment, so Steps gets the previous routine and not
        // itself. A speed of zero or less counts as 1.
        m_Playing = Run(Steps(m_Playing, center, end, speed > 0 ? speed : 1));
    }

    IEnumerator Steps(Routine? before, Action? center, Action? end, float speed)
    {
        if (before is { Running: true }) yield return before;
        Cover();
        yield return c_CoverSeconds;
        // No center counts as success. After a failed one, end is dropped too, because it would
        // follow a change that didn't happen.
        if (center != null && !World.Current.Guard(center))
        {
            World.Current.Guard(GameManager.Ins.GoHome);
            end = null;
        }
        yield return GameSetting.Ins.CoverSeconds;
        Uncover();
        // A larger speed makes this wait longer: 2 gives 1 s. The animations in Uncover keep their
        // own length.
        yield return c_UncoverSeconds * speed;
        // Hides before end runs, so an end that calls Play again finds its new cover left active.
        if (--m_Count == 0) SetActive(false);
        end?.Invoke();
    }

    void Cover()
    {
        AudioControler.Ins.PlayAudio(AudioControler.Transition);
        m_Hole.Size = new Vector2(c_OpenHole);
        m_Hole.SizeTo(Vector2.Zero, c_CoverSeconds);
        for (var i = 0; i < m_Coins.Count; i++) m_Coins[i].PopIn(.2f).Delay(.12f + .03f * i);
        m_Middle.PopIn(.3f, 2).Delay(.15f);
        m_Text.Alpha = 0;
        m_Text.FadeTo(1, .15f).Delay(.2f);
    }

    void Uncover()
    {
        AudioControler.Ins.PlayAudio(AudioControler.Transition);
        const float half = c_CoverSeconds / 2;
        m_Text.FadeTo(0, .1f);
        // Coins leave in reverse order: the last starts at once, the first after .175 s. The
        // divisor needs at least two coins.
        for (var i = 0; i < m_Coins.Count; i++)
            m_Coins[i].ScaleTo(0, half).Delay(half * (m_Coins.Count - 1 - i) / (m_Coins.Count - 1));
        m_Middle.ScaleTo(0, half).Ease(Ease.InBackBy(2));
        // Starts when the middle coin is gone, at .175 s, and takes .2625 s, so the screen is
        // clear at .4375 s, within c_UncoverSeconds.
        m_Hole.SizeTo(new Vector2(c_OpenHole), half * 1.5f).Ease(Ease.InQuad).Delay(half);
    }
}
