/*
 * Builds the race screen in two steps: the constructor places the parts that stay, and Build fills
 * them for the current stage. Configure calls Build each time it runs, before it starts the Race
 * routine, which moves the lanes made here. Build reads stage, racers and rewards from
 * ZeltoRushManager, so the rush has to be refreshed first. The order of m_Lanes matters to the
 * rest of the class, which takes the last lane as the player's.
 */
namespace Marrowick;

public sealed partial class ZeltoRushUI
{
    const float c_Track = 442, c_TrackTall = 1010;

    /// <summary>Share of a tall window's additional height that lies above the race.</summary>
    const float c_Sinks = .4f;

    readonly Image m_Scene;
    readonly CountBadge m_Stage;
    readonly Image m_Track;
    readonly Image[] m_Fans;
    readonly Rect m_Road;
    readonly Image m_Plate;
    readonly Label m_Text;

    /// <summary>Chest and rewards for which everybody races. Hidden once somebody has won them.</summary>
    readonly Rect m_Stake;
    readonly BaseButton m_Chest;
    readonly Rect m_Prizes;
    readonly TextButton m_Claim;
    readonly TextButton m_Continue;

    /// <summary>Lanes of the race from top to bottom. The player's is the last one.</summary>
    RushLane[] m_Lanes = [];

    public ZeltoRushUI() : base(Rush.GetRemainingTime, new InfoPanel("HowItWorks", PopupZeltoRushUI.Lines))
    {
        m_Scene = Place.Add(new Image(null, 0, 0));
        m_Scene.Stretch();
        Ribbon = Place.Add(new Rect(560, 132)).At(260, 40);
        m_Stage = Place.Add(new CountBadge("", 74, Hue.Gold));
        Clock.At(560, 208);
        var room = Place.Add(new Rect(World.Width, 1920));
        // Splits additional height 40 to 60. In a window 2400 tall, 480 are left over: the anchor
        // lies 960 below the top, the centre another 192 lower at 1152, so the room begins at 192,
        // which is .4 of 480.
        room.SetAnchor(.5f, 1 - c_Sinks).Anchored = new Vector2(0, 1920 * c_Sinks - 960);
        var race = room.Add(new Rect(World.Width, c_TrackTall) { FollowsReader = false }).At(0, c_Track);
        m_Track = race.Add(new Image(null, World.Width, c_TrackTall));
        // Two separate halves, so that Cheer can let the second jump .2 seconds after the first.
        m_Fans = [.. Enumerable.Range(0, 2).Select(half => race.Add(new Image(new RaceFans(half), RaceFans.Wide, c_TrackTall)).At(RaceTrack.Stand, 0))];
        m_Road = race.Add(new Rect(World.Width, c_TrackTall));
        m_Plate = room.Add(new Image(null, 960, 104)).At(60, 1486);
        m_Text = m_Plate.Add(new Label(Letters.On(Hue.Leaf, 46) with { Drop = 0 }, "", 900, 90));
        m_Stake = room.Add(new Rect(World.Width, 370)).At(0, 1550);
        m_Stake.Add(new Image(new Halo("#FFF3A8", .8f), 420, 420)).At(-30, 0);
        m_Chest = m_Stake.Add(new BaseButton(new ChestIcon(), 276, 276)).At(38, 44);
        m_Prizes = m_Stake.Add(new Rect(0, 0)).At(350, 202);
        m_Claim = room.Add(new TextButton(Hue.Leaf, "Claim", 600, 170)).At(240, 1666);
        // Shares its place with the claim button. Configure hides both, and the result of the race
        // decides which one appears.
        m_Continue = room.Add(new TextButton(Hue.Leaf, "Continue", 600, 170)).At(240, 1666);
    }

    /// <summary>Sets up colours, road and racers of the stage.</summary>
    void Build()
    {
        var stage = Rush.Stage;
        var step = Rush.StepOf(stage);
        var hue = RushWorld.Of(stage).Hue;
        m_Scene.Look = new RushScene(stage, c_Track - 10) { Sinks = c_Sinks };
        // Emptied before it is filled, like the road and the prizes below, since Build runs
        // repeatedly and the old children would pile up.
        Ribbon!.DestroyChildren();
        Ribbon.Add(new TitleRibbon(hue, "Zelto_Rush", 560, 132));
        m_Stage.Say($"Stage{stage}");
        // Keeps the right edge at 490, next to the clock, however long the text: a badge 200 wide
        // starts at 290. It has to follow Say, which changes the text.
        m_Stage.At(490 - m_Stage.Width, 208);
        // The player is appended after sorting, so their lane index is racers.Count - 1, as the
        // track is told below.
        var racers = Rush.Racers.OrderBy(static racer => racer.IndexPlayer).Append(Rush.Player).ToList();
        m_Track.Look = new RaceTrack(stage, racers.Count, step, racers.Count - 1);
        m_Road.DestroyChildren();
        var tall = (c_TrackTall - 2 * RaceTrack.Kerb) / racers.Count;
        m_Lanes = [.. racers.Select((racer, i) => m_Road.Add(new RushLane(racer, racer == Rush.Player, tall, step)).At(0, RaceTrack.Kerb + i * tall))];
        m_Plate.Look = new NotePlate(hue);
        m_Text.Look = Letters.On(hue, 46) with { Drop = 0 };
        m_Text.Say("ZeltoRush_Task", step);
        m_Chest.Face!.Look = PopupZeltoRushUI.ChestOf(stage);
        m_Prizes.DestroyChildren();
        m_Prizes.Add(new RewardBubble(SpeechBubble.Side.Left, .5f, 196, Rush.RewardsOf(stage), room: 710)).Open();
    }
}
