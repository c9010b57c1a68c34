namespace Marrowick.Soak;

/// <summary>A player who drops by for weeks. The same seed and the same deeds always make the same life.</summary>
sealed class Regular(int seed, int level, DateTime from, IReadOnlyList<Deed> deeds)
{
    const int c_Starts = 4;

    readonly Promise[] m_Promises = [new CountsOn(), new PaysOnce(), new LetsGo(), new SaysWhatIs(), new Remembers()];
    readonly Device[] m_Devices = [new(), new()];
    readonly CloudFile m_Cloud = new();
    int m_Device, m_Starts;

    public Preferences Saved => m_Devices[m_Device].Saved;

    /// <summary>The saved game as it was when the last purchase began.</summary>
    public Preferences? SavedBefore { get; private set; }

    public Ways Ways { get; } = new(seed);
    public Receipts Receipts { get; } = new();
    public DateTime Now => Sitting?.World.Clock.Now ?? from;
    public bool IsOffline { get; private set; }
    public Sitting Sitting { get; private set; } = null!;

    /// <summary>Both devices, the one in use first.</summary>
    public List<Device> Devices => [m_Devices[m_Device], m_Devices[1 - m_Device]];

    /// <summary>A line for each deed, with what followed from it.</summary>
    public List<string> Story { get; } = [];

    /// <summary>Number of deeds that were done.</summary>
    public int Done { get; private set; }

    /// <summary>The broken promise, or null if the game has kept its word.</summary>
    public Finding? Breach { get; private set; }

    public void Live()
    {
        var known = new DataKeyList(); // or other devices would begin at level 1
        foreach (var key in (string[])[GameSave.CURREN_INDEX_LEVEL.Key, GameSave.REAL_CURREN_INDEX_LEVEL.Key])
        {
            Saved.Set(key, level - 1);
            known.ListKeyPlayerKey.Add(new DataKeyList.Data { type = typeData.Int, key = key });
        }
        Saved.Set("ListDataPlayerCloud", JsonText.Write(known));
        try
        {
            Do(new Deed(DeedKind.Start));
            foreach (var deed in deeds)
            {
                Done++;
                Do(deed);
            }
        }
        catch (Exception fault)
        {
            Breach = fault as Finding ?? new Finding($"{fault.GetType().Name}: {fault.Message.Split('\n')[0]}", fault.StackTrace!);
        }
        m_Cloud.Dispose();
    }

    void Do(Deed deed)
    {
        try
        {
            Obey(deed);
        }
        finally
        {
            Story.Add($"{Now:MMM d HH:mm} {deed}{(Sitting?.Story.Count > 0 ? $": {string.Join(", ", Sitting.Story)}" : "")}");
        }
        foreach (var promise in m_Promises)
        {
            promise.Ask(this, deed);
            Sitting.World.MakeCurrent();
        }
    }

    void Obey(Deed deed)
    {
        switch (deed.Kind)
        {
            case DeedKind.Start:
                Start(Now);
                break;
            case DeedKind.Sleep:
                Start(Now.AddHours(deed.Amount));
                break;
            case DeedKind.TurnClock:
                Start(Now.AddDays(deed.Amount));
                break;
            case DeedKind.OtherDevice:
                Sitting.Leave();
                m_Device = 1 - m_Device;
                IsOffline = deed.Amount > 0;
                Start(Now);
                break;
            default:
                if (deed.Kind == DeedKind.Buy) SavedBefore = Saved.Copy();
                if (!Sitting.Do(deed)) Start(Now); // it was killed
                break;
        }

        void Start(DateTime now)
        {
            Sitting = new Sitting(Saved, ServicesOf(m_Cloud, Receipts, IsOffline), now, seed * 1000 + ++m_Starts, Ways);
            Sitting.Do(new Deed(DeedKind.Start) { Chance = deed.Chance });
        }
    }

    /// <summary>Starts a twin of this player at the same point, who goes on in another way. This player doesn't notice any of it.</summary>
    /// <param name="saved">Saved game of the twin, or null for what is saved now.</param>
    /// <param name="ways">How the twin uses screens, or null to answer all of them.</param>
    /// <param name="now">Time at which the twin starts, or null for the current time of this player.</param>
    /// <param name="isOffline">True if the twin has no network, or null for the same as here.</param>
    public Sitting Twin(Preferences? saved = null, int seed = 0, Ways? ways = null, DateTime? now = null, bool? isOffline = null)
    {
        var services = ServicesOf(new CloudFile(), new Receipts(), isOffline ?? IsOffline);
        var twin = new Sitting((saved ?? Saved).Copy(), services, now ?? Sitting.World.Clock.Now, seed, ways ?? new Ways(null));
        twin.Do(new Deed(DeedKind.Start));
        return twin;
    }

    /// <summary>Lets twins take all that waits for this player, also after further starts.</summary>
    /// <returns>What was paid meanwhile, the twin of the last start, and whether nothing is left.</returns>
    public (Dictionary<string, int> Paid, Sitting Last, bool IsDone) TakeAll(Preferences saved, int seed = 0)
    {
        var paid = new Dictionary<string, int>();
        DateTime? now = null;
        for (var start = 0; ; start++)
        {
            var twin = Twin(saved, seed, now: now);
            var goesOn = twin.TakeAll();
            foreach (var (what, amount) in twin.Receipts.Paid) paid[what] = paid.GetValueOrDefault(what) + amount;
            if (!goesOn && start > 0 || start == c_Starts) return (paid, twin, !goesOn);
            (saved, now) = (twin.World.Prefs, twin.World.Clock.Now);
        }
    }

    static Services ServicesOf(CloudFile cloud, Receipts receipts, bool isOffline) => new(null, cloud, "somebody")
    {
        Analytics = receipts, IsDebugBuild = false, Trouble = isOffline ? Trouble.Offline : Trouble.None,
    };
}
