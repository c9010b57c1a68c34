namespace Marrowick;

/// <summary>Keeps the board of a level in progress, on this device only.</summary>
public partial class GameSave
{
    public CurrenStateGame Stategame { get; set; } = new();
    public CurrenStateGame NewStategame { get; set; } = new();

    public void SaveStateGame(bool SaveHome, bool SaveQuit) { }
    public void loadStateGame() { }
    public void DeleteStateGame() { }
    public bool CheckLocalDataGameSave() => false;
    public bool ValidateDataGameSave(int NumberLevel) => false;
}
