namespace Marrowick.Soak;

/// <summary>
/// What counts wins goes on counting them, whatever was left undone. Where it stops for long, a twin answers everything and takes everything: if its
/// wins count again, something had held them up. If they don't, the event rests, or is won to its end.
/// </summary>
sealed class CountsOn : Promise
{
    const int c_Wins = 12, c_Days = 3;

    /// <summary>So many wins in a row make somebody sure that they count.</summary>
    const int c_Sure = 4;

    /// <summary>So many more wins it has to go on by itself, such as a race that was joined just now.</summary>
    const int c_Patience = 3;

    readonly Dictionary<string, Count> m_Counts = [];

    sealed class Count
    {
        public int InARow, Dry;

        /// <summary>How many wins had been in vain when the twin's counted; 0 before.</summary>
        public int HeldUpAt;
        public bool IsKnown;
        public DateTime Last;
    }

    public override void Ask(Regular life, Deed deed)
    {
        if (deed.Kind != DeedKind.Win || life.Sitting.Counted.Count == 0) return;
        foreach (var owner in life.Sitting.Counted) m_Counts.TryAdd(owner, new Count());
        foreach (var (owner, count) in m_Counts)
        {
            if (life.Sitting.Counted.Contains(owner))
            {
                (count.InARow, count.Dry, count.HeldUpAt, count.Last) = (count.InARow + 1, 0, 0, life.Now);
                count.IsKnown |= count.InARow >= c_Sure;
                continue;
            }
            count.InARow = 0;
            if (Sitting.Buttons.Any(button => Sitting.Invites(button) && SavedOwners.BelongsTo(owner, button))) count.Dry = 0; // who doesn't want to begin needn't
            if (!count.IsKnown || ++count.Dry < c_Wins || life.Now < count.Last.AddDays(c_Days)) continue;
            if (count.HeldUpAt == 0 && Resumes(life, owner)) count.HeldUpAt = count.Dry;
            if (count.HeldUpAt == 0) count.Dry = 0;
            else if (count.Dry >= count.HeldUpAt + c_Patience)
                throw new Finding($"{owner} counts no wins any more",
                    $"none of {count.Dry} since {count.Last:MMMM d}; it does again when all that waits is answered and taken");
        }
    }

    static bool Resumes(Regular life, string owner)
    {
        var twin = life.Twin();
        twin.TakeAll();
        for (var i = 0; i < 3; i++)
        {
            twin.Do(new Deed(DeedKind.Win));
            if (!twin.Counted.Contains(owner)) return false;
        }
        return true;
    }
}
