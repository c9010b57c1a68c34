using System.Collections;

namespace Marrowick;

/// <summary>
/// Shows the prizes of an event: a chest swings in and bursts open, and what the player won hangs in the air until they claim it. Then
/// packs are opened, and the rest flies to the purse. The screen books nothing: all prizes are saved before it opens.
/// </summary>
public sealed partial class PrizeUI : CoveringUI
{
    const float c_Apart = .08f, c_Rise = .4f;

    /// <summary>Seconds until the chest bursts open.</summary>
    const float c_Opening = .82f;

    IReadOnlyList<Reward> m_Given = [];

    /// <summary>Place and size of each prize in the air.</summary>
    List<(Vector2 Place, float Size)> m_Places = [];

    bool m_IsTaken;

    /// <summary>Screen that shows behind the prizes. Null if they have their own background.</summary>
    UICanvas? m_Page;

    public override TopBar? Bar => m_IsTaken ? TopBar.Plain : TopBar.Hidden;

    /// <param name="given">Rewards as <see cref="Rewards.Grant"/> returned them.</param>
    /// <param name="title">Key of the text on the ribbon.</param>
    /// <param name="ground">Background that covers the screen.</param>
    /// <param name="chest">Null for prizes that come without one.</param>
    /// <param name="badge">Badge for the player's profile. Comes out last.</param>
    /// <param name="number">Number that is filled into the title.</param>
    /// <param name="voice">Sound of this kind of prize: it runs up to the moment at which the chest bursts open.</param>
    /// <param name="falls">True if the chest drops from above instead of swinging in.</param>
    public static PrizeUI Show(IReadOnlyList<Reward> given, string title, Look ground, PrizeBox? chest = null, Look? badge = null, int? number = null,
        string voice = AudioControler.SkyStreakReward, bool falls = false)
    {
        var screen = UIManager.Ins.OpenUI<PrizeUI>();
        screen.m_Page = null;
        screen.m_Given = given;
        screen.m_IsTaken = false;
        screen.m_Title.Label.Say(title, number);
        screen.m_Name.Say("");
        screen.m_Ground.KillTweens();
        screen.m_Ground.Alpha = 1;
        screen.m_Ground.Look = ground;
        AudioControler.Ins.PlayAudio(voice, .6f);
        screen.StopRoutines();
        screen.Run(screen.Present(chest, badge, falls));
        return screen;
    }

    /// <summary>Adds a line below the ribbon, which says what the prizes were won in, or what comes next.</summary>
    /// <param name="name">Key of the text.</param>
    public PrizeUI Of(string name)
    {
        m_Name.Say(name);
        m_Name.PopIn(.35f).Delay(.2f);
        return this;
    }

    /// <summary>Shows the prizes in front of a page that was opened for them alone. The page fades away with this screen.</summary>
    public void On(UICanvas page)
    {
        m_Page = page;
        m_Ground.Alpha = 0;
        m_Ground.FadeTo(1, .6f).Delay(c_FadeTime);
        this.KillTweens();
        this.FadeTo(1, c_FadeTime).OnDone(() => Add(page).ToBack()); // otherwise the page wouldn't be drawn, and home would show at the end
    }

    protected override void OnCreated()
    {
        m_Anywhere.SetListenerOnPointerDown(Take);
        m_Claim.SetListener(Take);
    }

    public override void BackKey() => m_Claim.Click();

    IEnumerator Present(PrizeBox? chest, Look? badge, bool falls)
    {
        m_Claim.SetActive(false);
        HangUp(badge, chest != null);
        m_Title.PopIn(.35f).Delay(.1f);
        m_Chest.SetActive(chest != null);
        if (chest != null)
        {
            m_Chest.KillTweens();
            m_Chest.Look = chest with { Open = false };
            if (falls) Drop();
            else SwingIn();
            yield return new Wait.Until(static () => IsTapped, c_Opening);
            Burst(chest);
        }
        Run(ComeOut());
        yield return c_Fresh;
        m_Claim.SetActive(true);
        m_Claim.PopIn(.3f);
    }

    /// <summary>Creates all prizes, not visible yet.</summary>
    void HangUp(Look? badge, bool hasChest)
    {
        m_Prizes.DestroyChildren();
        m_Places = [.. Places(m_Given.Count + (badge == null ? 0 : 1), hasChest)];
        foreach (var (i, (place, size)) in m_Places.Index())
        {
            var prize = m_Prizes.Add(new Rect { Position = hasChest ? s_Middle : place, Zoom = 0 });
            prize.Add(new Image(new Halo("#FFFBE0", .85f), size * 1.5f, size * 1.5f));
            if (i < m_Given.Count) prize.Add(new RewardSlot(m_Given[i], size));
            else prize.Add(new Image(badge, size, size));
            if (i < m_Given.Count && m_Given[i].Type.IsPack()) prize.Add(new PackInfo(size * .36f) { Position = new Vector2(size * .38f) });
        }
    }

