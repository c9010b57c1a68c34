/*
 * Builds the row of one mission slot, which the screen reuses for whichever stage is selected.
 * Show asks the season manager for the state, drops the old children and builds one of three
 * faces: claimable with a button, claimed with a seal, or open with a progress bar. The row stores
 * no progress, so it has to be shown again after a claim or a change of stage.
 */
namespace Marrowick;

/// <summary>One mission: how far the player is with it, and the piece that it brings.</summary>
public sealed class MissionStageMissionContainer : BaseButton
{
    public const float Tall = 128;

    /// <summary>
    /// Indexed by the number of the slot, so the order must follow the enum: M3, number 2, gets the
    /// race cart.
    /// </summary>
    static readonly Look[] s_Pictures = [new CoinPile(), new Bee(), new RaceCart("bear", Hue.Coral), new Picture("skull")];

    readonly Action m_Tapped;

    public MissionStageMissionContainer(MissionStageMissionSlot slot, Action tapped)
    {
        Size = new Vector2(948, Tall);
        SizeClick = .98f;
        Slot = slot;
        // Row and Claim button share this action, so a tap beside the button claims too.
        SetListener(m_Tapped = tapped);
    }

    public MissionStageMissionSlot Slot { get; }

    public static Look PictureOf(MissionStageMissionSlot slot) => s_Pictures[(int)slot];

    static MissionStageManager Season => MissionStageManager.Ins;

    /// <param name="isNext">True for the first mission whose piece can be taken. Only its button breathes.</param>
    public void Show(int stage, bool isNext)
    {
        var isReady = Season.CanClaimMission(stage, Slot);
        DestroyChildren();
        Face = Add(new Image(new ListRow(isReady ? 1 : 0), Width, Tall));
        Face.Add(new Image(PictureOf(Slot), 92, 92)).At(28, 16);
        if (isReady)
        {
            AddName(32, 48, 540);
            AddButton(isNext);
        }
        else if (Season.IsMissionClaimed(stage, Slot))
        {
            AddName(32, 48, 540);
            AddMark(new DoneSeal());
        }
        else
        {
            AddName(8, 44, 580);
            AddBar(stage);
            AddMark(Season.IsStageUnlocked(stage) ? new PuzzlePiece() : new PadlockIcon(KeyHue.Yellow));
        }
    }

    void AddName(float y, float size, float width) =>
        Face!.Add(new Label(Letters.OnCream(size), "", width, 60) { Align = Align.Left }).At(146, y).Say($"MissionStage_{Slot}");

    void AddButton(bool isNext)
    {
        var button = Face!.Add(new TextButton(Hue.Leaf, "Claim", 214, 96)).At(716, 14);
        button.SetListener(m_Tapped);
        if (isNext) button.Breathe();
    }

    void AddMark(Look mark) => Face!.Add(new Image(mark, 104, 104)).At(802, 10);

    void AddBar(int stage)
    {
        var target = Season.GetTarget(stage, Slot);
        // The count belongs to the slot, not to a stage, so it can pass this target. The cap turns
        // 150 of 120 into 120/120 and a full bar.
        var done = Math.Min(Season.GetSharedProgress(Slot), target);
        var bar = Face!.Add(new ProgressBar(580, 42, Hue.Leaf) { Value = (float)done / target }).At(146, 70);
        bar.Label.Show(() => $"{done:N0}/{target:N0}");
    }
}
