namespace Marrowick.Gallery;

/// <summary>A whole popup from the theme's blocks: title, reward row and two buttons. Copy it to start a new one.</summary>
static class GiftPage
{
    sealed class GiftUI : UICanvas
    {
        public GiftUI()
        {
            var popup = Add(new PopupFrame("A gift for you", 880, 780, Hue.Leaf));
            popup.CloseButton.AddListener(CloseDirectly);
            popup.Sheet.Add(new Label(Letters.OnCream(), "The fox kept these behind the counter.", 700, 120) { Wrap = true }).At(90, 100);
            popup.Sheet.Add(new RewardWell(700, 270, new(RewardType.Coin, 250), new(RewardType.Booster2, 2), new(RewardType.UnlimitedLives, 1800))).Box(90, 240, 700, 270);
            var later = popup.Sheet.Add(new TextButton(Hue.Gold, "Later", 320)).At(90, 560);
            later.AddListener(CloseDirectly);
            var take = popup.Sheet.Add(new TextButton(Hue.Leaf, "Take it", 350)).At(440, 560);
            take.AddListener(CloseDirectly);
        }
    }

    [Page("popup-gift")]
    static void Gift(World world)
    {
        BoardPages.Play(world);
        world.Root.Add(new GiftUI());
        world.Run(.6f);
    }
}
