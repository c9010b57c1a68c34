/*
 * Takes the prize of one full album and celebrates it until the player taps. The constructor
 * builds the fixed nodes once; each Open claims the prize, refills book and prizes for that album,
 * and starts Present. Present runs the animation of ComeIn beside its own wait for a tap, so that
 * the tap can cut it short at any point. If more albums wait, CollectionNews opens the screen
 * again once it has closed.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Celebrates a full album. Its prize is booked before the first rocket, and flies to the purse in the end.</summary>
public sealed class CollectionAlbumCompletedUI : CoveringUI
{
    const float c_Filling = .5f;

    static readonly Vector2 s_Book = new(0, 156);

    readonly SeasonPlace m_Place;
    readonly Rect m_Book;
    readonly TitleRibbon m_Title;
    readonly ProgressBar m_Bar;
    readonly Image m_Seal;
    readonly Row m_Prizes;
    readonly Label m_Hint;

    /// <summary>
    /// Set by Open when it claims, and read by Present only after the tap, when the prize flies
    /// off.
    /// </summary>
    IReadOnlyList<Reward> m_Given = [];

    public CollectionAlbumCompletedUI()
    {
        m_Place = Add(new SeasonPlace());
        Add(new Fireworks());
        Add(new Image(new Halo("#FFFBE0", .85f), 1100, 1100) { Position = s_Book });
        Add(new Image(new RaysLook(20, .5f), 1160, 1160) { Position = s_Book });
        m_Book = Add(new Rect(620, 616) { Position = s_Book });
        m_Title = Add(new TitleRibbon(Hue.Coral, "Album_Done", 760, 156) { Position = new Vector2(0, 604) });
        m_Bar = Add(new ProgressBar(480, 66) { Position = new Vector2(0, -214) });
        m_Seal = Add(new Image(new DoneSeal(), 230, 230) { Position = new Vector2(0, -126), Rotation = -8 });
        Add(new Image(new Halo("#FFE58A", .8f), 560, 560) { Position = new Vector2(0, -530) });
        m_Prizes = Add(new Row(800, 300, 60) { Position = new Vector2(0, -510) });
        m_Hint = Add(new Label(Letters.OnScene(62), "", 900, 90) { Position = new Vector2(0, -770) });
        m_Hint.Say("TapToClaim");
    }

    static CollectionManager Album => CollectionManager.Ins;

    /// <summary>Opens the screen for the first full album whose prize waits. Without one it closes again.</summary>
    public override void Open()
    {
        base.Open();
        if (Album.AlbumsToClaim.FirstOrDefault() is not { } album)
        {
            CloseDirectly();
            return;
        }
        m_Given = Album.ClaimAlbumReward(album);
        m_Place.Show(CollectionSeason.Of(Album.SeasonMonth).Scene with { Horizon = 1330, Night = true });
        m_Book.DestroyChildren();
        m_Book.Add(new Image(new AlbumCover(album.View, album.Cover, album.Hue, Full: true), 620, 616));
        m_Book.Add(new Label(Letters.On(Hue.Gold, 80), "", 540, 110) { Position = new Vector2(15, -116) }).Say($"Album_{album.AlbumId}");
        m_Prizes.DestroyChildren();
        // One slot for each reward in the same order, as FlyAfter gets both lists together.
        foreach (var reward in m_Given) m_Prizes.Add(new RewardSlot(reward, 260));
        Run(Present(album.Cards.Count));
    }

    IEnumerator Present(int cards)
    {
        Node[] parts = [m_Title, m_Book, m_Bar, m_Seal, m_Prizes, m_Hint];
        foreach (var part in parts)
        {
            // A tween left from an earlier showing could otherwise scale the part up again after
            // it is hidden.
            part.KillTweens();
            part.Zoom = 0;
        }
        var coming = Run(ComeIn(cards));
        yield return UntilTapped();
        // Must stop before the parts are put to rest, or ComeIn would go on scaling them.
        coming.Stop();
        foreach (var part in parts) part.Rest();
        // Rest has gone over the bar too, but ComeIn ends with the bar gone and the seal in its
        // place.
        m_Bar.Zoom = 0;
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        Rewards.FlyAfter(this, m_Given, m_Prizes.Children);
        Close(c_FadeTime);
    }

    /// <summary>Shows ribbon and book, fills the bar with the last card that was missing, stamps the seal, then shows the prize.</summary>
    IEnumerator ComeIn(int cards)
    {
        Fill(0);
        AudioControler.Ins.PlayAudio(AudioControler.LevelCompleted);
        yield return m_Title.PopIn(.35f);
        yield return m_Book.PopIn(.35f);
        // Not awaited: the filling starts .15 seconds later, while the bar still pops in.
        m_Bar.PopIn(.25f);
        yield return Tween.Float(0, 1, c_Filling, Fill).Ease(Ease.OutCubic).Delay(.15f).LinkActive(this);
        m_Bar.ScaleTo(0, .15f).Ease(Ease.InBack);
        // Starts too large and shrinks to 1, like a stamp coming down; sound, haptics and burst
        // wait until it has landed.
        m_Seal.Zoom = 1.4f;
        yield return m_Seal.ScaleTo(1, .3f).Ease(Ease.InBack);
        AudioControler.Ins.PlayAudio(AudioControler.Win_Stage_SFX);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        Effects.Burst.PlayOn(m_Seal);
        Effects.Confetti.PlayBehind(m_Book);
        m_Book.PunchTurn(4, .4f, 6);
        yield return .3f;
        yield return m_Prizes.PopIn(.35f);
        m_Hint.PopIn(.25f);

        // Takes the share from 0 to 1 and shows it as whole cards: with 9 cards, .7 gives 6.3 and
        // thus "6/9", while the bar itself moves smoothly.
        void Fill(float share)
        {
            m_Bar.Value = share;
            m_Bar.Label.Text = $"{MathF.Round(share * cards)}/{cards}";
        }
    }
}
