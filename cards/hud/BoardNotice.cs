namespace Marrowick;

/// <summary>Tells in a level why a move doesn't work, or what a new card can do. The same words again only stay longer.</summary>
public class BoardNotice : PassingWords
{
    const float c_Glance = 3;

    public BoardNotice() : base(42, 820, new Vector2(80, 50))
    {
        Pivot = new Vector2(.5f, 0); // more lines grow upwards: the pile lies below
        Position = new Vector2(0, -346);
        SetActive(false);
    }

    /// <summary>From anywhere on the board.</summary>
    public static void Say(string key, bool warns = true) => EventManager.Trigger(new OnBoardNotice(Texts.Get(key), warns));

    /// <summary>One that only explains stays until the player goes on.</summary>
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

    /// <summary>What opens over the board needs no word about its cards, nor does a level that is won.</summary>
    protected override void OnLate()
    {
        if (UIManager.Ins.IsBlockRay || GamePlayManager.Ins.TriggerWin) Leave();
        else base.OnLate();
    }
}
