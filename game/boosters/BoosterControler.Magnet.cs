/*
 * Pulls up to one card for each of two docks, or up to two for a lone one. EventBoosterMagnet
 * filters the docks, chooses the pulls, takes the cards and books them on the board, then hands
 * the same lists to ShowMagnet for the animation. Entry i of the pulls belongs to entry i of the
 * cards throughout, so neither list may be reordered on its own.
 */
using System.Collections;

namespace Marrowick;

/// <summary>
/// The magnet pulls up to two cards of open topics out of wherever they lie. All of it is booked at the press, the win included;
/// what flies afterwards only shows it.
/// </summary>
public sealed partial class BoosterControler
{
    readonly record struct Pull(Candidate Candidate, DockTopicControler Dock);

    /// <summary>
    /// Both early returns come before Accept, so a press that finds nothing to pull leaves the
    /// board and the undo history as they were.
    /// </summary>
    void EventBoosterMagnet()
    {
        var docks = Table.ListDockTopicUnlock.Where(CanMagnetServe).ToList();
        if (docks.Count == 0) return;
        var pulls = ChoosePulls(docks);
        if (pulls.Count == 0) return;
        Accept();
        CommadBoosterUndo.Ins.ClearHistory();
        var cards = pulls.ConvertAll(pull => Take(pull.Candidate));
        // Booking runs backwards because ChooseForOne puts the later card first: if 4 is next, the
        // pulls are 5, 4, yet 4 is booked before 5.
        for (var i = pulls.Count - 1; i >= 0; i--) Board.DataFirtMagnet(pulls[i].Dock, [cards[i]]);
        // Two pulls can share one dock, which must be counted only once.
        foreach (var dock in pulls.Select(pull => pull.Dock).Distinct().ToList()) CountCompleted(dock);
        CloseGaps();
        foreach (var _ in cards) ObSever.Notifi("TriggerLockGlass", 1);
        Run(ShowMagnet(pulls, cards));
    }

    static bool CanMagnetServe(DockTopicControler dock)
    {
        var missing = dock.MaxNumberTopic - dock.CurrenNamberTopic;
        if (!dock.HasTopic || dock.LockGlass || missing < 1) return false;
        var topic = dock.TopicIndock!.TopicName;
        // Passes over a dock when a single unlocked dock with ModPossession already holds all it
        // lacks: with 6 of 8 placed, two matching cards there are enough.
        if (Table.ListDockUnlock.Exists(held => held.ModPossession && held.ListCard.Count(card => card.SelectedTopic == topic) >= missing)) return false;
        var candidates = CollectTopicCandidates(topic);
        // A dock with a fixed order can use only its next card, so other candidates don't count
        // for it.
        return candidates.Count > 0 && (!dock.OderTopicPlace || FindCandidateByOderIndex(candidates, dock.IndexOderTopicPlace + 1) != null);
    }

    /// <summary>One card for each of two docks, or up to two for the only one.</summary>
    static List<Pull> ChoosePulls(List<DockTopicControler> docks)
    {
        var random = World.Current.Random;
        if (docks.Count == 1) return ChooseForOne(docks[0]);
        var first = random.Int(0, docks.Count);
        // The redraw below can end only because at least two docks get here: the caller stops at
        // none, and one is handled above.
        var second = random.Int(0, docks.Count);
        while (second == first) second = random.Int(0, docks.Count);
        var topic1 = docks[first].TopicIndock!.TopicName;
        var topic2 = docks[second].TopicIndock!.TopicName;
        var reserved = new HashSet<CardControler>();
        var pulls = new List<Pull>();
        // Choose may give null, and that dock then gets no pull, so the result can also be empty.
        foreach (var dock in new[] { docks[first], docks[second] })
            if (Choose(dock, CollectTopicCandidates(dock.TopicIndock!.TopicName, dock == docks[first] ? topic2 : topic1, reserved)) is { } candidate)
                pulls.Add(new Pull(candidate, dock));
        return pulls;
    }

    static List<Pull> ChooseForOne(DockTopicControler dock)
    {
        var candidates = CollectTopicCandidates(dock.TopicIndock!.TopicName);
        var missing = dock.MaxNumberTopic - dock.CurrenNamberTopic;
        if (dock.OderTopicPlace)
        {
            var next = dock.IndexOderTopicPlace + 1;
            var now = FindCandidateByOderIndex(candidates, next);
            var after = missing > 1 ? FindCandidateByOderIndex(candidates, next + 1) : null;
            // The later card flies first, so that it lies above the earlier one in the end
            return now == null ? [] : after == null ? [new Pull(now, dock)] : [new Pull(after, dock), new Pull(now, dock)];
        }
        var random = World.Current.Random;
        var first = random.Int(0, candidates.Count);
        if (candidates.Count == 1 || missing == 1) return [new Pull(candidates[first], dock)];
        // Draws from one fewer and steps over the first: with 4 candidates and first at 1, the
        // draws 0, 1, 2 become 0, 2, 3.
        var second = random.Int(0, candidates.Count - 1);
        if (second >= first) second++;
        return [new Pull(candidates[first], dock), new Pull(candidates[second], dock)];
    }

    /// <summary>The next card in order, or any.</summary>
    static Candidate? Choose(DockTopicControler dock, List<Candidate> candidates) =>
        dock.OderTopicPlace ? FindCandidateByOderIndex(candidates, dock.IndexOderTopicPlace + 1)
        : candidates.Count == 0 ? null : candidates[World.Current.Random.Int(0, candidates.Count)];

    IEnumerator ShowMagnet(List<Pull> pulls, List<CardControler> cards)
    {
        Stage.Dimmer.Show();
        AudioControler.Ins.PlayAudio(AudioControler.Magnet, .5f);
        var magnets = new List<Image>();
        foreach (var dock in pulls.Select(pull => pull.Dock).Distinct())
        {
            Stage.Lift(dock);
            var magnet = Stage.PopIn(new BoosterIcon(BoosterType.Magnet), 190, dock.WorldPosition + new Vector2(0, -40));
            magnet.ShakeTurn(.8f, 8, 12, 30);
            EffectControler.Ins.RunEffect("Cloud", magnet.WorldPosition);
            magnets.Add(magnet);
        }
        yield return .2f;
        var landed = 0;
        for (var i = 0; i < cards.Count; i++)
        {
            var dock = pulls[i].Dock;
            // Pulls for the same dock stand next to each other, so a change of dock marks its last
            // card. The counts are final already, so without this test an earlier card would fly
            // as the completing one too.
            var isLastOfDock = i == cards.Count - 1 || pulls[i + 1].Dock != dock;
            PlayMagnetFlyAnim(cards[i], dock, isLastOfDock && dock.CurrenNamberTopic == dock.MaxNumberTopic, () => landed++);
            if (i < cards.Count - 1) yield return .3f;
        }
        yield return new Wait.Until(() => landed > 0);
        foreach (var magnet in magnets) BoosterStage.PopOut(magnet);
        yield return new Wait.Until(() => landed == cards.Count);
        yield return .1f;
        for (var i = 0; i < cards.Count; i++) Board.AnimtopicInstant(pulls[i].Dock, [cards[i]]);
        yield return FinishShow();
    }
}
