/*
 * The constructor reads the album's state once and builds everything from it, so new cards or a
 * claimed prize need a newly built page. A tap on a card hands its container to
 * CollectionCardDisplayUI, which starts the flight from there.
 */
namespace Marrowick;

/// <summary>The page of one album: progress, prize, and its nine cards.</summary>
public class CollectionAlbumPanel : Rect
{
    readonly Tips m_Tips;

    public CollectionAlbumPanel(CollectionAlbum album) : base(World.Width, 1920)
    {
        Album = album;
        var page = Add(new Image(new AlbumPage(album.Hue), 1008, 1474) { Touch = true }).At(36, 150);
        Add(new TitleRibbon(album.Hue.Raised, $"Album_{album.AlbumId}", 620, 146)).At(230, 62);
        var progress = AddInfo(page, 76);
        page.Add(CollectionAlbumContainer.Progress(album, 470, 60)).At(152, 136);
        var (prizes, isWon) = (CollectionManager.Ins.GetAlbumReward(album), CollectionManager.Ins.IsAlbumRewardClaimed(album));
        // Only the first prize gets an icon and a text here, so the list must hold at least one.
        // The bubble of the info button below receives the whole list.
        var amount = page.Add(new IconLabel(RewardIcon.Of(prizes[0]), 78, Letters.OnCream(52), 240, 84)).At(632, 124);
        amount.Label.Say(prizes[0]);
        if (isWon) amount.Icon.Add(new Image(new DoneSeal(), 48, 48) { Position = new Vector2(26, 26) });
        var prize = AddInfo(page, 876);
        for (var i = 0; i < album.Cards.Count; i++)
        {
            // Three cards to a row. Index 4 falls in column 1 of row 1, at x = 60 + 304 = 364 and
            // y = 226 + 400 = 626.
            var card = page.Add(new CollectionCardContainer(album.Cards[i], 280, album.Cards[i].IsCollected).Marked())
                .At(60 + i % 3 * 304, 226 + i / 3 * 400);
            card.SetListener(() => UIManager.Ins.OpenUI<CollectionCardDisplayUI>().Configure(card));
        }
        m_Tips = Add(new Tips());
        progress.SetListener(() => m_Tips.Tell(Texts.Get(isWon ? "Album_Whole" : "Album_Progress"), progress, new Vector2(0, 30)));
        prize.SetListener(() => m_Tips.Tell(new RewardBubble(SpeechBubble.Side.Up, .8f, 180, prizes), prize, new Vector2(0, -34)));
    }

    public CollectionAlbum Album { get; }

    static BaseButton AddInfo(Rect page, float x) => page.Add(new BaseButton(new InfoMark(), 56, 56)).At(x, 138);
}
