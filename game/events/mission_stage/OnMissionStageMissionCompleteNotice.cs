namespace Marrowick;

/// <summary>A mission of this stage is done; its piece can be taken as soon as the stage is open.</summary>
public sealed record OnMissionStageMissionCompleteNotice(int StageIndex, MissionStageMissionSlot Slot) : GameEvent;
