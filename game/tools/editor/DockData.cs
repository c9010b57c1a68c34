/*
 * Shows one stack of cards in the level editor: a text at the top, then the cards from first to
 * last, each further down and over the one before. The constructor fits card size and spacing to
 * the given box, and Ground paints the field behind them. ShowIce comes afterwards, as it lays its
 * block over the finished stack.
 */
using SkiaSharp;

namespace Marrowick;

/// <summary>A dock or the pile in the level editor: how many cards it has, and all of them fanned out, the top one in front.</summary>
public sealed class DockData : BaseButton
{
    const float c_Head = 48;

    public DockData(float width, float height, List<DataImportLevel> cards, bool chosen, string text) : base(new Ground(chosen), width, height)
    {
        SizeClick = 1;
        Add(new Label(Letters.OnScene(Letters.Caption), text, width - 16, 40)).At(8, 8);
        // The second limit lets one whole card fit below the head, so 1.29 must match the ratio in
        // CardToolLevel.HeightOf.
        var wide = MathF.Min(width - 24, (height - c_Head - 16) / 1.29f);
        var tall = CardToolLevel.HeightOf(wide);
        // Shares the height left beside one full card among the gaps, up to .4 of a card's width
        // each. In a box of 200 by 400 with 3 cards, wide is 176 and tall 227.04, so step is
        // 108.96 / 2 = 54.48 and the last card ends at 384. Max keeps the divisor at 1 for one
        // card or none.
        var step = MathF.Min(wide * .4f, (height - c_Head - 16 - tall) / Math.Max(1, cards.Count - 1));
        for (var i = 0; i < cards.Count; i++)
        {
            var card = Add(new Image(CardToolLevel.LookOf(cards[i], covered: i < cards.Count - 1), wide, tall)).At((width - wide) / 2, c_Head + i * step);
            if (cards[i].StateCard == StateCard.Icon)
                card.Add(new Label(new TextLook(wide * .14f, SKColors.White), cards[i].SelectedTopic!, wide * .8f)).At(wide * .1f, wide * .17f);
        }
    }

    /// <summary>
    /// Adds a new block on each call and removes none, so a second call would stack another over
    /// the first.
    /// </summary>
    public void ShowIce(int layers)
    {
        var block = Add(new Image(new IceBlock(), Width - 40, Height - c_Head - 40)).At(20, c_Head + 4);
        block.Add(new Label(Letters.OnScene(), $"{layers}", 100) { Position = new Vector2(0, -6) });
    }

    sealed record Ground(bool Chosen) : Look
    {
        public override void Draw(SKCanvas canvas, float w, float h)
        {
            var field = Shapes.Round(0, 0, w, h, 30);
            canvas.Fill(field, Palette.Ink, Chosen ? .5f : .28f);
            // The outline runs 3 inside the field, and its radius is 3 smaller as well, which
            // keeps the two corners concentric.
            canvas.Line(Shapes.Round(3, 3, w - 6, h - 6, 27), Chosen ? "#FFD24A" : "#FFFFFF", Chosen ? 8 : 3, Chosen ? 1 : .35f);
        }
    }
}
