namespace Marrowick;

/// <summary>One mission: how far the player is with it, and the piece that it brings.</summary>
public sealed class MissionStageMissionContainer : BaseButton
{
    public const float Tall = 128;

    static readonly Look[] s_Pictures = [new CoinPile(), new Bee(), new RaceCart("bear", Hue.Coral), new Picture("skull")];

    readonly Action m_Tapped;

    public MissionStageMissionContainer(MissionStageMissionSlot slot, Action tapped)
    {
        Size = new Vector2(948, Tall);
        SizeClick = .98f;
        Slot = slot;
        SetListener(m_Tapped = tapped);
    }

    public MissionStageMissionSlot Slot { get; }

    public static Look PictureOf(MissionStageMissionSlot slot) => s_Pictures[(int)slot];

    static MissionStageManager Season => MissionStageManager.Ins;

    /// <param name="isNext">True for the first mission whose piece can be taken. Only its button breathes.</param>
    public void Show(int stage, bool isNext)
    {
        var (isClaimed, isReady, isUnlocked) = (Season.IsMissionClaimed(stage, Slot), Season.CanClaimMission(stage, Slot), Season.IsStageUnlocked(stage));
        var isOpen = !isClaimed && !isReady;
        DestroyChildren();
        Face = Add(new Image(new ListRow(isReady ? 1 : 0), Width, Tall));
        Face.Add(new Image(PictureOf(Slot), 92, 92)).At(28, 16);
        Face.Add(new Label(Letters.OnCream(isOpen ? 44 : 48), "", isOpen ? 580 : 540, 60) { Align = Align.Left })
            .At(146, isOpen ? 8 : 32).Say($"MissionStage_{Slot}");
        if (isOpen) AddBar(stage);
        if (isReady)
        {
            var button = Face.Add(new TextButton(Hue.Leaf, "Claim", 214, 96)).At(716, 14);
            button.SetListener(m_Tapped);
            if (isNext) button.Breathe();
        }
        else
        {
            Look mark = isClaimed ? new DoneSeal() : isUnlocked ? new PuzzlePiece() : new PadlockIcon(KeyHue.Yellow);
            Face.Add(new Image(mark, 104, 104)).At(802, 10);
        }
    }

    void AddBar(int stage)
    {
        var target = Season.GetTarget(stage, Slot);
        var done = Math.Min(Season.GetSharedProgress(Slot), target);
        var bar = Face!.Add(new ProgressBar(580, 42, Hue.Leaf) { Value = (float)done / target }).At(146, 70);
        bar.Label.Text = $"{done:N0}/{target:N0}";
    }
}
