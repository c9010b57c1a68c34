namespace Marrowick;

/// <summary>Sent when a win has earned points in the card streak.</summary>
public sealed record OnCardStreakPoints(int Points) : GameEvent;

/// <summary>Sent when the player has won a stage of the rush.</summary>
public sealed record OnCompleteZeltoRushStage(int Stage) : GameEvent;

/// <summary>Sent when home begins to show this step. Null means that nothing more comes, and PLAY answers at once.</summary>
public sealed record OnHomeStep(HomeStep? Step) : GameEvent;

/// <summary>Sent when the lucky wheel turns. Its prize is booked by then.</summary>
public sealed record OnCompleteLuckSpin : GameEvent;

/// <summary>Sent when a mission of this stage is done. Its piece can be taken as soon as the stage is open.</summary>
public sealed record OnMissionStageMissionCompleteNotice(int StageIndex, MissionStageMissionSlot Slot) : GameEvent;
