/*
 * Runs the star vault, where three chests are paid for with stars. A tap on a chest's button comes
 * back to Buy, which spends through the manager, refreshes the screen and shows the prize.
 * MakeRoom then holds the star counter lower until the coins have reached the purse. Open resets
 * the counter and the door, since their tweens may still run from the last visit.
 */
using System.Collections;

namespace Marrowick;

/// <summary>The star vault: doubles pay for three chests.</summary>
public sealed class CollectionVaultUI : CoveringUI
{
    const float c_StarsTop = 54, c_BelowPurse = 170;

    readonly Image m_Room;
    readonly Image m_Door;
    readonly Counter m_Stars;
    readonly SlabButton m_Close;
    readonly CollectionVaultContainer[] m_Chests;
    readonly Tips m_Tips;

    public CollectionVaultUI()
    {
        m_Room = Add(new Image(null, 0, 0) { Touch = true });
        m_Room.Stretch();
        Add(new Image(new RaysLook(18, .4f, "#FFDB8A"), 1200, 1200)).At(-60, -350);
        m_Door = Add(new Image(new StarDoor(), 380, 380)).At(350, 46);
        Add(new TitleRibbon(Hue.Plum, "Vault", 560, 140)).At(260, 372);
        m_Stars = Add(new Counter(new StarIcon(), 250, 84));
        m_Close = AddCross();
        m_Close.SetListener(() => Close(c_FadeTime));
        // The chests need the tips in their constructor, yet the tips are added after them so that
        // bubbles lie on top.
        m_Tips = new Tips();
        // Makes a chest for every tier of the enum, at x = 30, 378 and 726 for three of them.
        m_Chests = [.. Enum.GetValues<CollectionVaultTier>().Select((tier, i) =>
            Add(new CollectionVaultContainer(tier, m_Tips, Buy)).At(30 + i * 348, 640))];
        Add(m_Tips);
    }

    static CollectionManager Album => CollectionManager.Ins;

    public override void Open()
    {
        base.Open();
        m_Stars.KillTweens();
        m_Stars.At(66, c_StarsTop);
        m_Door.KillTweens();
        m_Door.Rotation = 0;
        // The door makes one full turn, and the endless loop of TryLock starts when that is done.
        m_Door.TurnBy(-360, 1.2f).Ease(Ease.InOutCubic).OnDone(TryLock);
        Refresh();
    }

    protected override void OnEnabled() => this.Listen<OnCloudNews>(news => Refresh());

    /// <summary>Lets the door turn a little now and then, and back.</summary>
    void TryLock() => new Sequence().Wait(1.6f)
        .Append(m_Door.TurnBy(-24, .5f).Ease(Ease.InOutSine)).Wait(.2f)
        .Append(m_Door.TurnBy(24, .7f).Ease(Ease.OutBack)).Loops(-1).On(m_Door);

    public void Refresh()
    {
        m_Tips.Hide();
        // The room fills with the stars: 100 give 2, and from 250 on it stays at 5.
        m_Room.Look = new VaultRoom(Math.Min(Album.StarPoints / 50, 5));
        m_Stars.Label.Text = $"{Album.SeenStarPoints:N0}";
        foreach (var chest in m_Chests) chest.Refresh();
    }

    /// <summary>Opens a chest and shows all that it held. Its packs are opened next.</summary>
    void Buy(CollectionVaultTier tier)
    {
        // Checks again before anything is spent, as the button's own test asks for missing stars
        // instead.
        if (!Album.CanOpenVault(tier)) return;
        var given = Album.OpenVault(tier);
        Refresh();
        var chest = new ChestIcon(CollectionVaultContainer.MetalOf(tier));
        PrizeUI.Show([.. given, .. CollectionVaultContainer.PacksOf(tier)], "Vault", new VaultRoom(), chest, voice: AudioControler.VaultReward);
        Run(MakeRoom());
    }

    /// <summary>Moves the stars below the purse while that takes the coins of a chest.</summary>
    IEnumerator MakeRoom()
    {
        yield return SlideStars(c_BelowPurse);
        // Waits until the prize is closed, no coins are on their way and the bar is gone; the
        // counter would otherwise slide back under the purse.
        yield return new Wait.Until(static () => !UIManager.Ins.IsOpened<PrizeUI>() && CurrencyManager.Ins.CoinsToCome == 0 && !HighCanvas.Ins.ShowsBar);
        SlideStars(c_StarsTop);
    }

    /// <summary>
    /// Measures from the upper edge to the counter's middle, with y pointing up: for a height of
    /// 84, top 54 gives -54 - 42 = -96.
    /// </summary>
    Tween SlideStars(float top) => m_Stars.AnchorTo(m_Stars.Anchored with { Y = -top - m_Stars.Height / 2 }, c_FadeTime);

    public override void BackKey() => m_Close.Click();
}
