namespace Marrowick;

/// <summary>
/// Button at home that leads to an event or an offer: a picture, a tag with its time or state, and a badge when something waits inside.
/// Each feature has a class of its own, which decides when the button shows and what stands on it. Home refreshes it every second.
/// </summary>
public abstract class FeatureButton : BaseButton
{
    /// <summary>Width and height of the usual tile.</summary>
    public const float Side = 120;

    readonly FeatureLabel m_Tag;
    readonly CountBadge m_Mark;

    /// <summary>Creates a button on the usual tile.</summary>
    /// <param name="picture">Picture of the feature. Buttons have no names, because fifteen of them would look crowded.</param>
    protected FeatureButton(Look picture, float size)
        : this(new Slab(Hue.Cream) { Radius = 46, Lip = 10, Swell = 1.5f, Gloss = .3f }, Side, Side, Side / 2 - 2)
    {
        Picture = Face!.Add(new Image(picture, size, size) { Position = new Vector2(0, 12) });
        Picture.ToBack();
    }

    /// <summary>Creates a button without a tile: its picture stands in the scenery.</summary>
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

    /// <summary>Badge that shows when something waits inside.</summary>
    protected CountBadge Notice { get; }

    /// <summary>Number of the level that opens the feature.</summary>
    public abstract int Level { get; }

    /// <summary>True if the button may show in grey before its level is reached. In each column only the next one to open does.</summary>
    public virtual bool ShowsLocked => false;

    public bool IsLocked => LevelManager.Ins.Number < Level;

    /// <summary>Called before <see cref="Sign"/> is read. Begins a new round if the old one is over, or updates further labels.</summary>
    protected virtual void BringUpToDate() { }

    /// <summary>What stands on the button now. Null hides the button.</summary>
    protected abstract FeatureSign? Sign { get; }

    /// <summary>What stood on the button when it was last refreshed. Null while it is hidden or locked.</summary>
    public FeatureSign? Shown { get; private set; }

    /// <summary>Screen that the button opens. Home creates it before the tap, so that it opens without a pause.</summary>
    public virtual UICanvas? Screen => null;

    /// <summary>Opens the feature. Overridden by features with more than one screen.</summary>
    protected virtual void Enter() => Screen?.Open();

    protected override void OnCreated() => SetListener(() =>
    {
        if (IsLocked) EventManager.Trigger(new OnNotice($"{Texts.Get("UnlockAtLevel")} <color=#FFA000>{Level}</color>"));
        else Enter();
    });

    /// <summary>Updates what stands on the button, and shows or hides it.</summary>
    /// <param name="isNext">True for the next button of its column to open, which shows although it is locked.</param>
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

    /// <summary>Shows what a win has earned beside the button, then lets it hop in.</summary>
    /// <param name="then">Called when all of it has arrived.</param>
    protected void Receive(Look prize, int amount, Action? then = null)
    {
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectOpen, .65f);
        UIManager.Ins.GetUI<HomeUI>().Add(new Gain(prize, amount, Picture, Land, then));
    }

    void Land()
    {
        if (!IsSeen) return; // the player has left home meanwhile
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
