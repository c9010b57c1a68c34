namespace Marrowick;

/// <summary>
/// The way from home to an event or an offer: a picture, a tag with its time or state, a badge when something waits inside. Each
/// feature has a class of its own, which says when the button shows and what stands on it; home asks again each second.
/// </summary>
public abstract class FeatureButton : BaseButton
{
    /// <summary>Of the usual tile.</summary>
    public const float Side = 120;

    readonly FeatureLabel m_Tag;
    readonly CountBadge m_Mark;

    /// <summary>On the usual tile.</summary>
    /// <param name="picture">It alone says what the feature is about, so that fifteen of them stay quiet.</param>
    protected FeatureButton(Look picture, float size)
        : this(new Slab(Hue.Cream) { Radius = 46, Lip = 10, Swell = 1.5f, Gloss = .3f }, Side, Side, Side / 2 - 2)
    {
        Picture = Face!.Add(new Image(picture, size, size) { Position = new Vector2(0, 12) });
        Picture.ToBack();
    }

    /// <summary>One that is its own picture and stands in the scenery.</summary>
    /// <param name="tag">How far its tag hangs below the middle.</param>
    protected FeatureButton(Look look, float width, float height, float tag) : base(look, width, height)
    {
        Picture = Face!;
        m_Tag = Face!.Add(new FeatureLabel(Side + 12) { Position = new Vector2(0, -tag) });
        Reach = [m_Tag];
        Notice = Face.Add(new CountBadge("", 46) { Position = new Vector2(width / 2 - 8, height / 2 - 8) });
        m_Mark = Face.Add(new CountBadge("", 44, Hue.Gold) { Position = new Vector2(width / 2 - 14, -14) });
        SetActive(false);
    }

    public Image Picture { get; }

    /// <summary>Shows when something waits inside.</summary>
    protected CountBadge Notice { get; }

    /// <summary>Number of the level that opens the feature.</summary>
    public abstract int Level { get; }

    /// <summary>Before that the button may show in grey. Of each column only the next one does.</summary>
    public virtual bool ShowsLocked => false;

    public bool IsLocked => LevelManager.Ins.Number < Level;

    /// <summary>Before the sign is read: ends days that are over and begins new ones, or writes what else stands on the button.</summary>
    protected virtual void BringUpToDate() { }

    /// <summary>Null while there is nothing behind the button: it stays away.</summary>
    protected abstract FeatureSign? Sign { get; }

    /// <summary>What stands on it, as the player last saw it; null while it is away or locked.</summary>
    public FeatureSign? Shown { get; private set; }

    /// <summary>What the button opens. Home makes it before the tap, so that it comes without a pause.</summary>
    public virtual UICanvas? Screen => null;

    /// <summary>For a feature with more than one screen.</summary>
    protected virtual void Enter() => Screen?.Open();

    protected override void OnCreated() => SetListener(() =>
    {
        if (IsLocked) EventManager.Trigger(new OnNotice($"{Texts.Get("UnlockAtLevel")} <color=#FFA000>{Level}</color>"));
        else Enter();
    });

    /// <summary>Shows what stands now, or goes.</summary>
    /// <param name="isNext">The next one to be opened.</param>
    public void Refresh(bool isNext)
    {
        if (!IsLocked) BringUpToDate();
        var sign = !IsLocked ? Sign : isNext ? new FeatureSign(Texts.Get("OpensAt", Level)) : null;
        SetActive(sign != null);
        Shown = IsLocked ? null : sign;
        if (sign == null) return;
        Picture.Look = sign.Picture ?? Picture.Look;
        Face!.Grey = IsLocked;
        m_Tag.SetActive(sign.Tag != "");
        m_Tag.Say(sign.Tag, sign.Hue);
        Show(Notice, sign.Notice);
        Show(m_Mark, sign.Mark);
    }

    public void Hop()
    {
        Picture.Rest().PunchScale(new Vector2(.1f, -.08f), .5f, 6, .6f).Idly();
        Picture.PunchMove(new Vector2(0, 14), .5f, 4, 0).Idly();
    }

    /// <summary>What a win has earned.</summary>
    /// <param name="then">When all of it is here.</param>
    protected void Receive(Look prize, int amount, Action? then = null)
    {
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectOpen, .65f);
        UIManager.Ins.GetUI<HomeUI>().Add(new Gain(prize, amount, Picture, Land, then));
    }

    void Land()
    {
        if (!IsSeen) return; // the player has gone on
        Picture.Rest().PunchScale(.14f, .22f, 3, .55f);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Light);
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectTouch, .55f);
    }

    static void Show(CountBadge badge, string text)
    {
        badge.SetActive(text != "");
        badge.Text = text;
    }
}
