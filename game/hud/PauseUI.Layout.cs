/*
 * Builds the pause popup: switches and four buttons on its own sheet, and a second frame,
 * m_Confirm, for the questions before a replay. ShowSettings fades between the two. Either close
 * button calls Continue, so closing a question resumes the level and doesn't lead back to the
 * settings.
 */
namespace Marrowick;

public sealed partial class PauseUI
{
    readonly TextButton m_Tutorial;
    readonly TextButton m_Replay;
    readonly TextButton m_Home;

    readonly PopupFrame m_Confirm;
    readonly LossView m_Loss;
    readonly StreakBoxes m_Streaks;
    readonly TextButton m_Yes;

    public PauseUI() : base("Pause", 880, 500 + SwitchList.FullHeight)
    {
        Sheet.Add(new SwitchList()).At(70, 120);
        m_Tutorial = AddButton(Hue.Lagoon, "Play_Tutorial", 70, 0, 112);
        var backs = AddButton(Hue.Plum, "CardBacks", 450, 0, 112);
        m_Home = AddButton(Hue.Gold, "Quit_Btn", 70, 150, 144);
        m_Replay = AddButton(Hue.Coral, "Replay_Btn", 450, 150, 144);

        m_Confirm = Add(new PopupFrame("", 880, 790));
        m_Confirm.Dimmer.SetActive(false); // it is dark already
        m_Loss = m_Confirm.Sheet.Add(new LossView()).At(70, 140);
        // It gets its listener only when a question is asked, and OnReplay removes that before it
        // books the loss.
        m_Yes = m_Confirm.Sheet.Add(new TextButton(Hue.Coral, "Replay_Btn", 500) { Costs = true }).At(190, 560);
        m_Streaks = Add(new StreakBoxes());
        m_Confirm.CloseButton.SetListener(Continue);

        Frame.CloseButton.SetListener(Continue);
        m_Tutorial.SetListener(() => UIManager.Ins.OpenUI<TutorialAgainUI>());
        backs.SetListener(() => UIManager.Ins.OpenUI<ChangeBackCardUI>());
        m_Home.SetListener(OnHomeClick);
        m_Replay.SetListener(OnReplayClick);
    }

    /// <summary>
    /// y counts from the upper row: the lower one, at 150 and 144 high, ends at 434 + FullHeight,
    /// within the popup's 500 + FullHeight.
    /// </summary>
    TextButton AddButton(Hue hue, string key, float x, float y, float height) =>
        Sheet.Add(new TextButton(hue, key, 360, height)).At(x, 140 + SwitchList.FullHeight + y);
}
