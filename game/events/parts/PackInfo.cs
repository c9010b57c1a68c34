namespace Marrowick;

/// <summary>On a pack that can be won: leads to what packs are.</summary>
public sealed class PackInfo : BaseButton
{
    public PackInfo(float size) : base(new InfoMark(), size, size) => SetListener(static () => UIManager.Ins.OpenUI<CollectionInfoUI>());
}
