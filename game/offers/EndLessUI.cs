using System.Collections;

namespace Marrowick;

/// <summary>
/// Screen of the endless offer: a frog on a pond, where each leaf carries one step of the offer. When a step is taken, the frog leaps to
/// the next leaf, and all leaves drift back by one place. The last leaves don't drift: they are ticked instead.
/// </summary>
public sealed class EndLessUI : EventScreen
{
    const float c_LeapTime = .4f;
    const float c_DriftTime = .5f;

    /// <summary>Places of the leaves from the middle of the pond: the frog's first, then one for each step in sight.</summary>
    static readonly Vector2[] s_Places =
        [new(250, -795), new(-258, -560), new(258, -358), new(-258, -156), new(258, 46), new(-258, 248), new(258, 450)];

    /// <summary>Number of steps that are shown ahead of the frog.</summary>
    public static readonly int InSight = s_Places.Length - 1;

    static readonly Vector2 s_Seat = new(-5, 118);

    /// <summary>Light around the step that can be taken.</summary>
    readonly Rect m_Light;

    readonly Rect m_Water;
    readonly Image m_Frog;
    readonly Bubble m_Done;
    readonly NoChargeNote m_NoCharge;

    /// <summary>Keeps taps from leaves while they move. The close button still works.</summary>
    readonly Rect m_Shield;

    readonly List<EndlessLeaf> m_Leaves = [];

    /// <summary>Index of the step that the pond shows as the next one to take.</summary>
    int m_Shown;

    /// <summary>Index of the step on the second leaf. As long as the leaves drift, it is the next one to take.</summary>
    int First => Math.Min(m_Shown, LastFirst);

    /// <summary>Highest value of <see cref="First"/>. From there on the leaves stay where they are, and only the frog moves.</summary>
    static int LastFirst => Offer.Steps.Count - InSight;

    /// <summary>Index of the leaf on which the frog sits.</summary>
    int Seat => m_Shown - First;

    public EndLessUI() : base(Offer.GetWeekRemainingTime, null)
    {
        Place.Add(new Image(new Pond(), 0, 0)).Stretch();
        var pond = Place.Add(new Rect(World.Width, 1920));
        foreach (var place in s_Places[1..])
            pond.Add(new Image(new HopTrail(.1f, -.1f, 14) { Edge = "#1C93C4" }, 110, 96)
            {
                Position = new Vector2(place.X < 0 ? 15 : -15, place.Y - 104),
                Scale = new Vector2(place.X < 0 ? -1 : 1, 1),
            });
        foreach (var (x, y, size) in ((float, float, float)[])[(30, 1250, 130), (930, 1060, 110)])
            pond.Add(new Image(new Lotus(), size, size)).At(x, y);
        m_Light = pond.Add(new Rect());
        m_Light.Add(new Image(new Halo("#FFF6A0", 1), 800, 800));
        m_Light.Add(new Image(new RaysLook(14, .7f, "#FFFBD0"), 700, 700)).Spin();
        m_Water = pond.Add(new Rect(World.Width, 1920));
        m_Frog = pond.Add(new Image(new Frog(), 290, 268));
        m_Done = pond.Add(new Bubble(480, 190, SpeechBubble.Side.Right, tip: .25f) { Position = s_Places[^1] + new Vector2(-152, 100) });
        m_Done.Label.Say("EndlessOffer_Done");
        m_NoCharge = pond.Add(new NoChargeNote()).At(-60, 1856);
        Ribbon = pond.Add(new TitleRibbon(Hue.Gold, "EndlessOffer", 600, 146)).At(240, 84);
        Clock.SetParent(pond);
        Clock.At(415, 248);
        m_Shield = Place.Add(new Rect { Touch = true }.Stretch());
    }

    static EndlessOfferManager Offer => EndlessOfferManager.Ins;

    protected override void OnEnabled() => Run(Follow());

    /// <summary>Lets the frog leap when a step was taken, here or anywhere else. When a new week begins, the pond is built anew.</summary>
    IEnumerator Follow()
    {
        while (true)
        {
            yield return new Wait.Until(() => m_Shown != Offer.GetActiveStepIndex() && UIManager.Ins.GetTopUI() == this);
            if (Offer.GetActiveStepIndex() == m_Shown + 1) yield return LeapOn();
            else Configure();
        }
    }

