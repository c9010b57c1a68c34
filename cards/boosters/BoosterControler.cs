using System.Collections;

namespace Marrowick;

/// <summary>
/// Runs a booster on the board. The booster is paid at once, together with its effect on the board. Until the board is free again, no other
/// booster, undo, pause or purchase can begin.
/// </summary>
public sealed partial class BoosterControler : Singleton<BoosterControler>
{
    Step m_Step;
    bool m_IsBought;

    /// <summary>State of a booster. It works until all that it brings has arrived. While it asks for a topic, it can be left.</summary>
    enum Step { None, Works, Asks, Left, Done }

    /// <summary>True while a booster works on the board.</summary>
    public bool BoosterRun => m_Step != Step.None;

    /// <summary>True while a booster holds the cards, until the light is back. A suggested move dims the board, but holds none.</summary>
    public bool BlocksBoard => m_Step == Step.Works || BoosterRun && Stage.IsOn;

    /// <summary>True until the booster's work has arrived. Until then a second tap on its button counts as a double click.</summary>
    public bool IsServing => m_Step is not (Step.None or Step.Done);

    /// <summary>True while nothing larger than a move may begin, as during a booster or the deal, after a draw, or after the win.</summary>
    public bool BlockAllBooster => Board.BlockAllClick || BoosterRun || Board.TriggerWin || Board.Hand.HasJustDrawn || Openning.Ins.IsDealing;

    /// <summary>Type of the booster that was started last.</summary>
    public BoosterType stateBooster { get; private set; } = BoosterType.None;

    /// <summary>True if the last call of <see cref="StartBooster"/> could start its booster.</summary>
    public bool LastBoosterSuccess { get; private set; }

    static GamePlayManager Board => GamePlayManager.Ins;

    /// <summary>Starts a booster, wherever it is asked for. Refusals are silent: the caller shows the notice.</summary>
    /// <param name="isBought">True if the booster was bought just now: the level's report counts its coins or its ad instead.</param>
    public void StartBooster(BoosterType nameBooster, bool isBought = false)
    {
        LastBoosterSuccess = false;
        if (BlockAllBooster || Board.Hand.CardSelect.Count > 0) return;
        if (DockPackManager.Ins.IsMoving) return;
        Board.Suggestion.Stop(); // otherwise its end would also take away the light of this booster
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

    /// <summary>Takes the price of a booster. Must be called before its effect is booked, which may win the level.</summary>
    void Pay(BoosterType type)
    {
        if (BoosterManager.Ins.GetBooster(type) is { } booster) BoosterManager.Ins.DirectPayBooster(booster);
        if (!m_IsBought) Board.Counts.BoosterSpend++;
    }

    /// <summary>True if the booster has something to do: a card to fetch, or a move to take back.</summary>
    public static bool CanHelp(Booster booster) => booster.NeedsTopic ? Table.ListDockTopicUnlock.Exists(CanServe)
        : booster.BoosterType != BoosterType.Undo || CommadGoBack.HasCommandToUndo();

    void EventBoosterUndo()
    {
        stateBooster = BoosterType.None;
        if (!CommadGoBack.Ins.GoBack()) return;
        LastBoosterSuccess = true;
        Pay(BoosterType.Undo);
    }

    /// <summary>Stops any booster at once, because the level is cleared.</summary>
    public void ResetBoosterState()
    {
        StopRoutines();
        m_Markers.Clear();
        m_Stage?.Clear();
        Bar.Keeper.SetActive(false);
        m_Step = Step.None;
    }

    /// <summary>
    /// Ends a booster: the light comes back, and the next one may start when the board rests. That takes a second at most, so that a lost
    /// animation blocks nobody.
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
