namespace Marrowick;

/// <summary>One chest of the sky streak on its cloud, with the piece of ladder that leads up to it.</summary>
public sealed class SkyStreakRung : Rect
{
    /// <summary>Distance from one chest to the next, however many wins lie between them.</summary>
    public const float Tall = 360;

    /// <summary>Height above the cloud, for what stands on it.</summary>
    public const float Above = 310;

    const float c_Ladder = 452;

    readonly int m_Index;
    readonly int m_Wins;
    readonly Image m_Rope;
    readonly Image m_Rays;
    readonly Label m_Number;
    readonly ChestIcon m_Look;
    readonly Image m_Seal;

    public SkyStreakRung(int index) : base(World.Width, Above + Tall)
    {
        var milestone = Streak.Milestones[index];
        m_Index = index;
        m_Wins = milestone.streakValue - (index == 0 ? 0 : Streak.Milestones[index - 1].streakValue);
        m_Rope = Add(new Image(null, 140, Tall)).At(c_Ladder - 70, Above);
        m_Rays = Add(new Image(new RaysLook(14, .5f, "#FFF6D6"), 430, 430)).At(575, Above - 305);
        Add(new Image(new CloudIsle(), 620, 232)).At(366, Above - 22);
        if (milestone.isCheckpoint) Add(new Image(new PennantIcon(Hue.Coral), 160, 160)).At(880, Above - 150);
        m_Look = new ChestIcon(MetalOf(index));
        Chest = Add(new BaseButton(m_Look, 220, 220)).At(680, Above - 196);
        Stone = Add(new BaseButton(new Milestone(Hue.Plum), 128, 128)).At(c_Ladder - 64, Above - 60);
        m_Number = Stone.Add(new Label(Letters.On(Hue.Plum, 60), $"{milestone.streakValue}"));
        ClaimButton = Add(new TextButton(Hue.Leaf, "Claim", 270, 104)).At(655, Above + 34);
        m_Seal = Add(new Image(new DoneSeal(), 100, 100)).At(834, Above - 64);
    }

    static SkyStreakManager Streak => SkyStreakManager.Ins;

    public BaseButton Chest { get; }
    public BaseButton Stone { get; }
    public TextButton ClaimButton { get; }

    /// <summary>Returns the metal of a chest: the more it holds, the richer it looks.</summary>
    public static ChestIcon.Metal MetalOf(int index)
    {
        var milestone = Streak.Milestones[index];
        if (index == Streak.Milestones.Count - 1) return ChestIcon.Metal.Royal;
        return milestone.isCheckpoint ? ChestIcon.Metal.Gold : milestone.rewards.Count > 1 ? ChestIcon.Metal.Silver : ChestIcon.Metal.Bronze;
    }

    /// <summary>Returns how far the rung of this win lies below the cloud.</summary>
    public float DepthOf(int streak) => (Streak.Milestones[m_Index].streakValue - streak) * Tall / m_Wins;

    public void Configure()
    {
        var value = Streak.Milestones[m_Index].streakValue;
        var isClaimed = Streak.IsClaimed(m_Index);
        var hue = Streak.HighestStreak >= value ? Hue.Gold : Hue.Plum;
        m_Rope.Look = new RopeLadder(Tall / m_Wins, Math.Clamp(Streak.CurrentStreak - value + m_Wins, 0, m_Wins));
        m_Rays.SetActive(m_Index == Streak.GetCurrentTargetIndex() && !isClaimed);
        Stone.Face!.Look = new Milestone(hue);
        m_Number.Look = Letters.On(hue, 60);
        Chest.Face!.Look = m_Look with { Open = isClaimed };
        m_Seal.SetActive(isClaimed);
        ClaimButton.SetActive(Streak.CanClaim(m_Index));
    }
}
