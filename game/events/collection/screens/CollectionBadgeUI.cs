namespace Marrowick;

/// <summary>The badge of this round: what it takes, and how it looks on the player.</summary>
public sealed class CollectionBadgeUI : InfoUI
{
    public CollectionBadgeUI() : this(CollectionManager.Ins.SeasonPhaseBadge) { }

    CollectionBadgeUI(string token) : this(token, UserPofileData.Shipped.BadgeOf(token)!) { }

    CollectionBadgeUI(string token, SeasonBadge badge) : base(CollectionSeason.OfBadge(token).BadgeName,
        (new ChestIcon(ChestIcon.Metal.Royal) { Crest = badge }, "Badge_Rule1"), (new WornBadge(UserProfileManager.Ins.Portrait, badge), "Badge_Rule2"))
    {
        IsDestroyOnClose = true;
        Info.Frame.AddHero(badge, 320);
    }
}
