namespace Marrowick;

public sealed class MissionConfig : EventConfig
{
    /// <summary>Each day draws one row for each mission.</summary>
    public Dictionary<MissionType, List<MissionGoal>> Missions = [];

    /// <summary>For all of them, beside a booster that chance picks.</summary>
    public List<Reward> Chest = [];

    public List<TaskDataBase> Tasks = [];
    public float freeTaskCooldownHours = 4;
    public int freeTaskMaxClaimsPerDay = 6;

    /// <summary>A small one where the file can't be read.</summary>
    public MissionGoal Draw(MissionType type) =>
        World.Current.Random.Of(Missions.GetValueOrDefault(type, [])) ?? new MissionGoal(3, new Reward(RewardType.Coin, 50));

    protected internal override string? Mistake()
    {
        foreach (var type in Enum.GetValues<MissionType>())
            if (Missions.GetValueOrDefault(type, []) is not { Count: > 0 } goals || goals.Exists(static goal => goal.Target < 1 || !IsSmall(goal.Reward)))
                return $"Missions, {type}: needs rows, each with a Target above 0 and a Reward of coins or lives";
        if (!IsPrize(Chest)) return "Chest needs rewards, each with an Amount above 0";
        for (var i = 0; i < Tasks.Count; i++)
        {
            var (id, reward, _) = Tasks[i];
            var isTaken = Enum.TryParse<MissionType>(id, out _) || Tasks.FindIndex(task => task.taskID == id) < i;
            if (id == "" || isTaken) return $"Tasks, taskID \"{id}\": each needs a name of its own";
            if (!IsSmall(reward)) return $"Tasks, {id}: Reward must be coins or lives";
        }
        return null;
    }

    static bool IsSmall(Reward reward) => reward is { Type: RewardType.Coin or RewardType.UnlimitedLives, Amount: > 0 };
}