    IEnumerator ComeOut()
    {
        foreach (var (prize, (place, _)) in m_Prizes.Children.OfType<Rect>().ToList().Zip(m_Places))
        {
            prize.PopIn(.3f);
            prize.MoveTo(place, c_Rise).Ease(Ease.OutCubic).OnDone(() =>
            {
                Effects.Burst.PlayOn(prize);
                prize.Bob(8);
            });
            AudioControler.Ins.PlayProgressiveSFX("RewardChessEndLessSpawn", prize.Index);
            yield return c_Apart;
        }
    }

    /// <summary>Moves the chest in from the right along an arc. A moment of silence follows.</summary>
    void SwingIn()
    {
        const float swing = .45f, silence = .12f;
        m_Chest.Position = s_Middle + new Vector2(1200, 0);
        m_Chest.Rotation = 0;
        m_Chest.Zoom = .75f;
        m_Chest.Jump(s_Middle, 60, 1, swing).Ease(Ease.OutCubic).Delay(c_Opening - swing - silence)
            .OnDone(static () => AudioControler.Ins.PlayAudio(AudioControler.ChessDrop, .6f));
        m_Chest.ScaleTo(1, swing).Ease(Ease.OutBack).Delay(c_Opening - swing - silence);
    }

    /// <summary>Drops the chest from above. It is squashed by its weight, bounces, and ducks before it springs open.</summary>
    void Drop()
    {
        m_Chest.Position = s_Middle + new Vector2(0, 1500);
        m_Chest.Rotation = 12;
        m_Chest.Zoom = .65f;
        new Sequence()
            .Append(m_Chest.MoveTo(s_Middle, .42f).Ease(Ease.InQuad)).Join(m_Chest.ScaleTo(1, .32f)).Join(m_Chest.TurnTo(0, .42f))
            .Call(static () => AudioControler.Ins.PlayAudio(AudioControler.ChessDrop, .6f))
            .Append(m_Chest.ScaleTo(new Vector2(1.18f, .78f), .06f))
            .Append(m_Chest.MoveY(s_Middle.Y + 60, .1f)).Join(m_Chest.ScaleTo(new Vector2(.92f, 1.12f), .1f))
            .Append(m_Chest.MoveY(s_Middle.Y, .1f).Ease(Ease.InQuad)).Join(m_Chest.ScaleTo(1, .1f))
            .Append(m_Chest.ScaleTo(new Vector2(1.14f, .76f), .1f).Ease(Ease.InQuad)).Join(m_Chest.TurnTo(-8, .1f))
            .On(m_Chest);
    }

    void Burst(PrizeBox chest)
    {
        m_Chest.KillTweens();
        m_Chest.Position = s_Middle;
        m_Chest.Zoom = 1;
        m_Chest.Rotation = 0;
        m_Chest.Look = chest with { Open = true };
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        Effects.Burst.PlayOn(m_Chest);
        Effects.Confetti.PlayBehind(m_Chest);
        m_Chest.Jump(s_Middle, 80, 1, .5f);
        m_Chest.PunchTurn(10, .5f, 6);
        m_Chest.PunchScale(.28f, .4f, 5, .4f);
    }

    /// <summary>
    /// Claims the prizes and closes the screen. Packs are opened, and the other prizes fly on to where they belong, so that players who tap
    /// early see them, too.
    /// </summary>
    void Take()
    {
        if (m_IsTaken || !m_Claim.ActiveSelf) return;
        m_IsTaken = true;
        StopRoutines();
        foreach (var (prize, (place, size)) in m_Prizes.Children.Zip(m_Places))
        {
            prize.KillTweens();
            prize.Position = place;
            prize.Zoom = 1;
            prize.ScaleTo(PopupIcon.Side / size, c_FadeTime); // shrinks to the size of the icon that flies on
        }
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        m_Page?.Close(c_FadeTime);
        Close(c_FadeTime);
        Rewards.FlyAfter(this, m_Given, m_Prizes.Children);
        if (m_Given.Any(static reward => reward.Type.IsPack())) CollectionNews.Show();
    }
}
