/*
 * Builds a popup with a fixed gift and shows it before and after the gift is taken. The
 * constructor lays out the sheet and wires the buttons: one closes, the other calls Take, which
 * grants the rewards and then closes.
 */
namespace Marrowick.Gallery;

/// <summary>A whole popup: title, reward row and two buttons. Copy it to start a new one.</summary>
static class GiftPage
{
    sealed class GiftUI : PopupUI
    {
        static readonly Reward[] s_Gift = [new(RewardType.Coin, 250), new(RewardType.Booster2, 2), new(RewardType.UnlimitedLives, 1800)];

        /// <summary>
        /// Kept because Take needs its slots as the places the rewards fly from.
        /// </summary>
        readonly RewardWell m_Rewards;

        public GiftUI() : base("A gift for you", 880, 780, Hue.Leaf)
        {
            Sheet.Add(new Label(Letters.OnCream(), "The fox kept these behind the counter.", 700, 120) { Wrap = true }).At(90, 100);
            m_Rewards = Sheet.Add(new RewardWell(700, 270, s_Gift)).At(90, 240);
            Sheet.Add(new TextButton(Hue.Gold, "Later", 320)).At(90, 560).AddListener(() => Close(c_FadeTime));
            Sheet.Add(new TextButton(Hue.Leaf, "Take it", 350)).At(440, 560).AddListener(Take);
        }

        void Take()
        {
            // Grant runs first, as the argument of Fly, so the gift is booked before anything
            // moves and before the popup closes.
            Rewards.Fly(Rewards.Grant(s_Gift, "gift"), m_Rewards.Slots);
            Close(c_FadeTime);
        }
    }

    [Page("popup-gift", 0)]
    [Page("popup-gift-taken", .9f)]
    static void Gift(World world, float secondsLater)
    {
        HudPages.InLevel(world);
        var popup = UIManager.Ins.OpenUI<GiftUI>();
        world.Run(.6f);
        if (secondsLater == 0) return;
        // Last picks "Take it", which was added after "Later"; keep that order when adding
        // buttons.
        world.Tap(popup.All<TextButton>().Last());
        world.Run(secondsLater);
    }
}
