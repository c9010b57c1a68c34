using System.Collections;

namespace Marrowick;

/// <summary>
/// The great moment of every event: a chest swings in and bursts open, and what the player won hangs in the air until they claim it. Packs are opened
/// then, and the rest flies to the purse. It only shows: all of that is booked already, whatever happens to this screen.
/// </summary>
public sealed partial class PrizeUI : CoveringUI
{
    const float c_Apart = .08f, c_Rise = .4f;

    /// <summary>From the start until the chest bursts open.</summary>
    const float c_Opening = .82f;

    IReadOnlyList<Reward> m_Given = [];

    /// <summary>Where each prize hangs, and its size.</summary>
    List<(Vector2 Place, float Size)> m_Places = [];

    bool m_IsTaken;

    /// <summary>Shows behind the prize; null for a ground of its own.</summary>
    UICanvas? m_Page;

    public override TopBar? Bar => m_IsTaken ? TopBar.Plain : TopBar.Hidden;

    /// <param name="given">As <see cref="Rewards.Grant"/> gave it.</param>
    /// <param name="title">Key of the text on the ribbon.</param>
    /// <param name="ground">Covers the screen.</param>
    /// <param name="chest">Null for prizes that come without one.</param>
    /// <param name="badge">For the player's profile: comes out last.</param>
    /// <param name="number">Filled into the title.</param>
    /// <param name="voice">Sound of this kind of prize: it runs up to the moment at which the chest bursts open.</param>
    /// <param name="falls">The chest drops from above, in place of swinging in.</param>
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

    /// <summary>Says more below the ribbon: what it was won in, or what comes next.</summary>
    /// <param name="name">Key of the text.</param>
    public PrizeUI Of(string name)
    {
        m_Name.Say(name);
        m_Name.PopIn(.35f).Delay(.2f);
        return this;
    }

    /// <summary>In front of a page that was opened for this prize alone: it sinks into the light, and fades away with it.</summary>
    public void On(UICanvas page)
    {
        m_Page = page;
        m_Ground.Alpha = 0;
        m_Ground.FadeTo(1, .6f).Delay(c_FadeTime);
        this.KillTweens();
        this.FadeTo(1, c_FadeTime).OnDone(() => Add(page).ToBack()); // else it would be left out as covered, and home shine through in the end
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

    /// <summary>All prizes, not to be seen yet.</summary>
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

    /// <summary>From the right along an arc. A moment of silence follows.</summary>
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

    /// <summary>It lands, squashed by its weight, bounces, and ducks to spring open.</summary>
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
    /// The screen goes at once. Packs are opened, and the other prizes fly on to where they belong: also the hasty see each of them.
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
            prize.ScaleTo(PopupIcon.Side / size, c_FadeTime); // as small as what flies on
        }
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        m_Page?.Close(c_FadeTime);
        Close(c_FadeTime);
        Rewards.FlyAfter(this, m_Given, m_Prizes.Children);
        if (m_Given.Any(static reward => reward.Type.IsPack())) CollectionNews.Show();
    }
}
