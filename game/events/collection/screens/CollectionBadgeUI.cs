namespace Marrowick;

/// <summary>Explains the badge of this round: how to get it, unless the player has it, and how it looks on them.</summary>
public sealed class CollectionBadgeUI : InfoUI
{
    public CollectionBadgeUI() : this(CollectionManager.Ins.SeasonPhaseBadge) { }

    CollectionBadgeUI(string token) : this(token, UserPofileData.Shipped.BadgeOf(token)!) { }

    CollectionBadgeUI(string token, SeasonBadge badge) : base(CollectionSeason.NameOfBadge(token), [.. Lines(token, badge)])
    {
        IsDestroyOnClose = true;
        var hero = Info.Frame.AddHero(badge, 320);
        if (UserProfileManager.Owns(token)) hero.Add(new Image(new DoneSeal(), 110, 110) { Position = new Vector2(118, 30) });
    }

    static IEnumerable<(Look Picture, string Key)> Lines(string token, SeasonBadge badge)
    {
        if (!UserProfileManager.Owns(token)) yield return (new ChestIcon(ChestIcon.Metal.Royal) { Crest = badge }, "Badge_Rule1");
        yield return (new WornBadge(UserProfileManager.Ins.Portrait, badge), "Badge_Rule2");
    }
}
