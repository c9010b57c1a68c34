namespace Marrowick;

/// <summary>Animation of a coin that slips into the piggy bank. The bank jumps for joy and shows how many coins it got.</summary>
public class IconsMoveAnimation : Rect
{
    readonly Image m_Piggy;
    readonly Image m_Coin;
    readonly Label m_Count;

    public IconsMoveAnimation(Image piggy)
    {
        BlocksInput = false;
        m_Piggy = piggy;
        m_Coin = Add(new Image(new CoinIcon(), 84, 84));
        m_Count = Add(new Label(Letters.Prize(72)));
        m_Coin.SetActive(false);
        m_Count.SetActive(false);
    }

    /// <param name="landed">Called when the coin is in the bank.</param>
    public void PlayEffect(int NumberCoin, Action landed)
    {
        this.KillTweens();
        m_Count.Text = NumberCoin.ToString();
        m_Coin.SetActive(true);
        m_Coin.Position = new Vector2(0, 170);
        m_Coin.Zoom = 0;
        new Sequence()
            .Append(m_Coin.ScaleTo(1, .4f).Ease(Ease.OutBack))
            .Append(m_Coin.MoveTo(new Vector2(0, 40), .4f).Ease(Ease.InQuad))
            .Call(Swallow + landed)
            .On(this);
    }

    void Swallow()
    {
        m_Coin.SetActive(false);
        if (!IsSeen) return; // the player has gone on
        AudioControler.Ins.PlayAudio(AudioControler.PiggyBankState2);
        Effects.Burst.PlayOn(this);
        new Sequence()
            .Append(m_Piggy.ScaleTo(new Vector2(1.2f, .85f), .12f))
            .Append(m_Piggy.ScaleTo(1.1f, .38f).Ease(Ease.OutBack))
            .Append(m_Piggy.ScaleTo(1, .3f).Ease(Ease.InBack))
            .Link(m_Piggy);
        m_Count.SetActive(true);
        m_Count.Position = Vector2.Zero;
        m_Count.MoveTo(new Vector2(0, 170), .5f).OnDone(() => m_Count.Fade(false));
    }
}
