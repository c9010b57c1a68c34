using SkiaSharp;

namespace Marrowick;

/// <summary>An album on the shelf: how full it is, what it pays, and how many of its cards are new.</summary>
public class CollectionAlbumContainer : BaseButton
{
    public const float Wide = 324, Tall = 322;

    public CollectionAlbumContainer(CollectionAlbum album)
        : base(new AlbumCover(album.View, album.Cover, album.Hue, album.IsCompleted), Wide, Tall)
    {
        SizeClick = .95f;
        var cover = Face!;
        var ink = album.IsCompleted ? Hue.Gold.Rim : album.Hue.Band;
        var name = new TextLook(38, SKColors.White) { Outline = ink, OutlineWidth = .19f };
        cover.Add(new Label(name, "", 280).Say($"Album_{album.AlbumId}")).Box(30, 196, 280, 50);
        cover.Add(Progress(album, 190, 42)).At(38, 253);
        var prize = CollectionManager.Ins.GetAlbumReward(album)[0];
        cover.Add(new Image(RewardIcon.Of(prize), 58, 58)).At(245, 239);
        cover.Add(new Label(name with { Size = 29, OutlineWidth = .22f }, "", 90, 36).Say(prize)).At(229, 277);
        if (album.Cards.Count(static card => card.IsNew) is > 0 and var count)
            cover.Add(new CountBadge($"{count}", 60)).SetAnchor(1, 1).Anchored = new Vector2(-14, -14);
        else if (album.IsCompleted) cover.Add(new Image(new DoneSeal(), 76, 76)).At(246, 2);
        SetListener(() => UIManager.Ins.OpenUI<CollectionAlbumPopupUI>().Configure(album));
    }

    /// <summary>Creates a bar that shows how many cards of an album the player has, or a label if it is full.</summary>
    public static Rect Progress(CollectionAlbum album, float width, float height)
    {
        if (album.IsCompleted)
        {
            var done = new FeatureLabel(width, height);
            done.Say(static () => Texts.Get("Album_Complete"), Hue.Leaf);
            return done;
        }
        var bar = new ProgressBar(width, height, Hue.Leaf) { Value = (float)album.CollectedCount / album.Cards.Count };
        bar.Label.Text = $"{album.CollectedCount}/{album.Cards.Count}";
        return bar;
    }
}
