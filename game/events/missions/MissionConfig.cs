namespace Marrowick;

public sealed class MissionConfig : EventConfig
{
    /// <summary>Possible goals of each mission. Each day draws one of them.</summary>
    public Dictionary<MissionType, List<MissionGoal>> Missions = [];

    /// <summary>Rewards for doing all missions of a day, beside a random booster.</summary>
    public List<Reward> Chest = [];

    public List<TaskDataBase> Tasks = [];
    public float freeTaskCooldownHours = 4;
    public int freeTaskMaxClaimsPerDay = 6;

    /// <summary>Returns a random goal for a mission, or a small one if the list has none.</summary>
    public MissionGoal Draw(MissionType type) =>
        World.Current.Random.Of(Missions.GetValueOrDefault(type, [])) ?? new MissionGoal(3, new Reward(RewardType.Coin, 50));

    /// <summary>Removes each row with a mistake. The others stay, so that there are missions each day.</summary>
    protected internal override void Settle(Action<string> complain)
    {
        foreach (var type in Enum.GetValues<MissionType>())
        {
            var goals = Missions.GetValueOrDefault(type, []);
            if (goals.RemoveAll(static goal => goal.Target < 1 || !IsSmall(goal.Reward)) > 0 || goals.Count == 0)
                complain($"Missions, {type}: needs rows, each with a Target above 0 and a Reward of coins or lives");
        }
        if (!IsPrize(Chest)) complain("Chest needs rewards, each with an Amount above 0");
        for (var i = Tasks.Count - 1; i >= 0; i--)
        {
            var (id, reward, _) = Tasks[i];
            var isTaken = Enum.TryParse<MissionType>(id, out _) || Tasks.FindIndex(task => task.taskID == id) < i;
            if (!string.IsNullOrEmpty(id) && !isTaken && IsSmall(reward)) continue;
            complain($"Tasks, taskID \"{id}\": each needs a name of its own and a Reward of coins or lives");
            Tasks.RemoveAt(i);
        }
    }

    protected internal override string? Mistake() => null;

    static bool IsSmall(Reward reward) => reward is { Type: RewardType.Coin or RewardType.UnlimitedLives, Amount: > 0 };
}
