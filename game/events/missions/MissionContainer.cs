namespace Marrowick;

/// <summary>A mission on its letter, with its reward as the stamp.</summary>
public sealed class MissionContainer : Rect
{
    public const float Tall = 196;

    readonly Action<MissionContainer> m_Claim, m_Go;
    ProgressBar? m_Bar;
    TextButton? m_Button;

    public MissionContainer(Mission mission, Action<MissionContainer> claim, Action<MissionContainer> go) : base(1000, Tall)
    {
        (Mission, m_Claim, m_Go) = (mission, claim, go);
        Stamp = new Rect(128, 128);
    }

    public Mission Mission { get; }

    /// <summary>Stamp with the reward, from which it flies to the purse.</summary>
    public Rect Stamp { get; private set; }

    /// <summary>Order in the list: 0 for missions that can be claimed, 1 for open ones, 2 for claimed ones.</summary>
    public int Rank => Mission.IsClaimed ? 2 : Mission.IsCompleted ? 0 : 1;

    bool CanClaim => Mission is { IsCompleted: true, IsClaimed: false };

    public void Show()
    {
        var before = m_Bar?.Value ?? 0;
        DestroyChildren();
        var letter = Add(new Image(new Envelope(CanClaim), Width, Tall));
        letter.Add(new Image(new Stamp(StampHue), 140, 140)).At(36, 28);
        Stamp = letter.Add(new RewardSlot(Mission.Reward, 128)).At(42, 34);
        letter.Add(new Label(Letters.OnCream(46), "", 468, 70) { Align = Align.Left }).At(206, 31).Say($"Mission_{Mission.Type}");
        m_Bar = letter.Add(new ProgressBar(440, 46, Mission.IsCompleted ? Hue.Leaf : Hue.Gold) { Value = before }).At(208, 108);
        m_Bar.FillTo((float)Mission.Amount / Mission.Target, .5f);
        m_Bar.Label.Text = $"{Mission.Amount}/{Mission.Target}";
        if (Mission.IsClaimed) letter.Add(new Image(new DoneSeal(), 132, 132)).At(774, 30);
        else if (CanClaim) AddButton(letter, Hue.Leaf, "Claim", m_Claim).Reach = [letter];
        else AddButton(letter, Hue.Lagoon, "Mission_Go", m_Go);
    }

    /// <summary>Colour of the stamp: green if the reward can be claimed. The other missions take turns with two colours.</summary>
    TopicHue StampHue
    {
        get
        {
            if (CanClaim) return TopicHue.Leaf;
            return (int)Mission.Type % 2 == 0 ? TopicHue.Lagoon : TopicHue.Coral;
        }
    }

    TextButton AddButton(Rect letter, Hue hue, string text, Action<MissionContainer> tapped)
    {
        m_Button = letter.Add(new TextButton(hue, text, 264, 116)).At(706, 36);
        m_Button.SetListener(() => tapped(this));
        return m_Button;
    }

    /// <summary>Lets the button breathe if the reward can be claimed. Called for the first mission in the list.</summary>
    public void Invite()
    {
        if (CanClaim && !m_Button!.IsTweening()) m_Button!.Breathe();
    }
}
