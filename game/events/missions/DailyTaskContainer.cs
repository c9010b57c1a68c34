namespace Marrowick;

/// <summary>A gift in the chain beside the missions: its stop on the road, the road to the next one, and the parcel's tag.</summary>
public sealed class DailyTaskContainer : Rect
{
    /// <summary>Distance from one gift to the next, at least and at most.</summary>
    public const float Pitch = 178, MostPitch = 224;

    const float c_Road = 24;

    /// <summary>Colour of buttons further down the road.</summary>
    static readonly Hue s_Ahead = new("#B9DCF5", "#86B8E0", "#4F86B8", "#1F4F86");

    readonly Action<DailyTaskContainer> m_Claim;

    /// <summary>State that was shown last.</summary>
    (int Current, bool HasFreeGift)? m_Shown;

    public DailyTaskContainer(int index, Action<DailyTaskContainer> claim) : base(World.Width, 156)
    {
        (TaskIndex, m_Claim) = (index, claim);
        Prize = new Image(null, 118, 118);
    }

    static MissionManager Manager => MissionManager.Ins;

    public int TaskIndex { get; }

    /// <summary>Picture of the reward, from which it flies to the purse.</summary>
    public Image Prize { get; private set; }

    bool IsFree => TaskIndex == 0;

    /// <summary>Updates the gift if its state has changed. Called every second, since the free gift comes back by itself.</summary>
    public void Refresh()
    {
        var now = (Manager.CurrentTaskIndex, Manager.Gift.CanClaim);
        if (m_Shown == now) return;
        m_Shown = now;
        DestroyChildren();
        if (IsFree) Show(canClaim: now.CanClaim, isDone: false);
        else Show(canClaim: TaskIndex == now.CurrentTaskIndex, isDone: TaskIndex < now.CurrentTaskIndex);
    }

    void Show(bool canClaim, bool isDone)
    {
        var task = Manager.Tasks[TaskIndex];
        if (TaskIndex < Manager.Tasks.Count - 1)
            Add(new Image(new Rod(TaskIndex < Manager.CurrentTaskIndex ? Hue.Gold : Hue.Lagoon), c_Road, MostPitch - 28)).At(110 - c_Road / 2, 96);
        AddStop(canClaim, isDone);
        var state = canClaim ? ParcelTag.State.Current : isDone || IsFree ? ParcelTag.State.Open : ParcelTag.State.Ahead;
        var tag = Add(new Image(new ParcelTag(state), 840, 156)).At(200, 0);
        Prize = tag.Add(new Image(RewardIcon.Of(task.Reward), 118, 118)).At(33, 17);
        tag.Add(new Label(Letters.Prize(70), "", 300, 100) { Align = Align.Left }.Say(task.Reward)).At(170, 28);
        if (isDone || IsFree && Manager.Gift.IsUsedUp) tag.Add(new Image(new DoneSeal(), 112, 112)).At(594, 20);
        else if (canClaim)
        {
            var needsAd = !IsFree && !task.isFirst;
            var button = tag.Add(new TextButton(Hue.Leaf, "Claim", 330, 122, needsAd ? new AdIcon() : null)).At(476, 14);
            if (!needsAd) button.Reach = [tag];
            button.SetListener(() => m_Claim(this));
            if (IsFree || !Manager.Gift.CanClaim) button.Breathe();
        }
        else
        {
            var button = tag.Add(new TextButton(IsFree ? Hue.Grey : s_Ahead, "Claim", 270, 108)).At(516, 20);
            button.SetInteractable(!IsFree); // the free gift shows its time above
            button.SetListener(() => Toast.Say("EndlessOfferClaimLater"));
            if (!IsFree) button.Add(new Image(new PadlockIcon(KeyHue.Yellow), 78, 78)).At(244, -34);
        }
    }

    void AddStop(bool canClaim, bool isDone)
    {
        var hue = canClaim ? Hue.Leaf : isDone ? Hue.Gold : Hue.Lagoon;
        var size = canClaim ? 124 : 104;
        var stop = Add(new Image(new Milestone(hue), size, size)).At(110 - size / 2, 76 - size / 2);
        if (IsFree) stop.Add(new Image(new GiftBox(Hue.Coral, Hue.Gold), 88, 88));
        else if (isDone) stop.Add(new Image(new GlyphIcon(Glyph.Check, hue), 60, 60));
        else stop.Add(new Label(Letters.On(hue, 56), $"{TaskIndex}", 90, 70));
        if (canClaim) stop.PopIn(.25f);
    }
}
