namespace Marrowick;

/// <summary>One kind of booster as the player has it. Buttons and popups hold on to it, so it is never replaced.</summary>
public sealed class Booster(BoosterDataBase data, Saved<int> amount, Saved<bool> unlock)
{
    const int c_Most = 1_000_000;

    public BoosterType BoosterType { get; } = data.BoosterType;
    public int BoosterPrice { get; } = data.BoosterPrice;

    /// <summary>Number of the level that introduces the booster, from 1.</summary>
    public int BoosterLevelUnlock { get; internal set; } = data.BoosterLevelUnlock;

    public Look BoosterIcon { get; } = new BoosterIcon(data.BoosterType);

    /// <summary>True if the booster fetches cards for topics on the board.</summary>
    public bool NeedsTopic => BoosterType is BoosterType.Magnet or BoosterType.ChooseTopic;

    public int Amount { get => Math.Clamp(amount.Value, 0, c_Most); set => amount.Value = Math.Clamp(value, 0, c_Most); }
    public bool Unlock { get => unlock.Value; set => unlock.Value = value; }

    /// <summary>Name of the booster in analytics.</summary>
    public string LogName => "booster_" + $"{BoosterType}".ToLowerInvariant();

    public string Notice => Texts.Get(data.Notice);
}
