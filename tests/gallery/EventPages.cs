/*
 * Shows the prize screen, its chests and the event popup over home, apart from any real event.
 * Prizes come from one shared list, of which a page takes the first few, and the popup is a small
 * subclass made here.
 */
namespace Marrowick.Gallery;

/// <summary>The parts that all events share: prizes, chests and an invitation.</summary>
static class EventPages
{
    /// <summary>
    /// Order matters, because pages slice from the start: one prize is the 250 coins alone, and ten
    /// need the whole list.
    /// </summary>
    static readonly Reward[] s_Prizes =
        [
            new(RewardType.Coin, 250), new(RewardType.Booster2, 2), new(RewardType.UnlimitedLives, 3600), new(RewardType.Booster4, 1),
            new(RewardType.Coin, 1500), new(RewardType.Booster1, 3), new(RewardType.Booster3, 1),
            new(RewardType.Collection_Pack_Gold, 1), new(RewardType.Collection_Pack_Royal, 2), new(RewardType.UnlimitedLives, 9000),
        ];

    [Page("event-prize", 1, false)]
    [Page("event-chest-2", 2, true)]
    [Page("event-chest-4", 4, true)]
    [Page("event-chest-5", 5, true)]
    [Page("event-chest-10", 10, true)]
    static void Prizes(World world, int count, bool hasChest)
    {
        ShellPages.AtHome(world);
        // The metal follows the count, capped at 3: two prizes give 0, four give 2, five and ten
        // both give 3. Without a chest, null is passed.
        PrizeUI.Show(s_Prizes[..count], "SkyStreak_Reward", count == 4 ? Spotlight.Rose : Spotlight.Night,
            hasChest ? new ChestIcon((ChestIcon.Metal)Math.Min(3, count - 2)) : null);
        world.Run(hasChest ? 2.1f : .9f);
    }

    [Page("event-chest-arrives")]
    static void Chest(World world)
    {
        ShellPages.AtHome(world);
        PrizeUI.Show(s_Prizes[..5], "SkyStreak_Reward", Spotlight.Gold, new ChestIcon());
        world.Run(1.1f);
    }

    [Page("event-popup")]
    static void Invitation(World world)
    {
        ShellPages.AtHome(world);
        UIManager.Ins.OpenUI<SomeInvitation>();
        world.Run(1);
    }

    /// <summary>
    /// Gives the base popup its texts, colour and size, and fills in just the picture: a sky in the
    /// view, and a balloon that starts above the top edge of the hero area.
    /// </summary>
    sealed class SomeInvitation : EventPopup
    {
        public SomeInvitation() : base("Sky_Streak", "SkyStreak_Rule1", Hue.Plum, 1210, 640)
        {
            View.Add(new Image(new EveningSky(), 916, 900)).At(0, 0);
            Hero.Add(new Image(new HotAirBalloon("bear"), 400, 660)).At(270, -90);
        }
    }
}
