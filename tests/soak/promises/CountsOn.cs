namespace Marrowick.Soak;

/// <summary>
/// What counts wins goes on counting them, whatever was left undone. Where it stops for long, one twin answers everything and takes everything, and
/// another one just plays on. If only the first one's wins count, something has held them up; if neither's do, the event rests, or is won to its end.
/// </summary>
sealed class CountsOn : Promise
{
    const int c_Wins = 12, c_Days = 3;

    /// <summary>So many wins in a row make somebody sure that they count.</summary>
    const int c_Sure = 4;

    /// <summary>So many more wins it has to go on by itself, such as a race that was lost over night and says so after one of them.</summary>
    const int c_Patience = 8;

    readonly Dictionary<string, Count> m_Counts = [];

    sealed class Count
    {
        public int InARow, Dry, AskAt;
        public bool IsKnown;
        public DateTime Last;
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
                (count.InARow, count.Dry, count.AskAt, count.Last) = (count.InARow + 1, 0, c_Wins, life.Now);
                count.IsKnown |= count.InARow >= c_Sure;
                continue;
            }
            count.InARow = 0;
            if (invitations.Exists(button => SavedOwners.BelongsTo(owner, button))) (count.Dry, count.AskAt) = (0, c_Wins); // who doesn't want to begin needn't
            if (!count.IsKnown || ++count.Dry < count.AskAt || life.Now < count.Last.AddDays(c_Days)) continue;
            if (IsHeldUp(life, owner, isSure: count.Dry >= 2 * c_Wins))
                throw new Finding($"{owner} counts no wins any more",
                    $"none of {count.Dry} since {count.Last:MMMM d}; it does again when all that waits is answered and taken");
            count.AskAt = count.Dry + c_Wins;
        }
    }

    /// <param name="isSure">This player has played on for long enough; the twin would begin with a new start, which not everybody makes.</param>
    static bool IsHeldUp(Regular life, string owner, bool isSure)
    {
        var tidy = life.Twin();
        tidy.TakeAll();
        if (!Enumerable.Range(0, 3).All(_ => Counts(tidy))) return false;
        if (isSure) return true;
        var other = life.Twin(ways: life.Ways);
        return !Enumerable.Range(0, c_Patience).Any(_ => Counts(other));

        bool Counts(Sitting twin)
        {
            twin.Do(new Deed(DeedKind.Win));
            return twin.Counted.Contains(owner);
        }
    }
}
