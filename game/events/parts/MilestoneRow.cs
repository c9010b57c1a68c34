namespace Marrowick;

/// <summary>
/// Base of one prize in an event's list: what it holds, and near its right end how far the player is with it. Padlock and seal are the
/// same everywhere; the prize that is played for now has the event's own sign.
/// </summary>
public abstract class MilestoneRow : BaseButton
{
    readonly Image m_Mark;

    /// <param name="size">Of the prize in the middle.</param>
    protected MilestoneRow(float width, float height, Reward prize, float size)
    {
        SizeClick = .97f;
        Size = new Vector2(width, height);
        Face = Add(new Image(null, width, height));
        Add(new RewardSlot(prize.Type, prize.Amount, size) { Position = new Vector2(0, 5) });
        m_Mark = Add(new Image { Position = new Vector2(width / 2 - 98, 3) });
    }

    public PrizeState State
    {
        get;
        set
        {
            field = value;
            m_Mark.Look = value switch { PrizeState.Claimed => new DoneSeal(), PrizeState.Locked => new PadlockIcon(KeyHue.Yellow), _ => Sign };
            m_Mark.Size = new Vector2(Height * (value switch { PrizeState.Claimed => .54f, PrizeState.Locked => .47f, _ => .62f }));
            Show(value);
        }
    }

    protected abstract Look Sign { get; }

    /// <summary>The row's own looks.</summary>
    protected abstract void Show(PrizeState state);
}
