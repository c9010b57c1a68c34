using System.Collections;

namespace Marrowick;

/// <summary>The settings at home: switches, language, help, and the player's own number.</summary>
public partial class SettingUI : PopupUI
{
    const float c_MoveTimeout = 3;

    public override TopBar? Bar => TopBar.Hidden;

    protected override void OnCreated()
    {
        m_Language.SetListener(() => UIManager.Ins.OpenUI<LanguageSettingUI>().Closed += MatchButtons);
        m_Backs.SetListener(() => UIManager.Ins.OpenUI<ChangeBackCardUI>().Closed += ShowBack);
        m_SaveProgress.SetListener(LoginCloud);
        m_Contact.SetListener(Contact);
        m_Redeem.SetListener(() => UIManager.Ins.OpenUI<RedeemInputUI>());
        m_Tutorial.SetListener(() => UIManager.Ins.OpenUI<TutorialAgainUI>());
        m_CopyId.SetListener(CopyDeviceId);
        m_Terms.SetListener(() => ShowPage<TermsUI>(Services.Current.Accounts.TermsUrl));
        m_Privacy.SetListener(() => ShowPage<PrivacyUI>(Services.Current.Accounts.PrivacyUrl));
    }

    public override void Open()
    {
        base.Open();
        ShowBack();
        m_SaveProgress.SetActive(!CloudSaveManager.Ins.IsUserLogin);
        m_SaveProgress.SetInteractable(true, true);
        m_Connected.SetActive(CloudSaveManager.Ins.IsUserLogin);
        m_DeviceId.Text = "ID: " + Device.Id;
        MatchButtons();
    }

    /// <summary>Gives all visible buttons the same text size. A hidden one may have the longest text, and doesn't count.</summary>
    void MatchButtons() => Label.Match([.. All<TextButton>().Where(static button => button.Active).Select(static button => button.Label)]);

    void ShowBack() => m_Back.Look = VisualGamePlayManager.Ins.BackCardNormalUse;

    void LoginCloud()
    {
        if (CloudSaveManager.Ins.IsUserLogin)
        {
            Toast.Say("UserAlreadyLoginString");
            return;
        }
        m_SaveProgress.SetInteractable(!CloudSaveManager.Ins.AccAvailable, true); // without an account no answer comes
        Connect();
    }

    /// <summary>Connects with the cloud, and starts the game again with the progress that is saved there.</summary>
    internal static void Connect() => CloudSaveManager.Ins.LoginCloud(static isDone =>
    {
        Toast.Say(isDone ? "LoginCloudSuccessString" : "LoginCloudFailedString");
        UIManager.Ins.CloseUI<SettingUI>(.2f);
        if (isDone) CloudSaveManager.Ins.Run(StartAgain());
    });

    /// <summary>Starts the game again when the player has read that it worked, and has left any level that was begun meanwhile.</summary>
    static IEnumerator StartAgain()
    {
        yield return new Wait.Until(() => GameManager.Ins.CurrenGameState == GameState.Home);
        using var shield = GameManager.Ins.Block(GameManager.Ins);
        yield return new Wait.Until(static () => World.Current.Find<Toast>()!.IsGone);
        if (LeaderboardManager.Ins.IsFeatureUnlocked())
        {
            var move = LeaderboardManager.Ins.SubmitUserData();
            yield return new Wait.Until(() => move.IsCompleted, c_MoveTimeout, real: true);
            var fault = move.Exception?.GetBaseException().Message ?? "no answer";
            if (!move.IsCompletedSuccessfully) Log.Warn("[CloudSave] Leaderboard migrate failed: " + fault);
            if (!move.IsCompleted) yield break; // the cloud doesn't answer, and would hold up the new start as well
        }
        App.Restart(World.Current);
    }

    void Contact()
    {
        Close(.2f);
        ContactManager.Ins.GetContactEmail();
        UIManager.Ins.OpenUI<ContactUI>();
    }

    /// <summary>Opens a page in the browser, or here if there is no address or nothing that opens it.</summary>
    async void ShowPage<T>(string address) where T : InfoUI, new()
    {
        var show = WhileOpen(static () => UIManager.Ins.OpenUI<T>());
        if (address == "" || !await Services.Current.Links.Open(address)) show();
    }

    void CopyDeviceId()
    {
        World.Current.Keys.Copied = Device.Id;
        EventManager.Trigger(new OnNotice(Texts.Get("CoppyDeviceIdSuccess")) { NoticeAnchor = m_DeviceId, NoticeAnchorOffset = new Vector2(0, 100) });
        m_DeviceId.PunchScale(.08f, .3f, 6);
    }
}
