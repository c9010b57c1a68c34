namespace Marrowick;

/// <summary>Picture of a reward with its amount at the foot.</summary>
public class RewardSlot : Rect
{
    public RewardSlot(Reward reward, float size) : base(size, size)
    {
        FollowsReader = true;
        Icon = Add(new Image(null, size * .82f, size * .82f));
        Icon.Position = new Vector2(0, size * .06f);
        Label = Add(new Label(Letters.Prize(size * .34f), "", size * 1.1f));
        Label.Position = new Vector2(0, -size * .36f);
        Show(reward);
    }

    public Image Icon { get; }
    public Label Label { get; }

    public void Show(Reward reward)
    {
        Icon.Look = RewardIcon.Of(reward);
        Label.Say(reward);
    }

    /// <summary>Places the amount beside the picture, and makes it larger.</summary>
    public void Widen()
    {
        var size = Height;
        Label.Look = Letters.Prize(MathF.Min(size * .7f, 58));
        Label.Width = 0;
        var text = Label.TextSize.X;
        Width = size + text + 8;
        Icon.Size = new Vector2(size * .94f);
        Icon.Position = new Vector2((size - Width) / 2, 0);
        Label.Position = new Vector2((Width - text) / 2, 0);
    }

    /// <summary>Returns the amount as text: plain for coins, a time for lives, and "x3" for everything else.</summary>
    public static string AmountOf(Reward reward) => reward.Type switch
    {
        RewardType.Coin => reward.Amount.ToString("N0"),
        RewardType.UnlimitedLives => Help.FormatTimeDisplay(reward.Amount),
        _ => $"x{reward.Amount}",
    };
}
