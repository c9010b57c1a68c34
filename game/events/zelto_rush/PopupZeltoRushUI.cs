/*
 * Builds the invitation in its constructor, for the stage that the rush is at by then: a scene
 * with a moving road, a clock, and a row of chests whose look depends on that stage. Tapping a
 * chest opens a bubble with its rewards, or a short note if its stage lies behind the player. The
 * start button closes the popup, opens the stage and leads on to the race screen if a race is on.
 */
namespace Marrowick;

/// <summary>Invites to the next stage of the rush: its world, what it takes to win, and the three chests.</summary>
public sealed class PopupZeltoRushUI : EventPopup
{
    const float c_Tall = 1482, c_View = 540, c_Chests = 868;

    /// <summary>Length of road after which its border looks the same again.</summary>
    const float c_Road = 1120;

    /// <summary>Pictures and keys of the lines that explain the rush.</summary>
    public static readonly (Look, string)[] Lines =
        [(new RaceCart("bear", Hue.Coral), "ZeltoRush_Rule1"), (new ChestIcon(), "ZeltoRush_Rule2"), (new PennantIcon(Hue.Coral), "ZeltoRush_Rule3")];

    readonly Tips m_Tips;
    readonly Rect[] m_Chests;
    readonly int m_Stage = Rush.Stage;

    public PopupZeltoRushUI() : base("Zelto_Rush", Rush.HasWonAll ? "ZeltoRush_Again" : "ZeltoRush_Task", RushWorld.Of(Rush.Stage).Hue, c_Tall, c_View,
        number: Rush.StepOf(Rush.Stage))
    {
        var stage = m_Stage;
        View.Add(new Image(new RushScene(stage, 358), World.Width, 900)).At(-82, 0);
        var road = View.Add(new Rect { FollowsReader = false }.Stretch()).Add(new Rect()).At(0, 394);
        // Two equal pieces lie end to end and move left by exactly one length, so the jump back at
        // each loop can't be seen.
        for (var i = 0; i < 2; i++) road.Add(new Image(new RaceTrack(stage, 1, 0, 0), c_Road, 160)).At(i * c_Road, 0);
        road.MoveX(road.Position.X - c_Road, 2.4f).Ease(Ease.Linear).Loops(-1).LinkActive(road);
        var cart = Hero.Add(new RollingCart(UserProfileManager.Ins.Portrait.Picture, Hue.Coral, 456) { Drives = true }).At(310, -22);
        cart.ShakeMove(1, new Vector2(2), fadeOut: false).Loops(-1).LinkActive(cart);
        Hero.Add(new EventClock(Rush.GetRemainingTime)).At(52, 62);
        var shelf = Hero.Add(new Rect(Hero.Width, Hero.Height));
        m_Chests = [.. Enumerable.Range(1, ZeltoRushManager.LastStage).Select(number => AddChest(shelf, number, stage))];
        m_Tips = Add(new Tips());
        Rules = Add(new InfoPanel("Zelto_Rush", Lines));
        Rules.Closed += ShowGreatest;
        StartButton.SetListener(Start);
    }

    static ZeltoRushManager Rush => ZeltoRushManager.Ins;

    /// <summary>True if the rush has ended while the popup is open, which would then invite to the wrong stage.</summary>
    protected override bool IsOver => Rush.Stage != m_Stage;

    /// <summary>
    /// Not a mere query: it marks the info as seen before it answers true.
    /// </summary>
    protected override bool IsFirstLook()
    {
        if (!Rush.NeedShowTutorial) return false;
        Rush.MarkInfoSeen();
        return true;
    }

    protected override void Explain()
    {
        m_Tips.Hide();
        base.Explain();
    }

    /// <summary>
    /// Counts the metals backwards: the last stage gets the one with value 0, the stage before it
    /// 1.
    /// </summary>
    public static ChestIcon ChestOf(int stage) => new((ChestIcon.Metal)(ZeltoRushManager.LastStage - stage));

    Rect AddChest(Rect shelf, int number, int next)
    {
        var (isNext, isTaken) = (number == next, number < next);
        var size = isNext ? 258f : 220f;
        // Half the size is taken off both ways, so the middles stay at 194, 470 and 746 although
        // the next chest is larger.
        var slot = shelf.Add(new BaseButton(new StageSlot(isNext), size, size)).At(470 + (number - 2) * 276 - size / 2, c_Chests - size / 2);
        var chest = isNext ? 210f : 172f;
        slot.Face!.Add(new Image(ChestOf(number) with { Open = isTaken }, chest, chest) { Position = new Vector2(0, 22) });
        // Once all is won, every slot gets the seal, but the slot of the current stage still looks
        // closed and shows its contents.
        if (isTaken || Rush.HasWonAll) slot.Face.Add(new Image(new DoneSeal(), 96, 96) { Position = new Vector2(size / 2 - 34, size / 2 - 34) });
        slot.Face.Add(new CountBadge($"{number}", 58, isNext ? Hue.Coral : RushWorld.Of(next).Hue) { Position = new Vector2(0, -size / 2) });
        slot.SetListener(() =>
        {
            if (isTaken) m_Tips.Tell(Texts.Get("CardStreak_Claimed"), slot, new Vector2(0, 100));
            else ShowContents(number);
        });
        return slot;
    }

    void ShowContents(int stage)
    {
        // Slots are 276 apart, so the tip shifts by 276 / 690 = .4 from one chest to the next.
        var tip = .5f + m_Chests[stage - 1].Position.X / 690;
        m_Tips.Tell(new RewardBubble(SpeechBubble.Side.Down, tip, 160, Rush.RewardsOf(stage)), m_Chests[stage - 1], new Vector2(0, 88)); // name and task stay free
        m_Tips.HideSoon();
    }

    protected override void OnOpened()
    {
        // If the rules are open already, the bubble waits until they are closed.
        if (!Rules!.Active) ShowGreatest();
    }

    /// <summary>Shows what the greatest chest holds to players who haven't joined the rush yet.</summary>
    void ShowGreatest()
    {
        if (!Rush.Data.EventStart) ShowContents(ZeltoRushManager.LastStage);
    }

    void Start()
    {
        Close(c_FadeTime);
        Rush.OpenState();
        // Asked only after OpenState, because that call decides whether there is a race to show.
        if (Rush.IsRacing) ZeltoRushUI.OpenFirstTime();
    }
}
