using System.Collections;

namespace Marrowick;

/// <summary>The steps of the season pass with what they hold, and how far the player has come.</summary>
public sealed partial class SeasonPassUI : EventScreen
{
    const float c_PerStep = .5f;

    /// <summary>Where bubbles point, from the middle of a tile: what that holds stays in sight.</summary>
    static readonly Vector2 s_Edge = new(0, 110);

    /// <summary>Number of the month's coins that the steps show now. A visit begins with the number of the last one.</summary>
    int m_Shown;

    static SeasonPassManager Pass => SeasonPassManager.Ins;

    /// <summary>True if the screen belongs to another month: home creates it in advance.</summary>
    public override bool IsOutdated => m_Month != Month;

    /// <summary>Empty: a first visit sounds like any other.</summary>
    protected override string Jingle => "";

    protected override string Lesson => AudioControler.SeasonPassTutorialOpen;

    /// <summary>Returns true if the player hasn't seen the rules yet. Further calls return false. Wins earn coins from then on.</summary>
    protected override bool IsFirstLook()
    {
        if (!Pass.NeedShowTutorial) return false;
        SeasonPassManager.MarkTutorialSeen();
        return true;
    }

    protected override void OnCreated()
    {
        HideTipsWith(m_List);
        foreach (var prize in m_Prizes) prize.SetListener(() => Tap(prize));
        var batch = Pass.Config.resourceCountToConvertToCoin;
        m_Box.SetListener(() =>
        {
            TellAbout(m_Box, "Pass_Box", batch, batch * Pass.Config.coinPerResource);
            HideTipSoon();
        });
        m_Buy.SetListener(OfferPass);
        for (var i = 0; i < m_Stones.Length; i++) m_Stones[i].Find<Label>()!.Text = $"{i}";
    }

    public override void Open()
    {
        AudioControler.Ins.PlayAudio(AudioControler.SeasonPassUIOpen, .6f);
        base.Open();
    }

    protected override void Configure()
    {
        ShowPrizes();
        Run(CatchUp());
        foreach (var next in (Look[])[PassStage.AtNoon(Month), PassStage.AtSunset(Month)]) Bakery.Prepare(next, Width, Height);
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCloudNews>(news =>
        {
            if (IsOutdated) return;
            m_Shown = Pass.SeenResource = Pass.CurrentResource;
            ShowPrizes(); // without scrolling: the player may be looking at other steps
        });
        this.EverySecond(ShowEnd);
    }

    /// <summary>Closes the screen if the season ends while it is open, since the next one has other steps.</summary>
    void ShowEnd()
    {
        var isOver = Pass.WaitingForRecycle || IsOutdated;
        if (!isOver || Leaving || UIManager.Ins.BackTopUI != this) return;
        if (Pass.WaitingForRecycle) Closed += SeasonPassEndUI.ShowEnd;
        Close(c_FadeTime);
    }

    IEnumerable<SeasonPassContainer> Ready => m_Prizes.Where(static prize => Pass.CanClaimReward(prize.Tier, prize.Track));

    /// <summary>Scrolls to a prize that can be claimed if none is in sight: all of them may lie further up.</summary>
    void BringReady()
    {
        var ready = Ready.ToList();
        if (ready.Count > 0 && !ready.Exists(prize => m_List.Contains(prize.WorldMiddle))) m_List.ScrollTo(ready[^1], .6f);
    }

    void ShowPrizes()
    {
        var next = Ready.LastOrDefault(); // the list shows the last one of them
        foreach (var prize in m_Prizes) prize.Configure(prize == next);
        m_Box.Configure();
        m_Buy.SetActive(!Pass.HasPremiumPass);
        m_Active.SetActive(Pass.HasPremiumPass);
        m_List.Stretch(0, c_ListTop, 0, Pass.HasPremiumPass ? 0 : c_Below);
        ShowWay(m_Shown);
    }

    /// <summary>Shows the way up to this number of the month's coins. A part of a coin fills the bar, but doesn't count yet.</summary>
    void ShowWay(float coins)
    {
        m_Shown = (int)coins;
        var part = coins - m_Shown;
        var (step, current, total) = Pass.GetProgress(m_Shown);
        var done = (current + part) / total;
        m_Way.Value = ((step - 1 + done) * c_Pitch + 24) / m_Way.Width;
        m_Light.At(0, c_First + step * c_Pitch - 14);
        for (var i = 0; i < m_Stones.Length; i++) ShowStone(m_Stones[i], m_Shown >= m_Steps[i].requiredResource);
        var goal = m_Goal.Find<Label>()!;
        goal.Text = $"{step}";
        if (Pass.IsInBonusBoxPhase && m_Shown == Pass.GetMaxTierResource())
        {
            (current, total) = Pass.BonusBoxProgress;
            goal.Say(Pass.IsBonusBoxFull() ? "Pass_BoxFull" : "Pass_BoxFills");
        }
        m_Bar.Value = (current + part) / total;
        m_Bar.Label.Text = $"{current:N0}/{total:N0}";
        ShowStone(m_Goal, current >= total);
    }

    static void ShowStone(Image stone, bool isReached)
    {
        var hue = isReached ? Hue.Gold : Hue.Plum;
        stone.Look = new Milestone(hue);
        stone.Find<Label>()!.Look = Letters.On(hue, stone.Height / 2);
    }

