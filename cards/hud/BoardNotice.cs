namespace Marrowick;

/// <summary>Tells in a level why a move doesn't work, or what a new card can do. The same words again only stay longer.</summary>
public class BoardNotice : Rect
{
    const float c_Glance = 3;

    readonly Image m_Ground;
    readonly Label m_Text;
    Tween? m_Showing;

    /// <summary>It was there for a glance; who reads on may, until the next press.</summary>
    bool m_IsWaiting;

    public BoardNotice()
    {
        BlocksInput = false;
        Position = new Vector2(0, -310);
        m_Ground = Add(new Image(new Pill(), 900, 96));
        m_Text = Add(new Label(Letters.OnScene(42), "", 820) { Wrap = true });
        SetActive(false);
    }

    /// <summary>One that only explains stays until the player goes on, a warning until slow eyes have read it.</summary>
    public void Show(OnBoardNotice message)
    {
        if (!GameSave.Ins.NotieGamePlay) return;
        if (message.Warns)
        {
            AudioControler.Ins.PlayAudio(AudioControler.CardWrong, 1);
            AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        }
        m_Showing?.Kill();
        m_IsWaiting = false;
        SetActive(true);
        if (m_Text.Text != message.Content)
        {
            Alpha = 0;
            m_Text.Text = message.Content;
            m_Ground.Size = m_Text.TextSize + new Vector2(80, 50);
        }
        var showing = new Sequence().Append(this.FadeTo(1, .2f)).Wait(c_Glance).Call(() => m_IsWaiting = true);
        if (message.Warns) showing.Wait(MathF.Max(0, m_Text.ReadingTime - c_Glance)).OnDone(Leave);
        m_Showing = showing.Link(this);
    }

    void Leave()
    {
        m_Showing?.Kill();
        m_IsWaiting = false;
        m_Showing = this.FadeTo(0, .3f).Link(this).OnDone(Hide);
    }

    /// <summary>What opens over the board needs no word about its cards.</summary>
    protected override void OnLate()
    {
        if (UIManager.Ins.IsBlockRay) Hide();
        else if (m_IsWaiting && World.Current.Pointer.Down) Leave();
    }

    void Hide()
    {
        m_Showing?.Kill();
        m_IsWaiting = false;
        m_Text.Text = "";
        SetActive(false);
    }
}
