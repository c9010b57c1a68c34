using System.Collections;

namespace Marrowick;

/// <summary>
/// Runs a booster on the board. It is paid the moment its effect is in the books, and keeps other boosters, undo and the level's own
/// changes away until the board rests again.
/// </summary>
public sealed partial class BoosterControler : Singleton<BoosterControler>
{
    Step m_Step;
    bool m_IsBought;

    /// <summary>Where a booster stands: it works until all that it brings has arrived. One that asks for a topic can be left instead.</summary>
    enum Step { None, Works, Asks, Left, Done }

    /// <summary>A booster works on the board.</summary>
    public bool BoosterRun => m_Step != Step.None;

    /// <summary>It holds the cards: none can be taken until the light is back. A suggested move dims the board, too, but holds nothing.</summary>
    public bool BlocksBoard => m_Step == Step.Works || BoosterRun && Stage.IsOn;

    /// <summary>What was asked of it has yet to arrive: until then a second tap on its button is a double click.</summary>
    public bool IsServing => m_Step is not (Step.None or Step.Done);

    /// <summary>Nothing larger than a move may begin: a booster works, cards are being dealt or were just drawn, or the level is won.</summary>
    public bool BlockAllBooster => Board.BlockAllClick || BoosterRun || Board.TriggerWin || Board.Hand.HasJustDrawn || Openning.Ins.IsDealing;

    /// <summary>The kind that was asked for last.</summary>
    public BoosterType stateBooster { get; private set; } = BoosterType.None;

    /// <summary>The last call of <see cref="StartBooster"/> used a booster up.</summary>
    public bool LastBoosterSuccess { get; private set; }

    static GamePlayManager Board => GamePlayManager.Ins;

    /// <summary>The one way to use a booster. Refusals are silent; who called shows the notice.</summary>
    /// <param name="isBought">Only now: the level's report counts its coins or its film instead.</param>
    public void StartBooster(BoosterType nameBooster, bool isBought = false)
    {
        LastBoosterSuccess = false;
        if (BlockAllBooster || Board.Hand.CardSelect.Count > 0) return;
        if (DockPackManager.Ins.IsMoving) return;
        Board.Suggestion.Stop(); // or it would take away the light of this one, too: both stand on one stage
        (stateBooster, m_IsBought) = (nameBooster, isBought);
        switch (nameBooster)
        {
            case BoosterType.Undo:
                EventBoosterUndo();
                return;
            case BoosterType.Magnet:
                EventBoosterMagnet();
                break;
            case BoosterType.ChooseTopic:
                EventBoosterChooseTopic();
                break;
            case BoosterType.Joker:
                EventBoosterJoker();
                break;
        }
        LastBoosterSuccess = BoosterRun;
    }

    /// <summary>Each booster calls it, before what it does may win the level.</summary>
    void Pay(BoosterType type)
    {
        if (BoosterManager.Ins.GetBooster(type) is { } booster) BoosterManager.Ins.DirectPayBooster(booster);
        if (!m_IsBought) Board.Counts.BoosterSpend++;
    }

    /// <summary>There is something for it to do: a card to fetch, or a move to take back.</summary>
    public static bool CanHelp(Booster booster) => booster.NeedsTopic ? Table.ListDockTopicUnlock.Exists(CanServe)
        : booster.BoosterType != BoosterType.Undo || CommadGoBack.HasCommandToUndo();

    void EventBoosterUndo()
    {
        stateBooster = BoosterType.None;
        if (!CommadGoBack.Ins.GoBack()) return;
        LastBoosterSuccess = true;
        Pay(BoosterType.Undo);
    }

    /// <summary>A level was cleared: nothing of a booster goes on.</summary>
    public void ResetBoosterState()
    {
        StopRoutines();
        m_Markers.Clear();
        m_Stage?.Clear();
        Bar.Keeper.SetActive(false);
        m_Step = Step.None;
    }

    /// <summary>
    /// Ends every booster: the light comes back, and the next one may start once the board rests, or after a second, so that a lost animation
    /// blocks nobody.
    /// </summary>
    IEnumerator WaitSetStateBooster(Step step)
    {
        m_Step = step;
        if (Stage.IsOn) Stage.End();
        yield return new Wait.Until(() => !BlocksBoard && Board.Boxes.CountCheckWin <= 0 && !Board.AnyCardTweening(), 1);
        m_Step = Step.None;
        if (!Board.TriggerWin) Board.CheckForEnd();
    }
}
