namespace Marrowick;

/// <summary>Notice on the board that tells why a move fails, or what a new card can do. If repeated, it only stays longer.</summary>
public class BoardNotice : PassingWords
{
    const float c_Glance = 3;

    public BoardNotice() : base(42, 820, new Vector2(80, 50))
    {
        Pivot = new Vector2(.5f, 0); // more lines grow upwards: the pile lies below
        Position = new Vector2(0, -346);
        SetActive(false);
    }

    /// <summary>Shows the text of this key as a notice on the board. Can be called from anywhere.</summary>
    public static void Say(string key, bool warns = true) => EventManager.Trigger(new OnBoardNotice(Texts.Get(key), warns));

    /// <summary>Shows a notice for a moment. A notice that only explains something stays until the player goes on.</summary>
    public void Show(OnBoardNotice message)
    {
        if (!GameSave.Ins.NotieGamePlay || GamePlayManager.Ins.TriggerWin) return;
        if (message.Warns)
        {
            AudioControler.Ins.PlayAudio(AudioControler.CardWrong, 1);
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        }
        Stop();
        SetActive(true);
        if (Words != message.Content) Alpha = 0;
        Words = message.Content;
        Stay(new Sequence().Append(this.FadeTo(1, .2f)), c_Glance, untilPress: !message.Warns);
    }

    protected override Tween Vanish() => this.FadeTo(0, .3f).OnDone(() =>
    {
        Stop();
        Words = "";
        SetActive(false);
    });

    /// <summary>Removes the notice when a screen opens over the board or the level is won.</summary>
    protected override void OnLate()
    {
        if (UIManager.Ins.IsBlockRay || GamePlayManager.Ins.TriggerWin) Leave();
        else base.OnLate();
    }
}
