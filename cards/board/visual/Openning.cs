using System.Collections;

namespace Marrowick;

/// <summary>The opening deal: piles spread into columns, then the open cards turn one by one.</summary>
public class Openning : Singleton<Openning>
{
    /// <summary>Seconds until the cards spread, when the cover has opened far enough to see it.</summary>
    const float c_SpreadAfter = .3f;
    const float c_SpreadTime = .3f;
    const float c_BetweenCards = .1f;

    /// <summary>Most seconds in which all cards turn. A continued level has many open cards, which turn faster.</summary>
    const float c_LongestReveal = 1.2f;

    /// <summary>Seconds from the last turned card until lessons and boosters may begin.</summary>
    const float c_Settle = .6f;

    /// <summary>Factor by which the light grows until it is gone.</summary>
    const float c_LightReach = 10;
    const float c_LightSize = 300, c_LightTime = 1.1f;

    /// <summary>Height that each card adds to a pile.</summary>
    const float c_PileStep = .2f;

    readonly Image m_Light;
    Routine? m_Dealing;

    public Openning() => m_Light = Add(new Image(new OpeningLight(), c_LightSize, c_LightSize) { Alpha = 0 });

    /// <summary>True until all open cards of the level have turned.</summary>
    public bool IsDealing => m_Dealing is { Running: true };

    /// <summary>True while no card can be taken yet.</summary>
    public bool BlocksBoard { get; private set; }

    /// <summary>Stops the deal, because its level is gone.</summary>
    public void Stop()
    {
        StopRoutines();
        BlocksBoard = false;
    }

    /// <summary>Blocks input, turns the open cards over and gathers each dock's cards into a pile.</summary>
    public void CloseAllCard()
    {
        BlocksBoard = true;
        foreach (var dock in TableManager.Ins.ListDockUnlock)
            for (var i = 0; i < dock.ListCard.Count; i++)
            {
                var card = dock.ListCard[i];
                card.KillTweens();
                card.Effect.ChangeFaceInstant(dock.StackCard);
                card.Effect.ActiveShadowFaceACard(dock.StackCard && card != dock.TopCard, false);
                card.Position = dock.StackCard ? dock.PlaceOf(i) : new Vector2(0, c_PileStep * i);
            }
        DockPackManager.Ins.UpdateVisuals();
    }

    /// <summary>Lets light spread from the middle of the board over its edges, then calls back.</summary>
    public void ActiveTransition(Action EventEnd)
    {
        m_Light.KillTweens();
        (m_Light.Zoom, m_Light.Alpha) = (0, 0);
        new Sequence()
            .Insert(0, m_Light.ScaleTo(c_LightReach, c_LightTime).Ease(Ease.InQuad))
            .Insert(0, m_Light.FadeTo(1, c_LightTime / 2))
            .CallAt(c_LightTime / 2, () => EffectControler.Ins.RunEffect("EffectStart", WorldPosition))
            .Insert(c_LightTime / 2, m_Light.FadeTo(0, c_LightTime / 2).Ease(Ease.InQuad))
            .On(m_Light)
            .OnDone(EventEnd);
    }

    /// <summary>Deals the level. Each card can be taken as soon as it lies open; the action is called when all of them do.</summary>
    public void OpenningEvent(Action? Event)
    {
        BlocksBoard = true;
        Run(Spread());
        m_Dealing = Run(Reveal(Event));
    }

    static IEnumerator Spread()
    {
        yield return c_SpreadAfter;
        foreach (var dock in TableManager.Ins.ListDockUnlock)
        {
            if (dock.StackCard) continue;
            for (var i = 0; i < dock.ListCard.Count; i++)
                dock.ListCard[i].MoveTo(dock.PlaceOf(i), c_SpreadTime).Ease(Ease.OutBackBy(.9f));
        }
    }

    IEnumerator Reveal(Action? Event)
    {
        var closed = TableManager.Ins.ListDockUnlock.SelectMany(dock => dock.ListCard).Where(card => !card.Hidden && !card.Effect.StateFace).ToList();
        foreach (var card in closed) card.OpensSoon = true;
        yield return DataGameManager.Ins.TimeOpenLoadSecen;
        BlocksBoard = false;
        foreach (var card in closed)
        {
            card.OpensSoon = false;
            card.Effect.ChangeFace();
            yield return MathF.Min(c_BetweenCards, c_LongestReveal / closed.Count);
        }
        yield return c_Settle;
        Event?.Invoke();
    }
}
