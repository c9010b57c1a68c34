namespace Marrowick;

/// <summary>Invites to the race of the day; the next win joins it.</summary>
public sealed class ArenaRacePopupUI : EventPopup
{
    /// <summary>Pictures and keys of the lines that explain the race.</summary>
    public static readonly (Look, string)[] Lines =
        [(new FlameIcon(), "ArenaRace_Rule1"), (new Picture("alarm-clock"), "ArenaRace_Rule2"), (new ChestIcon(), "ArenaRace_Rule3")];

    readonly Image m_Fire;
    readonly Image[] m_Runners;

    public ArenaRacePopupUI() : base("ArenaRace", "ArenaRace_Task", Hue.Coral, 1270, 700)
    {
        View.Add(new Image(new ArenaStand(302, 560, 330), 1080, 900)).At(-82, -2);
        m_Runners = [Runner("lion", Hue.Lagoon, 56), Runner("rabbit-face", Hue.Plum, 688)];
        m_Fire = Hero.Add(new Image(new FireBowl(1), 360, 400) { Pivot = new Vector2(.5f, 0) }).At(290, 212);
        StartButton.Label.Say("System_OK"); // the button only closes: the race starts with a win
        Rules = Add(new InfoPanel("ArenaRace", Lines));

        Image Runner(string head, Hue shirt, float x) => Hero.Add(new Image(new Athlete(head, shirt), 196, 240)).At(x, 358);
    }

    static ArenaRaceManager Race => ArenaRaceManager.Ins;

    /// <summary>True if the player can't join any more, which is so in the last hour of the day.</summary>
    protected override bool IsOver => !Race.AllowUserToJoin;

    protected override bool IsFirstLook() => Race.IsFirstLook();

    /// <summary>Opens the popup: the flame shoots up, and the runners hop in turn.</summary>
    public override void Open()
    {
        base.Open();
        Race.MarkTutorialSeen();
        m_Fire.KillTweens();
        m_Fire.Scale = new Vector2(1, .2f);
        m_Fire.ScaleTo(Vector2.One, .5f).Ease(Ease.OutBack).Delay(.1f);
        for (var i = 0; i < m_Runners.Length; i++) m_Runners[i].Jump(m_Runners[i].Position, 50, 2, .7f).Delay(.5f + .35f * i);
    }
}
