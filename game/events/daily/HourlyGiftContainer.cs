/*
 * Shows whether the hourly gift can be taken, and takes it on a tap. Tick redraws the row each
 * second from HourlyGiftManager.Gift, so the row keeps no copy of the gift's state, only a count
 * of seconds for the hops. A tap runs Claim, which books through the manager before anything
 * flies.
 */
namespace Marrowick;

/// <summary>Row of the shop with the hourly gift.</summary>
public sealed class HourlyGiftContainer : Rect
{
    const int c_SecondsBetweenHops = 3;

    readonly Image m_Gift;
    readonly TextButton m_Claim;
    readonly CountBadge m_Notice;
    int m_Seconds;

    public HourlyGiftContainer() : base(World.Width, 150)
    {
        var row = Add(new Image(new ListRow { Radius = 48 }, 1020, 142)).At(30, 0);
        m_Gift = row.Add(new Image(new GiftBox(Hue.Coral, Hue.Gold), 156, 156)).At(22, -20);
        row.Add(new Label(Letters.OnCream(54), "", 500, 70) { Align = Align.Left }).At(206, 13).Say("Hourly_Gift");
        row.Add(new Image(new CoinIcon(), 46, 46)).At(207, 79);
        row.Add(new Label(Letters.Note(36), "", 440, 50) { Align = Align.Left }).At(264, 78)
            .Say("Hourly_Every", GameSetting.Ins.HourlyGiftCoins, GameSetting.Ins.HourlyGiftCooldownHours);
        m_Claim = row.Add(new TextButton(Hue.Leaf, "", 270, 106) { Reach = [row] }).At(726, 18);
        m_Notice = row.Add(new CountBadge("!", 50)).At(966, -8);
        m_Claim.SetListener(Claim);
    }

    protected override void OnEnabled() => this.EverySecond(Tick);

    /// <summary>Refreshes the row. A gift that can be claimed hops every few seconds.</summary>
    void Tick()
    {
        Refresh();
        m_Seconds++;
        // Hops when the count is a multiple of 3, so a gift that falls due in between waits up to
        // two ticks for its first hop.
        if (HourlyGiftManager.Gift.CanClaim && m_Seconds % c_SecondsBetweenHops == 0) m_Gift.Rest().PunchScale(new Vector2(-.07f, .09f), .5f, 4);
    }

    void Refresh()
    {
        var gift = HourlyGiftManager.Gift;
        m_Claim.SetInteractable(gift.CanClaim);
        m_Claim.Hue = gift.CanClaim ? Hue.Leaf : Hue.Grey;
        m_Notice.SetActive(gift.CanClaim);
        // Three cases: ready, used up for the day, or the time still to wait.
        if (gift.CanClaim) m_Claim.Label.Text = Texts.Get("Claim");
        else m_Claim.Label.Text = gift.IsUsedUp ? Texts.Get("Done") : Help.FormatTimeSpanFull(gift.Wait);
    }

    void Claim()
    {
        // Null means that there was nothing to take, so nothing flies. The refresh below runs
        // either way and spares the player a wait for the next tick.
        if (HourlyGiftManager.Claim() is { } given) Rewards.Fly(given, [m_Gift]);
        Refresh();
    }
}
