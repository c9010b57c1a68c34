namespace Marrowick;

/// <summary>Picture of a reward with its amount at the foot.</summary>
public class RewardSlot : Rect
{
    public RewardSlot(RewardType type, int amount, float size) : base(size, size)
    {
        Icon = Add(new Image(RewardIcon.Of(type), size * .82f, size * .82f));
        Icon.Position = new Vector2(0, size * .06f);
        Label = Add(new Label(Letters.Prize(size * .34f), "", size * 1.1f));
        Label.Position = new Vector2(0, -size * .36f);
        Show(type, amount);
    }

    public Image Icon { get; }
    public Label Label { get; }

    public void Show(RewardType type, int amount)
    {
        Icon.Look = RewardIcon.Of(type);
        Label.Show(() => AmountOf(type, amount));
    }

    /// <summary>Coins plain, lives as time, all else "x3".</summary>
    public static string AmountOf(RewardType type, int amount) => type switch
    {
        RewardType.Coin => amount.ToString("N0"),
        RewardType.UnlimitedLives => Help.FormatTimeDisplay(amount),
        _ => $"x{amount}",
    };
}
