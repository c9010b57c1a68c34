namespace Marrowick;

/// <summary>Tells that the pass is bought, and shows the player with all that it gives them to wear.</summary>
public sealed class SeasonPassPremiumPurchaseDoneUI : PopupUI
{
    public SeasonPassPremiumPurchaseDoneUI() : base("Zelto Pass", 860, 950, Hue.Gold)
    {
        IsDestroyOnClose = true;
        Frame.CloseButton.SetActive(false);
        var portrait = UserPofileData.Shipped.PortraitOf(UserProfileManager.Ins.AvatarName, UserProfileManager.ZeltoPassFameName);
        Sheet.Add(new Image(new RaysLook(18, .5f, "#FFD24A"), 420, 420)).At(220, 70).Spin();
        Sheet.Add(new Image(portrait, 220, 220)).At(320, 170).PopIn(.4f).Delay(.15f);
        var name = Sheet.Add(new Label(Letters.Prize(76), UserProfileManager.Ins.UserName, 700, 100) { Tags = false }).At(80, 446);
        NameShine.Show(name, true);
        Sheet.Add(new Label(Letters.OnCream(50), "", 720, 130) { Wrap = true }).At(70, 554).Say("Pass_Active");
        var button = Sheet.Add(new TextButton(Hue.Leaf, "Continue", 480, 150)).At(190, 724);
        button.SetListener(GoOn);
        button.Breathe();
    }

    static SeasonPassManager Pass => SeasonPassManager.Ins;

    public override TopBar? Bar => TopBar.Hidden;

    public static void ShowBought()
    {
        Pass.IsBoughtUnseen = false;
        UIManager.Ins.OpenUI<SeasonPassPremiumPurchaseDoneUI>();
        UIManager.Ins.GetUI<HomeUI>().ShowOnceBack(HomeSteps.NewFrame);
    }

    public override void Open()
    {
        base.Open();
        AudioControler.Ins.PlayAudio(AudioControler.SeasonPassPremiumPurchaseDone, .6f);
    }

    public override void BackKey() => GoOn();

    /// <summary>Shows the first prize of the pass, booked already. It follows at once, so that nothing flashes up in between.</summary>
    void GoOn()
    {
        Close(c_FadeTime);
        var month = PassMonth.Of(Pass.Month);
        PrizeUI.Show(Rewards.Now(Pass.Tiers[0].Premium), "Pass_Reward", PassStage.AtSunset(month), new ChestIcon { Crest = month.Token },
            voice: AudioControler.SeasonPassChestRewardClaim);
    }
}
