namespace Marrowick;

public sealed partial class GamePlayManager
{
    public TutorialAnim TutorialObject => TutorialAnim.Ins;
    public bool IsTutorialBooster { get; set; }
    public bool IsRunBoosterTutorial { get; set; }
    public bool IntrolUndo { get; set; }
    public int StepIntroBoosterundo { get; set; } = 1;
    public bool DelayClickButtonSkipTutorial { get; set; }

    public void SequenceOpenLevel() { }
    public void OpeningEvent(Action? EventComplete) { }
    public void ConfigureTypeLevel() { }
    public void CheckOpenBooster() { }
    public bool CheckModeLockIce() => false;
    public void LoadTutorial() { }
    public void TutorialBooster(BoosterType Type) { }
    public void CloseTutorialBooster() { }
}
