using System.Collections;

namespace Marrowick;

/// <summary>Shows the player one useful move: the board dims, its cards stand out, and a hand goes the way.</summary>
public sealed partial class BoosterControler
{
    const float c_Looking = 1.2f;

    /// <summary>Game time before which taps don't end the shown move.</summary>
    public double boosterClickableAt { get; private set; }

    public void EventBoosterSuggest()
    {
        if (BoosterRun || BlockAllBooster || MoveSuggestion.Find() is not { } move) return;
        stateBooster = BoosterType.Suggest;
        Accept();
        boosterClickableAt = World.Current.Clock.Time + c_Looking;
        Run(ShowSuggestion(move));
    }

    IEnumerator ShowSuggestion(MoveSuggestion move)
    {
        Stage.Dimmer.Show();
        yield return .5f;
        foreach (var node in move.Source.Concat(move.Target)) Stage.Lift(node);
        AudioControler.Ins.PlayAudio(AudioControler.Suggest, .5f);
        EffectControler.Ins.RunEffect("Cloud", move.From);
        TutorialControl.Ins.Show(move);
        yield return c_Looking - .5f;
        BlocksBoard = false;
    }

    /// <summary>The first tap ends the show, and then does what taps do.</summary>
    public bool EndSuggestion()
    {
        if (!BoosterRun || stateBooster != BoosterType.Suggest) return true;
        if (World.Current.Clock.Time < boosterClickableAt) return false;
        TutorialControl.Ins.StopHandLoop();
        Stage.LowerAll();
        Stage.Dimmer.Hide();
        stateBooster = BoosterType.None;
        Run(WaitSetStateBooster());
        BoosterRun = false;
        return true;
    }
}
