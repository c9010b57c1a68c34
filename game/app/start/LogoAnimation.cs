/*
 * Builds a logo from two rows of letters, their grounds, sparks and a card, and plays it as one
 * timed sequence. The constructor lays everything out at its resting place, almost invisible.
 * ActiveAnimation puts the pieces back to their starting state, fills the sequence and lets
 * DropCard add the card, whose Hit callback shakes both rows. DeactiveAnimation stops the sequence
 * wherever it stands and moves the whole logo out through m_All, the parent of all pieces.
 */
namespace Marrowick;

/// <summary>The name of the game comes together letter by letter; then a card drops on it and knocks the letters about.</summary>
public class LogoAnimation : Rect
{
    const string c_SecondWord = "MARROWICK";
    const float c_SecondStart = .45f;
    const float c_CardStart = .65f;

    /// <summary>Letters in the order in which the blow reaches them, and the side to which each is pushed, away from the card.</summary>
    static readonly (int Letter, int Side)[] s_FirstBlow = [(3, 0), (2, -1), (1, -1), (0, -1), (4, 1)];
    /// <summary>
    /// Letter is an index into m_Second, so these entries must stay within the length of
    /// c_SecondWord: 0 to 8 for its nine letters.
    /// </summary>
    static readonly (int Letter, int Side)[] s_SecondBlow = [(1, 0), (2, 1), (3, 1), (4, 1), (5, 1), (6, 1), (7, 1), (8, 1), (0, -1)];
    /// <summary>
    /// Shares its index with s_Push, so both need the same length. Along the blow the swelling
    /// shrinks while the push grows.
    /// </summary>
    static readonly float[] s_Swell = [.12f, .09f, .06f, .04f, .025f];
    static readonly float[] s_Push = [3, 6, 9, 13, 18];

    readonly Rect m_All;
    readonly Image m_FirstGround;
    readonly Image m_SecondGround;
    readonly List<Rect> m_First = [];
    readonly List<Rect> m_Second = [];
    readonly Vector2[] m_SecondPlaces;
    readonly Image m_Sparks;
    readonly Image m_Card;
    Sequence? m_Intro;

    public LogoAnimation() : base(900, 440)
    {
        FollowsReader = false;
        m_All = Add(new Rect(900, 440));
        m_FirstGround = m_All.Add(new Image(new LogoShade(), 900, 440));
        for (var i = 0; i < Logo.LetterCount; i++)
        {
            var (x, y, turn) = Logo.PlaceOf(i);
            m_First.Add(m_All.Add(new Image(new LogoTile(i), LogoTile.Width, LogoTile.Height) { Position = new Vector2(x, -6 - y), Rotation = -turn }));
        }
        m_SecondGround = m_All.Add(new Image(new Ribbon(Hue.Plum), 640, 112) { Position = new Vector2(0, -148) });
        AddSecondWord();
        // Taken after the row is centred, because each start of the animation moves the letters
        // 150 to the right and needs these places to bring them back.
        m_SecondPlaces = [.. m_Second.Select(static label => label.Position)];
        m_Sparks = m_All.Add(new Image(new LogoSparks(), 900, 440));
        m_Card = m_All.Add(new Image(new CardBack(), 200, 258));
        m_All.Alpha = .003f; // nobody sees it, but its pictures are ready when the show begins
    }

    void AddSecondWord()
    {
        var x = 0f;
        foreach (var letter in c_SecondWord)
        {
            var label = m_All.Add(new Label(Letters.On(Hue.Plum, 84), letter.ToString()));
            var width = label.TextSize.X;
            // A label is placed by its middle. Widths of 60 and 40 give 30 and 80; taking off half
            // the total of 100 then centres the row at -20 and 30.
            label.Position = new Vector2(x + width / 2, -143.5f);
            x += width;
            m_Second.Add(label);
        }
        foreach (var label in m_Second) label.Position -= new Vector2(x / 2, 0);
    }

