namespace Marrowick;

/// <summary>Home button with the player's portrait. It opens their profile.</summary>
public class ProfileButton : BaseButton
{
    public ProfileButton()
    {
        Size = new Vector2(116);
        Picture = Add(new PlayerPicture(100));
        Face = Picture.Face;
    }

    public PlayerPicture Picture { get; }

    protected override void OnCreated() => SetListener(() =>
    {
        if (UserProfileManager.Ins.ShouldShowEditProfilePopup()) UIManager.Ins.OpenUI<UserNameChangeUI>().Closed += OpenProfile;
        else OpenProfile();
    });

    static void OpenProfile() => UIManager.Ins.OpenUI<UserProfile>();

    protected override void OnEnabled()
    {
        this.EverySecond(Refresh);
        this.Listen<OnIAPPurchase>(ShowFrame);
    }

    public void Refresh()
    {
        if (!UIManager.Ins.IsOpened<NewFrameUI>()) Picture.ShowOwn(); // otherwise the new frame would show before it has flown here
    }

    /// <summary>Shows the frame that the season pass brings. If the pass arrived late, home shows the pass itself first.</summary>
    static void ShowFrame(OnIAPPurchase purchase) => UIManager.Ins.GetUI<HomeUI>().Show([HomeSteps.BoughtPass, HomeSteps.NewFrame]);
}
