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

    public void Show()
    {
        var before = m_Bar?.Value ?? 0;
        DestroyChildren();
        var isReady = Rank == 0;
        var letter = Add(new Image(new Envelope(isReady), Width, Tall));
        letter.Add(new Image(new Stamp(isReady ? TopicHue.Leaf : (int)Mission.Type % 2 == 0 ? TopicHue.Lagoon : TopicHue.Coral), 140, 140)).At(36, 28);
        Stamp = letter.Add(new RewardSlot(Mission.Reward, 128)).At(42, 34);
        letter.Add(new Label(Letters.OnCream(46), "", 468, 70) { Align = Align.Left }).At(206, 31).Say($"Mission_{Mission.Type}");
        m_Bar = letter.Add(new ProgressBar(440, 46, Rank == 1 ? Hue.Gold : Hue.Leaf) { Value = before }).At(208, 108);
        m_Bar.FillTo((float)Mission.Amount / Mission.Target, .5f);
        m_Bar.Label.Text = $"{Mission.Amount}/{Mission.Target}";
        if (Mission.IsClaimed) letter.Add(new Image(new DoneSeal(), 132, 132)).At(774, 30);
        else
        {
            m_Button = letter.Add(new TextButton(isReady ? Hue.Leaf : Hue.Lagoon, isReady ? "Claim" : "Mission_Go", 264, 116)).At(706, 36);
            if (isReady) m_Button.Reach = [letter];
            m_Button.SetListener(() => (isReady ? m_Claim : m_Go)(this));
        }
    }

    /// <summary>Lets the button breathe if the reward can be claimed. Called for the first mission in the list.</summary>
    public void Invite()
    {
        if (Rank == 0 && !m_Button!.IsTweening()) m_Button!.Breathe();
    }
}
