/*
 * Checks that a newly won card back is announced at home, is forgotten with the account, and can
 * be changed during a level. The first two tests start one level below the one that unlocks the
 * Meadow back, so a single win brings it. The third plays on a small board and taps through the
 * real screens.
 */
namespace Marrowick.Tests;

public class CardBackTests
{
    /// <summary>Starts a game in which the next win brings a card back.</summary>
    static EventGame BeforeABack() => new(BackCardDataConfigure.Shipped.Find("Meadow")!.LevelUnLock!.Value - 1, "2026-03-02 10:00");

    [Fact]
    public void ANewBackIsShownAtHomeEvenIfTheGameWasClosedBefore()
    {
        var game = BeforeABack();
        // Narrows home to this one item, so that nothing else is waited for.
        HomeUI.Only = ["new card back"];
        game.Play("W R");
        game.World.LeaveUntil(UIManager.Ins.IsOpened<UnLockBackCardUI>);
    }

    [Fact]
    public void AnotherAccountHearsNothingOfIt()
    {
        BeforeABack().Play("W");
        // Shows that the win did bring a back; without this, the null after the deletion would
        // prove nothing.
        Assert.NotNull(VisualGamePlayManager.Ins.NewBackCard);
        CloudSaveManager.Ins.DeleteAllKeyPrefs();
        Assert.Null(VisualGamePlayManager.Ins.NewBackCard);
    }

    [Fact]
    public void ABackChosenInTheMiddleOfALevelIsOnTheBoardAtOnceAndTheLevelGoesOn()
    {
        var board = new TestBoard("A1 A2|B1 B2", "A:5 A3|");
        var looks = VisualGamePlayManager.Ins;
        looks.Load();
        // The back must be owned before the picker opens, or the tap further down could not choose
        // it.
        looks.AddBackCardHave("Lagoon");
        var pause = UIManager.Ins.OpenUI<PauseUI>();
        board.World.Run(.5f);
        // Takes the second text button of the pause popup, so a new order of its buttons breaks
        // this step.
        board.World.Tap(pause.All<TextButton>().ElementAt(1));
        board.World.Run(.5f);
        var picker = UIManager.Ins.GetUI<ChangeBackCardUI>();
        board.World.Tap(picker.All<BackCardContainer>().First(card => card.Back.key == "Lagoon"));
        Assert.Equal(looks.ListBackCardData.First(back => back.key == "Lagoon").BackCardNormal, looks.BackCardNormalUse);
        // The choice has to be in the saved data as well as in memory, while the level is still
        // open.
        Assert.Contains("\"BackCardUse\":\"Lagoon\"", board.World.Prefs.GetString("JsonBackCardConfigureKey"));
        // Closes the picker first, then the pause popup from which it was opened; only then can
        // the level go on.
        foreach (var screen in (UICanvas[])[picker, pause])
        {
            board.World.Tap(screen.Find<PopupFrame>()!.CloseButton);
            board.World.Run(1); // or the next tap would be a double click, if both crosses are close to each other
        }
        Assert.Equal(StateGamePlay.Play, GamePlayManager.Ins.CurrenStateGamePlay);
    }
}
