using System.Collections;

namespace Marrowick;

/// <summary>
/// The great moment of every event: a chest swings in and bursts open, and what the player won hangs in the air until they take it. Packs are opened next.
/// It only shows: all of that is in the purse already, whatever happens to this screen.
/// </summary>
public sealed partial class PrizeUI : UICanvas
{
    const float c_Apart = .08f;

    IReadOnlyList<Reward> m_Given = [];
    Look? m_Badge;
    bool m_IsTaken;

    public override bool CoversAll => true;
    public override TopBar? Bar => m_IsTaken ? TopBar.Plain : TopBar.Hidden;

    /// <param name="given">As <see cref="Rewards.Grant"/> gave it.</param>
    /// <param name="title">Key of the text on the ribbon.</param>
    /// <param name="ground">Covers the screen.</param>
    /// <param name="chest">Null for prizes that come without one.</param>
    /// <param name="badge">For the player's profile: comes out last.</param>
    /// <param name="number">Filled into the title.</param>
    /// <param name="voice">Sound of this kind of prize: it runs up to the moment at which the chest bursts open.</param>
    public static PrizeUI Show(IReadOnlyList<Reward> given, string title, Look ground, ChestIcon? chest = null, Look? badge = null, int? number = null,
        string voice = AudioControler.SkyStreakReward)
    {
        var screen = UIManager.Ins.OpenUI<PrizeUI>();
        screen.m_Given = given;
        screen.m_Badge = badge;
        screen.m_IsTaken = false;
        screen.m_Title.Label.Say(title, number);
        screen.m_Ground.Look = ground;
        AudioControler.Ins.PlayAudio(voice, .6f);
        screen.Run(screen.Present(chest));
        return screen;
    }

    IEnumerator Present(ChestIcon? chest)
    {
        m_Prizes.DestroyChildren();
        m_Claim.SetActive(false);
        m_Chest.SetActive(false);
        m_Rays.KillTweens();
        m_Rays.TurnBy(360, 60).Ease(Ease.Linear).Loops(-1).LinkActive(this);
        this.KillTweens();
        Alpha = 0;
        this.FadeTo(1, .25f);
        m_Title.PopIn(.35f).Delay(.1f);
        yield return .25f;
        if (chest != null) yield return OpenChest(chest);
        yield return FanOut(chest != null);
        m_Claim.SetActive(true);
        m_Claim.PopIn(.3f);
    }

    /// <summary>In from the right along an arc, a moment of silence, and open.</summary>
    IEnumerator OpenChest(ChestIcon chest)
    {
        var start = s_Middle + new Vector2(1200, 0);
        m_Chest.SetActive(true);
        m_Chest.KillTweens();
        m_Chest.Look = chest with { Open = false };
        m_Chest.Position = start;
        m_Chest.Rotation = 0;
        m_Chest.Zoom = .75f;
        m_Chest.Jump(s_Middle, 60, 1, .45f).Ease(Ease.OutCubic).OnDone(static () => AudioControler.Ins.PlayAudio(AudioControler.ChessDrop, .6f));
        m_Chest.ScaleTo(1, .45f).Ease(Ease.OutBack);
        yield return .57f;
        m_Chest.Look = chest with { Open = true };
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        Effects.Burst.PlayOn(m_Chest);
        Effects.Confetti.PlayBehind(m_Chest);
        m_Chest.Jump(s_Middle, 80, 1, .5f);
        m_Chest.PunchTurn(10, .5f, 6);
    }

    /// <summary>One by one, each to its place.</summary>
    IEnumerator FanOut(bool hasChest)
    {
        var count = m_Given.Count + (m_Badge == null ? 0 : 1);
        foreach (var (place, size) in Places(count, hasChest))
        {
            var prize = m_Prizes.Add(new Rect { Position = hasChest ? s_Middle : place });
            prize.Add(new Image(new Halo("#FFFBE0", .85f), size * 1.5f, size * 1.5f));
            if (prize.Index < m_Given.Count) prize.Add(new RewardSlot(m_Given[prize.Index].Type, m_Given[prize.Index].Amount, size));
            else prize.Add(new Image(m_Badge, size, size));
            prize.PopIn(.3f);
            prize.MoveTo(place, .4f).Ease(Ease.OutCubic).OnDone(() =>
            {
                Effects.Burst.PlayOn(prize);
                prize.Bob(8);
            });
            AudioControler.Ins.PlayProgressiveSFX("RewardChessEndLessSpawn", prize.Index);
            yield return c_Apart;
        }
        yield return .4f;
    }

    /// <summary>The screen goes at once, the prizes fly on to where they belong.</summary>
    void Claim()
    {
        if (m_IsTaken) return;
        m_IsTaken = true;
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        Rewards.Fly(m_Given, m_Prizes.Children);
        if (m_Given.Any(static reward => reward.Type >= RewardType.Collection_Pack_Bronze)) Closed += CollectionNews.ShowNext;
        Close(.2f);
    }

    public override void BackKey() => m_Claim.Click();

    public override void Close(float delayTime)
    {
        this.KillTweens();
        this.FadeTo(0, delayTime);
        base.Close(delayTime);
    }
}
