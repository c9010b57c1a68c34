namespace Marrowick;

/// <summary>Offers more moves when none are left.</summary>
public sealed class OutOfMoveUI : UICanvas
{
    public void Configure() => GamePlayManager.Ins.ChangeState(StateGamePlay.OutOffMove);
}
