namespace Marrowick.Soak;

/// <summary>
/// An event that counts wins must go on counting them, whatever the player leaves undone. If it stops for long, a twin of the player
/// answers and takes everything. If only the twin's wins count then, something holds the player up. Otherwise the event rests, or is won
/// to its end.
/// </summary>
sealed class CountsOn : Promise
{
    const int c_Wins = 12, c_Days = 3;

    /// <summary>Number of counted wins in a row after which a player is sure that wins count.</summary>
    const int c_Sure = 4;

    /// <summary>
    /// Number of further wins after which a suspected event is checked again. It may go on by itself, as a lost race does once it has been
    /// told.
    /// </summary>
    const int c_Patience = 8;

    /// <summary>Number of wins in a row that must count for the twin.</summary>
    const int c_Counted = 3;

    readonly Dictionary<string, Count> m_Counts = [];

    sealed class Count
    {
        public int InARow, Dry, AskAt;
        public bool IsKnown, IsSuspect;
        public DateTime Last;

        public void BeginAnew() => (Dry, AskAt, IsSuspect) = (0, c_Wins, false);
    }

    public override void Ask(Regular life, Deed deed)
    {
        if (deed.Kind != DeedKind.Win || life.Sitting.Counted.Count == 0) return;
        foreach (var owner in life.Sitting.Counted) m_Counts.TryAdd(owner, new Count());
        var invitations = Sitting.Buttons.Where(Sitting.Invites).ToList();
        foreach (var (owner, count) in m_Counts)
        {
            if (life.Sitting.Counted.Contains(owner))
            {
                count.BeginAnew();
                count.Last = life.Now;
                count.IsKnown |= ++count.InARow >= c_Sure;
                continue;
            }
            count.InARow = 0;
            if (invitations.Exists(button => SavedOwners.BelongsTo(owner, button))) count.BeginAnew(); // the player hasn't joined the event
            if (!count.IsKnown || ++count.Dry < count.AskAt || life.Now < count.Last.AddDays(c_Days)) continue;
            var isHeldUp = CountsForOthers(life, owner);
            if (isHeldUp && count.IsSuspect)
                throw new Finding($"{owner} counts no wins any more",
                    $"none of {count.Dry} since {count.Last:MMMM d}; it does again when all that waits is answered and taken");
            (count.IsSuspect, count.AskAt) = (isHeldUp, count.Dry + (isHeldUp ? c_Patience : c_Wins));
        }
    }

    /// <summary>Returns true if wins count for a twin who takes and begins everything there is.</summary>
    static bool CountsForOthers(Regular life, string owner)
    {
        var other = life.Twin(ways: new Ways(null, joins: true));
        other.TakeAll();
        for (var i = 0; i < c_Counted; i++)
        {
            other.Do(new Deed(DeedKind.Win));
            if (!other.Counted.Contains(owner)) return false;
        }
        return true;
    }
}
