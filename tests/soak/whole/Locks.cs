namespace Marrowick.Soak;

/// <summary>Measures how long each flag that blocks the board stays set while the player sees nothing but the board.</summary>
sealed class Locks
{
    /// <summary>Most seconds that a flag may block the board. The deal of a large level takes nearly as long.</summary>
    const float c_Longest = 9;

    readonly Dictionary<string, float> m_On = [];
    (int Moves, int Boosters) m_Done;

    public Dictionary<string, float> Longest { get; } = [];

    public void Watch(float seconds, bool seesBoard)
    {
        var game = GamePlayManager.Ins;
        var boosters = BoosterControler.Ins;
        var done = (game.Counts.MoveUse, game.Counts.BoosterSpend);
        if (done != m_Done) m_On.Clear(); // a booster starts the count anew, or four in a row would look like a blocked board
        m_Done = done;
        if (boosters.IsChoosingTopic) seesBoard = false;
        Count("BlockAllClick", game.BlockAllClick);
        Count("BoosterRun", boosters.BoosterRun);
        Count("BlockAllBooster", boosters is { BlockAllBooster: true, BoosterRun: false });
        Count("IsBlockRay", UIManager.Ins.IsBlockRay);
        Count("UndoRunning", game.UndoRunning);
        Count("CanClickPackCard", !game.CanClickPackCard);
        Count("the state " + game.CurrenStateGamePlay, game.CurrenStateGamePlay != StateGamePlay.Play);
        Count("the settings button", !UIManager.Ins.GetUI<GameplayUI>().SettingButton.IsInteractable && game.Lessons.Only == null);

        void Count(string name, bool isOn)
        {
            var time = m_On[name] = isOn && seesBoard ? m_On.GetValueOrDefault(name) + seconds : 0;
            if (time > Longest.GetValueOrDefault(name)) Longest[name] = time;
            if (time > c_Longest) throw new Finding($"{name} keeps the board locked with nothing on screen");
        }
    }
}
