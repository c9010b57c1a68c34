/*
 * A row of a vault chest, which OpenPacksOf unfolds into Amount packs of PackType.
 */
namespace Marrowick;

public sealed class CollectionPackRewardEntry
{
    public CollectionPackType PackType = CollectionPackType.Gold;
    public int Amount = 1;
}
