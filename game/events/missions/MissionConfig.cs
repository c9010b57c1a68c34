namespace Marrowick;

public sealed class MissionConfig : EventConfig
{
    public List<TaskDataBase> Tasks = [];
    public float freeTaskCooldownHours = 4;
    public int freeTaskMaxClaimsPerDay = 6;

    protected internal override string? Mistake()
    {
        for (var i = 0; i < Tasks.Count; i++)
        {
            var (id, (type, amount), _) = Tasks[i];
            var isTaken = Enum.TryParse<MissionType>(id, out _) || Tasks.FindIndex(task => task.taskID == id) < i;
            if (id == "" || isTaken) return $"Tasks, taskID \"{id}\": each needs a name of its own";
            if (type is not (RewardType.Coin or RewardType.UnlimitedLives) || amount <= 0) return $"Tasks, {id}: Reward must be coins or lives";
        }
        return null;
    }
}
