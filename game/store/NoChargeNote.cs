namespace Marrowick;

/// <summary>Stands once at the foot of whatever sells something: the store takes no real money.</summary>
public sealed class NoChargeNote : Label
{
    public NoChargeNote() : base(Letters.OnScene(36), "", 700, 48) => this.Say("Store_NoCharge");
}
