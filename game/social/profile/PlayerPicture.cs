namespace Marrowick;

/// <summary>A player's portrait, with the badge they wear at its corner.</summary>
public class PlayerPicture : Rect
{
    public PlayerPicture(float size) : base(size, size)
    {
        FollowsReader = false; // frames keep this corner free for the badge
        Face = Add(new Image(null, size, size));
        Badge = Add(new Image(null, size * .5f, size * .5f) { Position = new Vector2(size * .58f, size * -.47f) });
    }

    public Image Face { get; }
    public Image Badge { get; }

    /// <param name="token">Name of the player's badge, or "" for none.</param>
    public void Show(string avatar, string frame, string token)
    {
        Face.Look = UserPofileData.Shipped.PortraitOf(avatar, frame);
        Badge.Look = UserPofileData.Shipped.BadgeOf(token);
    }

    /// <summary>Shows the looks of the player of this game.</summary>
    public void ShowOwn() => Show(UserProfileManager.Ins.AvatarName, UserProfileManager.Ins.FrameName, UserProfileManager.Ins.TokenName);

    /// <summary>Lets the picture jump, because something about it has changed.</summary>
    public void Jump()
    {
        this.Rest().PunchScale(.12f, .3f, 3, .5f);
        Effects.Burst.PlayOn(this);
    }
}
