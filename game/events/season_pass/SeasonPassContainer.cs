/*
 * Draws one tile of the pass. Step, track and prizes are fixed at construction, while Configure
 * asks SeasonPassManager for the claimed, ready and premium state and redraws whatever depends on
 * it, so it must run again after each change of that state. The tile itself books no prize.
 */
namespace Marrowick;

/// <summary>What a step of the pass holds on one of its tracks, and whether it can be taken.</summary>
public sealed class SeasonPassContainer : BaseButton
{
    public const float Wide = 422, Tall = 176;

    readonly Image m_Picture;
    readonly Label m_Amount;
    readonly Image m_Seal;
    readonly Image m_Lock;
    readonly TextButton m_Claim;

    public SeasonPassContainer(int tier, SeasonPassType track) : base(new PassTile(track == SeasonPassType.Premium), Wide, Tall)
    {
        (Tier, Track) = (tier, track);
        SizeClick = .97f;
        Prizes = Rewards.Now(Pass.Tiers[tier][track]);
        // Only a single prize gets its picture and amount here; several leave both empty until
        // ShowChest sets a chest.
        m_Picture = Add(new Image(Prizes is [var one] ? RewardIcon.Of(one) : null, 128, 128));
        m_Amount = Add(new Label(Letters.Prize(60), "", 176, 80) { Align = Align.Left });
        if (Prizes is [var only]) m_Amount.Say(only);
        m_Seal = Add(new Image(new DoneSeal(), 96, 96)).At(340, -14);
        m_Lock = Add(new Image(new PadlockIcon(KeyHue.Yellow), 78, 78)).At(355, -13);
        m_Claim = Add(new TextButton(Hue.Leaf, "Claim", 196, 81) { Touch = false }).At(204, 81);
    }

    public int Tier { get; }
    public SeasonPassType Track { get; }
    public IReadOnlyList<Reward> Prizes { get; }
    public Node Picture => m_Picture;

    /// <summary>Metal of the chest that stands for several prizes.</summary>
    public ChestIcon.Metal Metal => IsPremium ? ChestIcon.Metal.Gold : ChestIcon.Metal.Silver;

    static SeasonPassManager Pass => SeasonPassManager.Ins;

    bool IsPremium => Track == SeasonPassType.Premium;

    /// <param name="isNext">True for one of the prizes that can be taken. Only its button breathes.</param>
    public void Configure(bool isNext)
    {
        var (isClaimed, isReady) = (Pass.IsClaimed(Tier, Track), Pass.CanClaimReward(Tier, Track));
        Face!.Look = new PassTile(IsPremium, isReady, isClaimed);
        if (Prizes.Count > 1) ShowChest(isClaimed, isReady);
        else
        {
            m_Picture.At(56, 22);
            m_Amount.Look = Letters.Prize(isReady ? 50 : 60);
            // When ready, the label, 80 high, ends at 1 + 80 = 81, just where the claim button
            // begins.
            m_Amount.At(212, isReady ? 1 : 50);
        }
        m_Seal.SetActive(isClaimed);
        // Never shows together with the claim button, as a premium prize is ready only with the
        // pass.
        m_Lock.SetActive(IsPremium && !Pass.HasPremiumPass);
        // Ends the breathing from an earlier call, when this tile may have been the next one.
        m_Claim.Rest();
        m_Claim.SetActive(isReady);
        if (isNext) m_Claim.Breathe(.05f);
    }

    void ShowChest(bool isOpen, bool isReady)
    {
        m_Picture.Look = new ChestIcon(Metal, isOpen);
        m_Picture.Size = new Vector2(168);
        // Centred at (422 - 168) / 2 = 127; when ready, it ends at 30 + 168 = 198, left of the
        // button at 204.
        m_Picture.At(isReady ? 30 : 127, -14);
    }
}
