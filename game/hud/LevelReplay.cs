namespace Marrowick;

/// <summary>Puts the same level on the board again, under the full-screen change.</summary>
static class LevelReplay
{
    public static void Run()
    {
        AdsManager.Ins.HindBanner();
        HighCanvas.Ins.GameTransitionEvent(() =>
        {
            GamePlayManager.Ins.ReplayLevel(false);
            BoosterControler.Ins.BlockAllBooster = true;
            Openning.Ins.CloseAllCard();
        }, () =>
        {
            UIManager.Ins.OpenUI<GameplayUI>();
            GamePlayManager.Ins.SequenceOpenLevel();
        });
    }
}