    protected override void Configure()
    {
        Offer.RefreshEventIfExpired();
        m_Shown = Offer.GetActiveStepIndex();
        m_Water.DestroyChildren();
        m_Leaves.Clear();
        for (var place = 0; place < s_Places.Length; place++) AddLeaf(place);
        m_Frog.KillTweens();
        m_Frog.Position = s_Places[Seat] + s_Seat;
        m_Shield.SetActive(false);
        ShowSurroundings();
    }

    /// <summary>Adds a leaf behind all others.</summary>
    void AddLeaf(int place)
    {
        var leaf = m_Water.Add(new EndlessLeaf(First + place - 1, isTicked: First + place > LastFirst) { Position = s_Places[place] });
        leaf.ToBack();
        leaf.Show(m_Shown, Take, ShowContents);
        m_Leaves.Add(leaf);
    }

    /// <summary>Updates what surrounds the leaves: the light, the note about charges and the frog's last words.</summary>
    void ShowSurroundings()
    {
        m_Light.KillTweens();
        m_Light.Position = s_Places[Math.Min(Seat + 1, s_Places.Length - 1)] + new Vector2(0, 50);
        m_Light.FadeTo(m_Shown < Offer.Steps.Count ? 1 : 0, .3f);
        m_NoCharge.SetActive(m_Shown < Offer.Steps.Count);
        if (m_Shown == Offer.Steps.Count) m_Done.Open();
        else m_Done.SetActive(false);
    }

    void Take(EndlessLeaf leaf)
    {
        if (Offer.ClaimFree(leaf.Step) is not { } given) return;
        AudioControler.Ins.PlayAudio(leaf.IsChest ? AudioControler.ClaimRewardChessEndLess : AudioControler.ClaimRewardFreeEndLess);
        Rewards.Fly(given, leaf.Goods);
    }

    void ShowContents(EndlessLeaf leaf)
    {
        var tip = new RewardBubble(SpeechBubble.Side.Down, leaf.Position.X < 0 ? .3f : .7f, 190, Offer.Steps[leaf.Step].GetRewards());
        Tell(tip, leaf, new Vector2(0, 200));
        HideTipSoon();
    }

    IEnumerator LeapOn()
    {
        m_Shield.SetActive(true);
        HideTip();
        var (first, next) = (First, Seat + 1);
        m_Shown++;
        m_Leaves[next].Show(m_Shown, Take, ShowContents);
        m_Light.Rest().FadeTo(0, .2f);
        m_Frog.Jump(s_Places[next] + s_Seat, 150, 1, c_LeapTime);
        yield return c_LeapTime;
        if (First > first) yield return Drift();
        ShowSurroundings();
        if (m_Shown < Offer.Steps.Count) Unlock(m_Leaves[Seat + 1]);
        m_Shield.SetActive(false);
    }

    /// <summary>Moves all leaves back by one place. A new one comes in at the end.</summary>
    IEnumerator Drift()
    {
        Sink(m_Leaves[0]);
        m_Leaves.RemoveAt(0);
        AddLeaf(s_Places.Length - 1);
        AudioControler.Ins.PlayAudio(AudioControler.SlotEndLessMove);
        m_Frog.MoveTo(s_Places[0] + s_Seat, c_DriftTime);
        for (var i = 0; i < m_Leaves.Count; i++) m_Leaves[i].MoveTo(s_Places[i], c_DriftTime);
        m_Leaves[^1].PopIn(c_DriftTime);
        yield return c_DriftTime;
    }

    static void Sink(EndlessLeaf leaf)
    {
        leaf.ScaleTo(.6f, .3f);
        leaf.FadeTo(0, .3f).OnDone(leaf.Destroy);
    }

    /// <summary>Unlocks a leaf: its padlock falls into the water.</summary>
    void Unlock(EndlessLeaf leaf)
    {
        leaf.Show(m_Shown, Take, ShowContents);
        AudioControler.Ins.PlayAudio(AudioControler.UnLockMode);
        Effects.Burst.PlayOn(leaf, new Vector2(0, -80));
        var padlock = m_Water.Add(new Image(new PadlockIcon(KeyHue.Yellow, Open: true), 92, 92));
        padlock.Position = leaf.Position + new Vector2(-102, -80);
        padlock.Jump(padlock.Position + new Vector2(-60, -190), 110, 1, .6f).Ease(Ease.InQuad);
        padlock.TurnBy(-140, .6f);
        padlock.FadeTo(0, .2f).Delay(.4f).OnDone(padlock.Destroy);
    }
}