    public void ActiveAnimation()
    {
        // A fade-out or an earlier run may still be going; both are stopped before the values are
        // reset, or they would go on changing them.
        m_Intro?.Kill();
        m_All.KillTweens();
        m_All.Alpha = 1;
        m_All.Position = Vector2.Zero;
        m_FirstGround.Alpha = m_SecondGround.Alpha = m_Sparks.Alpha = m_Card.Alpha = 0;
        var intro = m_Intro = new Sequence();
        m_FirstGround.Position = new Vector2(0, -50);
        intro.Append(m_FirstGround.FadeTo(1, .2f)).Join(m_FirstGround.MoveY(0, .5f).Ease(Ease.OutCubic));
        for (var i = 0; i < m_First.Count; i++)
        {
            m_First[i].Alpha = m_First[i].Zoom = 0;
            intro.Insert(.1f + .05f * i, m_First[i].FadeTo(1, .1f)).Join(m_First[i].ScaleTo(1, .3f).Ease(Ease.OutBackBy(1.5f)));
        }
        m_SecondGround.Rotation = -10;
        // The ribbon turns from the very start but begins to show only at .35 s, so just the end
        // of its swing is seen.
        intro.Insert(0, m_SecondGround.TurnTo(0, .5f).Ease(Ease.OutBack)).Join(m_SecondGround.FadeTo(1, .2f).Delay(c_SecondStart - .1f));
        for (var i = 0; i < m_Second.Count; i++)
        {
            m_Second[i].Alpha = 0;
            m_Second[i].Position = m_SecondPlaces[i] + new Vector2(150, 0);
            // Letter i lands at .8 + .05 * i s. The blow reaches it later, the last one at 1.215 s
            // after landing at 1.2 s, so slide and push don't move a letter at once.
            intro.Insert(c_SecondStart + .05f * i, m_Second[i].FadeTo(1, .2f)).Join(m_Second[i].MoveTo(m_SecondPlaces[i], .35f).Ease(Ease.OutCubic));
        }
        DropCard(intro);
        intro.Link(this);
    }

    /// <summary>Lets the logo rise and fade away, even in the middle of its animation.</summary>
    public void DeactiveAnimation()
    {
        // Stopping the sequence also keeps a Hit that is still to come from sounding during the
        // fade.
        m_Intro?.Kill();
        m_All.KillTweens();
        m_All.FadeTo(0, .25f).Ease(Ease.Linear);
        m_All.MoveY(250, .25f).Ease(Ease.InBack);
    }

    void DropCard(Sequence intro)
    {
        m_Card.Position = new Vector2(55, 110);
        m_Card.Zoom = 1.8f;
        m_Card.Rotation = -35;
        intro.Insert(c_CardStart, m_Card.FadeTo(1, .12f));
        intro.Insert(c_CardStart, m_Card.MoveTo(new Vector2(0, -8), .32f).Ease(Ease.InCubic))
            .Join(m_Card.TurnTo(0, .44f).Ease(Ease.OutCubic))
            .Join(m_Card.ScaleTo(.96f, .32f).Ease(Ease.InCubic));
        intro.Insert(c_CardStart + .32f, m_Card.MoveTo(Vector2.Zero, .12f).Ease(Ease.OutBackBy(1.2f)))
            .Join(m_Card.ScaleTo(1, .12f).Ease(Ease.OutBackBy(1.3f)));
        // The blow falls at .9 s, .07 s before the card reaches its lowest point.
        intro.CallAt(c_CardStart + .25f, Hit);
        intro.Insert(c_CardStart + .4f, m_Sparks.FadeTo(1, .3f));
        intro.Insert(c_CardStart + .4f, m_Card.FadeTo(0, .5f)).Join(m_Card.ScaleTo(1.2f, .5f));
    }

    void Hit()
    {
        AudioControler.Ins.PlayAudio(AudioControler.DongDauV2);
        AudioControler.Ins.PlayHaptic(HapticType.Medium);
        m_All.PunchMove(new Vector2(0, -15), .35f, 6, .5f);
        Shake(m_First, s_FirstBlow);
        Shake(m_Second, s_SecondBlow);
    }

    static void Shake(List<Rect> letters, (int Letter, int Side)[] blow)
    {
        for (var i = 0; i < blow.Length; i++)
        {
            var letter = letters[blow[i].Letter];
            // Letters beyond the fifth all take the last strength: the sixth, i = 5, swells by 2 *
            // .025 = .05 and is pushed by 18, after .225 s.
            var strength = Math.Min(i, s_Swell.Length - 1);
            letter.PunchScale(2 * s_Swell[strength], .4f, 6, .4f).Delay(.045f * i);
            if (blow[i].Side != 0) letter.PunchMove(new Vector2(blow[i].Side * s_Push[strength], 0), .4f, 6, .4f).Delay(.045f * i);
        }
    }
}