    /// <summary>Moves the view and the bar from the step of the last visit to the present one.</summary>
    IEnumerator CatchUp()
    {
        ShowWay(Pass.SeenResource);
        var (from, to) = (Pass.GetProgress(m_Shown).Tier, Pass.GetProgress(Pass.CurrentResource).Tier);
        Pass.SeenResource = Pass.CurrentResource;
        m_List.ScrollTo(m_Stones[from], 0);
        yield return .35f;
        var seconds = c_PerStep * Math.Clamp(to - from + 1, 1, 4);
        if (from == to) BringReady();
        else m_List.ScrollTo(m_Stones[to], seconds);
        if (m_Shown == Pass.CurrentResource) yield break;
        yield return Tween.Float(m_Shown, Pass.CurrentResource, seconds, ShowWay).LinkActive(this);
        AudioControler.Ins.PlayHaptic(HapticType.Medium);
        m_Stones[to].PunchScale(.2f, .4f, 4, .6f);
    }

    // Prizes

    void Tap(SeasonPassContainer prize)
    {
        HideTip();
        if (Pass.ClaimReward(prize.Tier, prize.Track) is { } given) Celebrate(prize, given);
        else if (Pass.IsClaimed(prize.Tier, prize.Track)) TellAbout(prize, "Pass_Claimed");
        else if (prize.Prizes.Count > 1) Tell(new RewardBubble(SpeechBubble.Side.Down, TipOf(prize), 190, prize.Prizes), prize, s_Edge);
        else if (Pass.IsReached(prize.Tier)) OfferPass();
        else if (prize.Prizes[0].Type.IsPack()) TellAboutPack(prize);
        else TellAbout(prize, prize.Track == SeasonPassType.Premium && !Pass.HasPremiumPass ? "Pass_PremiumLocked" : "Pass_Locked");
    }

    /// <summary>Shows claimed prizes: a single one floats up, a pack or wild card opens, and several come out of a chest.</summary>
    void Celebrate(SeasonPassContainer prize, IReadOnlyList<Reward> given)
    {
        World.Current.Pointer.Renew(); // the second click of a double click does nothing
        ShowPrizes();
        BringReady();
        prize.PunchScale(.12f, .45f, 4, .6f);
        if (given is [{ } one])
        {
            var isFree = prize.Track == SeasonPassType.Free;
            AudioControler.Ins.PlayAudio(isFree ? AudioControler.SeasonPassRewardClaim : AudioControler.SeasonPassPremiumRewardClaim, .5f);
            if (one.Type.IsPack()) CollectionNews.Show();
            else FadingRewardIconManager.Ins.Work(prize.Picture, one);
        }
        else
        {
            var chest = new ChestIcon(prize.Metal) { Crest = Month.Token };
            PrizeUI.Show(given, "Pass_Reward", PassStage.AtSunset(Month), chest, voice: AudioControler.SeasonPassChestRewardClaim);
        }
    }

    void OfferPass() => UIManager.Ins.OpenUI<SeasonPassPopupUI>().Closed += () =>
    {
        if (Active) ShowPrizes();
    };

    /// <summary>Returns where a bubble has its tip, from 0 at its left edge to 1 at the right, so that it stays on the screen.</summary>
    float TipOf(Rect about) => SpotAt(about.WorldMiddle).X / Width + .5f;

    void TellAbout(Rect thing, string key, params object?[] args)
    {
        var tip = new Bubble(720, args.Length > 0 ? 230 : 150, SpeechBubble.Side.Down, TipOf(thing));
        tip.Label.Say(key, args);
        Tell(tip, thing, s_Edge);
    }

    /// <summary>Tells how many cards a pack holds, or what a wild card is.</summary>
    void TellAboutPack(SeasonPassContainer prize)
    {
        var pack = prize.Prizes[0].Type.AsPack();
        var isWild = pack > CollectionPackType.Royal;
        var tip = new Bubble(720, isWild ? 250 : 150, SpeechBubble.Side.Down, TipOf(prize));
        if (isWild)
        {
            tip.Add(new Image(new WildCard(pack == CollectionPackType.WildCardGold), 150, 200)).At(36, 25);
            tip.Label.Width = 480;
            tip.Label.At(210, 12).Say("Album_Rule4");
        }
        else tip.Label.Say("Album_PackHolds", CollectionManager.Ins.Config.CardsPerPack[pack]);
        tip.Add(new PackInfo(72)).SetAnchor(1, 1);
        Tell(tip, prize, s_Edge);
    }

    /// <summary>Lets a new player take the first prize, then tells where the next ones come from. Hasty taps skip neither.</summary>
    protected override IEnumerator ShowAround()
    {
        yield return Hold(.6f);
        if (Pass.CanClaimReward(0, SeasonPassType.Free)) yield return Lit(m_Prizes[0], "Pass_First", () => Tap(m_Prizes[0]));
        yield return Hold(1.2f);
        yield return Lit(m_Column, "Pass_Way", null);
    }

    float Hold(float seconds)
    {
        GameManager.Ins.Block(this, seconds);
        return seconds;
    }

    static Wait Lit(Rect thing, string text, Action? then)
    {
        var light = SpotlightUI.Show(thing, text, then);
        return new Wait.Until(() => !light.IsHere);
    }
}
