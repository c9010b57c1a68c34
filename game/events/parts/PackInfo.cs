namespace Marrowick;

/// <summary>Button on a card pack that can be won. Opens the screen that explains packs.</summary>
public sealed class PackInfo : BaseButton
{
    public PackInfo(float size) : base(new InfoMark(), size, size) => SetListener(static () => UIManager.Ins.OpenUI<CollectionInfoUI>());
}
