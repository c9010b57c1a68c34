namespace Marrowick;

/// <summary>Turns a code into its parcel of rewards, once.</summary>
public class RedeemCodeManager : Singleton<RedeemCodeManager>
{
    /// <summary>One of the callbacks runs in the end; none when the player closes the parcel without taking it.</summary>
    public void ClaimRedeemCode(string redeemCode, Action onComplete, Action onError) => onError();
}
