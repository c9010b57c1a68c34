namespace Marrowick.Soak;

/// <summary>
/// What was won or bought must arrive once, however a screen is left. The player has left one, but for a twin the game died while it was
/// open. When both have taken all that there is, both must have been paid the same. A purchase that comes late must show the same screen
/// as one that comes at once.
/// </summary>
sealed class PaysOnce : Promise
{
    const int c_Seeds = 3;

    /// <summary>End of the names of payments that depend on chance, because they follow from the cards in a pack.</summary>
    const string c_Drawn = "collection_album";

    public override void Ask(Regular life, Deed deed)
    {
        if (deed is { Kind: DeedKind.Buy, Amount: > 0 } && life.Sitting.Sold != null) AskLate(life, deed);
        if (life.Sitting.Snapshot is not { } snapshot) return;
        List<Dictionary<string, int>> left = [], died = [];
        for (var i = 0; i < c_Seeds; i++)
        {
            var (one, other) = (life.TakeAll(life.Saved, i), life.TakeAll(snapshot.Saved, i));
            if (!one.IsDone || !other.IsDone || Signs(one.Last) != Signs(other.Last)) return; // one of them has prizes that can't be taken yet
            if (DayOf(one.Last) != life.Now.Date || DayOf(other.Last) != life.Now.Date) return; // one of them got the gifts of the next day
            left.Add(Sum(life.Receipts.Paid, one.Paid));
            died.Add(Sum(snapshot.Paid, other.Paid));
            if (Differs() is not { } what) return;
            if (i == c_Seeds - 1)
                throw new Finding($"{what} comes to {(left[0].GetValueOrDefault(what) > died[0].GetValueOrDefault(what) ? "more" : "less")} than it should",
                    $"{left[0].GetValueOrDefault(what)} in all, but {died[0].GetValueOrDefault(what)} had the game died at {snapshot.Screen}");
        }

        // Returns what differs in every run, or null. Payments that depend on chance say nothing
        string? Differs() => left[0].Keys.Union(died[0].Keys).Order().FirstOrDefault(what =>
            !what.EndsWith(c_Drawn) && left.DistinctBy(paid => paid.GetValueOrDefault(what)).Count() == 1 && died.DistinctBy(paid => paid.GetValueOrDefault(what)).Count() == 1
            && left[0].GetValueOrDefault(what) != died[0].GetValueOrDefault(what));
    }

    static DateTime DayOf(Sitting home) => home.World.Clock.Now.Date;

    static string Signs(Sitting home)
    {
        home.World.MakeCurrent();
        return string.Join(' ', Sitting.Buttons.Select(static button => button.Shown?.Notice));
    }

    static void AskLate(Regular life, Deed deed)
    {
        var other = life.Twin(life.SavedBefore, ways: life.Ways);
        other.Do(deed with { Amount = 0 });
        if (other.Sold is { } screen && !life.Sitting.Came.Contains(screen))
            throw new Finding($"a purchase at {deed.Name} that comes late doesn't show {screen}", $"but only {string.Join(", ", life.Sitting.Came)}");
    }

    static Dictionary<string, int> Sum(Dictionary<string, int> one, Dictionary<string, int> other) =>
        one.Keys.Union(other.Keys).ToDictionary(what => what, what => one.GetValueOrDefault(what) + other.GetValueOrDefault(what));
}
