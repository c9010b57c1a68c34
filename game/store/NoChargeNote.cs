namespace Marrowick;

/// <summary>Note that the store takes no real money. Every screen that sells something shows it once at its foot.</summary>
public sealed class NoChargeNote : Label
{
    public NoChargeNote() : base(Letters.OnScene(36), "", 700, 48) => this.Say("Store_NoCharge");
}
