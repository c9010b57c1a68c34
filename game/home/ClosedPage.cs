/*
 * Fills a market page with a fixed sign under an awning, which names the tab and says that it is
 * coming soon.
 */
namespace Marrowick;

/// <summary>A page of the market whose stalls are still being put up.</summary>
public abstract class ClosedPage : MarketPage
{
    protected ClosedPage(TabPage tab, string picture) : base(tab, new Image(new Ground(LevelTheme.Normal), World.Width, World.Height + 480))
    {
        Add(new Image(Awning.Golden, World.Width, 150)).At(0, 0);
        var sheet = Add(new Rect(880, 760));
        sheet.Add(new Image(new Frame(), 880, 760));
        // The title's text key is made from the tab's name, so a new closed tab needs a matching
        // text.
        sheet.Add(new TitleRibbon(Hue.Coral, $"Tab_{tab}")).Position = new Vector2(0, 380);
        sheet.Add(new Image(new Picture(picture), 300, 300)).Position = new Vector2(0, 80);
        sheet.Add(new Label(Letters.OnCream(Letters.Row), "", 760) { Position = new Vector2(0, -190) }).Say("ComingSoon");
    }

    /// <summary>
    /// Nothing to refresh: the constructor has set all there is.
    /// </summary>
    public override void Configure() { }
}
