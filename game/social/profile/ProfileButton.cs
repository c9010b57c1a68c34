namespace Marrowick;

/// <summary>The player as home shows them: the way to their profile.</summary>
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
        if (!UIManager.Ins.IsOpened<NewFrameUI>()) Picture.ShowOwn(); // a new frame comes flying
    }

    /// <summary>The season pass brings one. If it comes late, the player hears of that first.</summary>
    static void ShowFrame(OnIAPPurchase purchase) => UIManager.Ins.GetUI<HomeUI>().Show([HomeSteps.BoughtPass, HomeSteps.NewFrame]);
}
