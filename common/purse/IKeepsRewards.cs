namespace Marrowick;

/// <summary>A manager that keeps a kind of reward which isn't in the purse.</summary>
public interface IKeepsRewards
{
    bool Keeps(RewardType type);

    /// <summary>It can be given today; else coins stand for it.</summary>
    bool IsOpen => true;

    /// <param name="placement">Where they come from, for the analytics.</param>
    void Book(IReadOnlyList<Reward> rewards, string placement);

    /// <summary>Shows what is booked on its way.</summary>
    void Fly(Reward reward, Vector2 from, float delay);
}
