namespace Marrowick;

/// <summary>A win earned so many points in the card streak.</summary>
public sealed record OnCardStreakPoints(int Points) : GameEvent;

/// <summary>The player has won a stage of the rush.</summary>
public sealed record OnCompleteZeltoRushStage(int Stage) : GameEvent;

/// <summary>Home begins to show this. Null: nothing more comes, and PLAY answers at once.</summary>
public sealed record OnHomeStep(HomeStep? Step) : GameEvent;

/// <summary>The lucky wheel turns, and its prize is booked.</summary>
public sealed record OnCompleteLuckSpin : GameEvent;

/// <summary>A mission of this stage is done; its piece can be taken as soon as the stage is open.</summary>
public sealed record OnMissionStageMissionCompleteNotice(int StageIndex, MissionStageMissionSlot Slot) : GameEvent;
