/*
 * Picks up to two cards for open topic docks, books them there and then plays their flights.
 * EventBoosterMagnet chooses, pays and books within one call, then starts ShowMagnet as a routine.
 * The lists of pulls and cards run in parallel from there on: index i means the same card in both.
 * The routine ends through WaitSetStateBooster, which frees the board.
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
    /// Both early returns come before m_Step changes and before payment, so a press that finds no
    /// card costs nothing and StartBooster reports no success.
    /// </summary>
    void EventBoosterMagnet()
    {
        var docks = Table.ListDockTopicUnlock.Where(CanServe).ToList();
        if (docks.Count == 0) return;
        var pulls = ChoosePulls(docks);
        if (pulls.Count == 0) return;
        m_Step = Step.Works;
        Pay(BoosterType.Magnet);
        CommadBoosterUndo.Ins.ClearHistory();
        // ConvertAll runs at once, so every chosen card has left its place before the first one is
        // booked.
        var cards = pulls.ConvertAll(pull => Take(pull.Candidate));
        // Booked backwards because ChooseForOne puts the later card first: for an ordered topic
        // with pulls of index 5 and 4, card 4 is booked before card 5.
        for (var i = pulls.Count - 1; i >= 0; i--) Board.Boxes.DataFirtMagnet(pulls[i].Dock, [cards[i]]);
        foreach (var dock in pulls.Select(pull => pull.Dock).Distinct().ToList()) CountCompleted(dock);
        CloseGaps();
        foreach (var _ in cards) TableManager.Ins.TriggerLockGlass(1);
        Run(ShowMagnet(pulls, cards));
    }

    /// <summary>Chooses one card for each of two random docks, or up to two cards for a single dock.</summary>
    static List<Pull> ChoosePulls(List<DockTopicControler> docks)
    {
        if (docks.Count == 1) return ChooseForOne(docks[0]);
        var random = World.Current.Random;
        var first = random.Of(docks)!;
        var second = random.Of(docks.FindAll(dock => dock != first))!;
        var reserved = new HashSet<CardControler>();
        var pulls = new List<Pull>();
        // Each dock searches with the other's topic and the same reserved set. A search may find
        // nothing, so the result holds zero to two pulls.
        foreach (var (dock, other) in new[] { (first, second), (second, first) })
            if (Choose(dock, CollectTopicCandidates(dock.TopicIndock!.TopicName, other.TopicIndock!.TopicName, reserved)) is { } candidate)
                pulls.Add(new Pull(candidate, dock));
        return pulls;
    }

    static List<Pull> ChooseForOne(DockTopicControler dock)
    {
        var candidates = CollectTopicCandidates(dock.TopicIndock!.TopicName);
        var first = Choose(dock, candidates)!;
        // Without this, the random pick below could return the first card again.
        candidates.Remove(first);
        // The later card flies first, so that it lies above the earlier one in the end
        return ChooseSecond() is { } second ? [new Pull(second, dock), new Pull(first, dock)] : [new Pull(first, dock)];

        Candidate? ChooseSecond()
        {
            // Nothing of this pull is booked yet, so a dock at 7 of 8 has room for the first card
            // only.
            var isLastCard = dock.MaxNumberTopic - dock.CurrenNamberTopic == 1;
            if (isLastCard) return null;
            if (dock.OderTopicPlace) return FindCandidateByOderIndex(candidates, first.OderIndex + 1);
            return World.Current.Random.Of(candidates);
        }
    }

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
            magnet.Add(new Particles(Effects.Sparkle with { Rate = 20, Area = new Vector2(260, 260) })).Play();
            EffectControler.Ins.RunEffect("Cloud", magnet.WorldPosition);
            magnets.Add(magnet);
        }
        yield return .2f;
        var landed = 0;
        for (var i = 0; i < cards.Count; i++)
        {
            var dock = pulls[i].Dock;
            // The dock counts as complete since the booking, so only its last flight may show
            // that. With two cards for one dock, i = 0 gives false and i = 1 gives true.
            var isLastOfDock = i == cards.Count - 1 || pulls[i + 1].Dock != dock;
            PlayMagnetFlyAnim(cards[i], dock, isLastOfDock && dock.IsComplete, () => landed++);
            if (i < cards.Count - 1) yield return .3f;
        }
        yield return new Wait.Until(() => landed > 0);
        foreach (var magnet in magnets) Vanish(magnet);
        // The flights overlap, so the callbacks count landings, and no card is settled before the
        // last has arrived.
        yield return new Wait.Until(() => landed == cards.Count);
        yield return .1f;
        for (var i = 0; i < cards.Count; i++) Settle(cards[i], pulls[i].Dock);
        yield return WaitSetStateBooster(Step.Done);
    }

    /// <summary>Lets the magnet swell and fade away in a cloud.</summary>
    static void Vanish(Image magnet) => magnet.ScaleTo(1.5f, .3f).Ease(Ease.InBack).OnDone(() =>
    {
        EffectControler.Ins.RunEffect("Cloud", magnet.WorldPosition);
        magnet.FadeTo(0, .15f).OnDone(magnet.Destroy);
    });
}
