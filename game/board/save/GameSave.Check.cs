namespace Marrowick;

public partial class GameSave
{
    /// <summary>The loaded board belongs to this level and can be played, perhaps after repairs. It is refused without a fuss.</summary>
    public bool ValidateDataGameSave(int NumberLevel) =>
        NumberLevel != 0 && NumberLevel == NewStategame.RealIndexGame && new SavedBoardCheck(NewStategame).Passes();
}
