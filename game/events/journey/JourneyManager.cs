using System.Globalization;

namespace Marrowick;

/// <summary>The journey: an endless road that leads on with every won level, past gifts and new places to be at home.</summary>
public sealed class JourneyManager : Singleton<JourneyManager>
{
    static readonly Saved<bool> s_HasBegun = new("IsInitJourney");
    static readonly Saved<int> s_BaseLevel = new("BaseLevelActiveJourney"), s_Home = new("JourneyActiveBG");
    static readonly Saved<string> s_Claimed = new("JourneyClaimedLevels");

    // Earlier versions had a key for each stage. The last value tells them that these are gone
    static readonly SavedFamily<bool> s_OldClaimed = new("JourneyClaimed*"), s_OldHome = new("JourneyUsingBG*");
    static readonly Saved<bool> s_IsNew = new("JourneySaveMigratedV3");

    /// <summary>Places in the order in which they come. Only add new ones at the end, or a player's home becomes another place.</summary>
    public static readonly IReadOnlyList<Scenery> Places =
    [
        new MarketPlace(), new HarbourPlace(), new WinterPlace(), new OasisPlace(), new FairPlace(), new LakePlace(),
        new BlossomPlace(), new TulipPlace(), new CliffPlace(), new BambooPlace(), new MaplePlace(), new RoofPlace(),
    ];

    public JourneyConfig Config { get; } = EventConfig.Read<JourneyConfig>("journey.json");

    /// <summary>Levels whose gift was taken, or whose place was shown.</summary>
    readonly SortedSet<int> m_ClaimedLevels = [];

    /// <summary>Level at which the player's journey begins. Above 0 if they had won levels before the game had a journey.</summary>
    int m_BaseLevel;

    /// <summary>Level of the place that is home now.</summary>
    int m_ActiveBgLevel;

    /// <summary>The place that the player has chosen for home.</summary>
    public Scenery CurrentGameBackground { get; private set; } = Places[0];

    /// <summary>All stages from the first on. They never end.</summary>
    public IEnumerable<JourneyData> Stages
    {
        get
        {
            var places = 0;
            for (var i = 0; ; i++)
            {
                var rewards = Config.RowOf(i).rewards;
                var place = rewards.Count == 0 ? Places[places++ % Places.Count] : null;
                yield return new JourneyData(i, m_BaseLevel + Config.LevelOf(i), place, rewards);
            }
        }
    }

    /// <summary>All stages from place to place. They never end.</summary>
    public IEnumerable<JourneyLeg> Legs
    {
        get
        {
            var place = Stages.First();
            var gifts = new List<JourneyData>();
            foreach (var stage in Stages.Skip(1))
            {
                if (stage.Place == null)
                {
                    gifts.Add(stage);
                    continue;
                }
                yield return new JourneyLeg(place, gifts, stage.LevelRequirement);
                (place, gifts) = (stage, []);
            }
        }
    }

    public override void Load()
    {
        if (s_HasBegun.Change(true)) s_BaseLevel.Value = (LevelManager.Ins.IndexLevel + 6) / 10 * 10;
        m_BaseLevel = Math.Clamp(s_BaseLevel.Value, 0, GameSave.MostLevels);
        m_ClaimedLevels.Clear();
        foreach (var text in s_Claimed.Value.Split(','))
            if (int.TryParse(text, CultureInfo.InvariantCulture, out var level)) m_ClaimedLevels.Add(level);
        m_ActiveBgLevel = s_Home.Exists ? s_Home.Value : -1;
        TakeOldKeys();
        var saved = Math.Min(m_ActiveBgLevel, GameSave.MostLevels);
        var home = StageAt(saved) ?? StageAt(saved + 1); // earlier versions had most stages a level before
        Settle(home is { Place: not null } ? home : Stages.First());
    }

    /// <summary>Takes over what earlier versions have saved under a key for each stage.</summary>
    void TakeOldKeys()
    {
        foreach (var key in CloudSaveManager.Ins.DataPlayer.ListKeyPlayerKey.Select(entry => entry.key).ToList())
        {
            var (claimed, home) = (LevelIn(s_OldClaimed), LevelIn(s_OldHome));
            if (claimed == null && home == null) continue;
            if (new Saved<bool>(key).Value)
            {
                if (claimed != null) m_ClaimedLevels.Add(claimed.Value);
                if (home != null && m_ActiveBgLevel < 0) m_ActiveBgLevel = home.Value;
            }
            CloudSaveManager.Ins.RemoveKey(key);

            int? LevelIn(SavedKey family) => int.TryParse(family.MemberIn(key), CultureInfo.InvariantCulture, out var level) ? level : null;
        }
    }

    /// <summary>Returns the stage that needs exactly this number of won levels, or null if there is none.</summary>
    JourneyData? StageAt(int level)
    {
        var last = Stages.TakeWhile(stage => stage.LevelRequirement <= level).LastOrDefault();
        return last?.LevelRequirement == level ? last : null;
    }

    public static bool IsReached(JourneyData stage) => stage.IsReachedWith(LevelManager.Ins.IndexLevel);

    /// <summary>True if the stage's gift was taken, or its place was shown. Always true for the first place.</summary>
    public bool IsClaimed(JourneyData stage) =>
        stage.Index == 0 || m_ClaimedLevels.Contains(stage.LevelRequirement)
        || m_ClaimedLevels.Contains(stage.LevelRequirement - 1); // earlier versions had it a level before

    public bool IsHome(JourneyData stage) => stage.LevelRequirement == m_ActiveBgLevel;

    /// <summary>Stage that the last win has reached, or null if there is none or it has nothing to show any more.</summary>
    public JourneyData? Arrived => StageAt(LevelManager.Ins.IndexLevel) is { } stage && !IsClaimed(stage) ? stage : null;

    /// <summary>Books a gift, or makes a new place home. Returns null if the stage isn't reached yet, or was claimed before.</summary>
    public IReadOnlyList<Reward>? ClaimReward(JourneyData stage)
    {
        if (!IsReached(stage) || IsClaimed(stage)) return null;
        AnalyticManager.LogEvent("user_journey", ("milestone_id", $"{stage.Index}"), ("level", LevelManager.Ins.NumberText));
        var given = Rewards.Grant(stage.Rewards, "journey");
        m_ClaimedLevels.Add(stage.LevelRequirement);
        if (stage.Place == null) SaveData();
        else Settle(stage);
        return given;
    }

    /// <summary>Makes a place the player's home if it has been reached.</summary>
    public void SetUsingBackground(JourneyData stage)
    {
        if (IsReached(stage) && stage.Place != null) Settle(stage);
    }

    void Settle(JourneyData stage)
    {
        m_ActiveBgLevel = stage.LevelRequirement;
        CurrentGameBackground = stage.Place!;
        SaveData();
    }

    void SaveData()
    {
        s_Claimed.Value = string.Join(',', m_ClaimedLevels);
        s_Home.Value = m_ActiveBgLevel;
        s_IsNew.Value = true;
    }
}
