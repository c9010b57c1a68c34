namespace Marrowick;

/// <summary>Sells the extra topic dock.</summary>
public sealed class BuySlotUI : UICanvas
{
    public DockTopicControler? DockBonus { get; set; }
}
