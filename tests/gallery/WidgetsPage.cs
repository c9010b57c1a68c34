/*
 * Draws a table of the common widgets, each in a cell of its own above the name of its class. The
 * widgets are built first, then placed in order, and those that would otherwise be closed or blank
 * are opened or filled once they are in the tree. The name comes from the type at run time, so it
 * follows a renamed class.
 */
namespace Marrowick.Gallery;

/// <summary>The parts that screens are put together from, each with the name of its class.</summary>
static class WidgetsPage
{
    const int c_Columns = 2;
    const float c_Wide = 524, c_Tall = 190;

    [Page("widgets")]
    static void Widgets(World world)
    {
        // The order here is the order on the page, two to a row. Twenty widgets make ten rows of
        // 190, or 1900 in height.
        Rect[] widgets =
        [
            new TextButton(Hue.Leaf, "Weiterspielen", 470, 130), new TextButton(Hue.Gold, "Посмотреть рекламу", 470, 130, new AdIcon()),
            new TextButton(Hue.Lagoon, "شاهد الإعلان", 470, 130), Closed(new TextButton(Hue.Coral, "Rất tiếc, để lần sau", 470, 130, new AdIcon())),
            new SlabButton(Hue.Plum, Glyph.Info, 120), new BaseButton(new Picture("magnet"), 120, 120),
            new Bubble(470, 130, SpeechBubble.Side.Up, .2f) { Label = { Text = "Die Laterne leuchtet bis Mitternacht!" } },
            new Bubble(470, 130, hue: Hue.Coral) { Label = { Text = "يفتح في المستوى 20" } },
            new ChoiceBar(76, 172, 230), new TabPair("Rank_Week", "Rank_Month", 480),
            new Switch(), new Switch(on: false),
            new ProgressBar(470, 56) { Value = .6f, Label = { Text = "6/10" } }, new Counter(new CoinIcon(), 300, plus: true) { Label = { Text = "12,500" } },
            new IconLabel(new StarIcon(), 80, Letters.Prize(70), 300, 90) { Label = { Text = "350" } }, new CountBadge("12", 70),
            new FeatureLabel(200, 60), new TitleRibbon(Hue.Coral, "Settings", 360, 100),
            new RewardSlot(new(RewardType.Booster2, 3), 130), new RewardWell(500, 130, new Reward(RewardType.Coin, 12500), new Reward(RewardType.UnlimitedLives, 7200)),
        ];
        world.Root.Add(new Image(new Ground(LevelTheme.Normal), 0, 0)).Stretch();
        foreach (var (i, widget) in widgets.Index())
        {
            // Widget 3 goes to column 1, row 1, which is 540, 190.
            var cell = world.Root.Add(new Rect(c_Wide, c_Tall)).At(16 + i % c_Columns * c_Wide, i / c_Columns * c_Tall);
            // Centres the widget in the cell without its lowest 40, which are kept for the name. A
            // button of 470 by 130 lands at 27, 10.
            cell.Add(widget).At((c_Wide - widget.Width) / 2, (c_Tall - 40 - widget.Height) / 2);
            // Counted from the middle of the cell with y upwards: 24 - 95 = -71, so the name sits
            // 24 above the lower edge.
            cell.Add(new Label(Letters.OnScene(Letters.Least), widget.GetType().Name) { Position = new Vector2(0, 24 - c_Tall / 2) });
            if (widget is Bubble bubble) bubble.Open();
            if (widget is FeatureLabel label) label.Say("2d 04h");
            // Numbers the choices from 1, since the index starts at 0.
            if (widget is ChoiceBar choices)
                foreach (var (number, text) in choices.Texts.Index()) text.Text = $"{number + 1}";
        }
        world.Run(.6f);
    }

    /// <summary>
    /// Hands back the same button after switching it off, so the call can stand inside the list of
    /// widgets.
    /// </summary>
    static BaseButton Closed(BaseButton button)
    {
        button.SetInteractable(false, needEffect: true);
        return button;
    }
}
