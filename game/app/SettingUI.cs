/*
 * Carries each tap on a switch to the manager that uses the setting and to GameSave in the same
 * step, so there is nothing to confirm. Open fills the switches from the current values, and the
 * listeners wired in OnCreated send later changes through Turn to one setter per row. The buttons
 * lead on to other windows, links, the cloud login or the copied device id.
 */
namespace Marrowick;

/// <summary>The settings at home: every switch is stored and obeyed at once.</summary>
public partial class SettingUI : PopupUI
{
    const string c_TermsUrl = "https://marrowick.example/terms";
    const string c_PrivacyUrl = "https://marrowick.example/privacy";

    protected override void OnCreated()
    {
        Frame.CloseButton.AddListener(() => Close(.2f));
        m_Music.Switch.AddListener(() => Turn(m_Music, SetMusic));
        m_Sound.Switch.AddListener(() => Turn(m_Sound, SetSound));
        m_Haptic.Switch.AddListener(() => Turn(m_Haptic, SetHaptic));
        m_Hints.Switch.AddListener(() => Turn(m_Hints, SetHints));
        m_Praise.Switch.AddListener(() => Turn(m_Praise, SetPraise));
        m_Language.AddListener(() => UIManager.Ins.OpenUI<LanguageSettingUI>());
        m_SaveProgress.AddListener(LoginCloud);
        m_Contact.AddListener(Contact);
        m_Redeem.AddListener(() => UIManager.Ins.OpenUI<RedeemInputUI>());
        m_Tutorial.AddListener(() => UIManager.Ins.OpenUI<TutorialAgainUI>());
        m_CopyId.AddListener(CopyDeviceId);
        m_Terms.AddListener(() => Services.Current.Links.Open(c_TermsUrl));
        m_Privacy.AddListener(() => Services.Current.Links.Open(c_PrivacyUrl));
    }

    public override void Open()
    {
        base.Open();
        // Hidden for as long as the window is open; Close has to bring it back.
        HighCanvas.Ins.SetActive(false, true, true);
        var audio = AudioControler.Ins;
        m_Music.Switch.On = audio.IsPlayMusic;
        m_Sound.Switch.On = audio.IsPlaySFX;
        m_Haptic.Switch.On = audio.IsHaptic;
        m_Hints.Switch.On = GameSave.Ins.NotieGamePlay;
        m_Praise.Switch.On = GameSave.Ins.MovePraiseGamePlay;
        // The login button and the connected mark exclude each other, by the login state at the
        // moment of opening.
        m_SaveProgress.SetActive(!CloudSaveManager.Ins.IsUserLogin);
        // LoginCloud may have locked the button during an earlier opening, so each opening unlocks
        // it.
        m_SaveProgress.SetInteractable(true, true);
        m_Connected.SetActive(CloudSaveManager.Ins.IsUserLogin);
        m_DeviceId.Text = "ID: " + Device.Id;
    }

    public override void Close(float delayTime)
    {
        // During a tutorial retry the canvas stays hidden even after closing.
        HighCanvas.Ins.SetActive(!GamePlayManager.Ins.TutorialRetry, true, true);
        base.Close(delayTime);
    }

    /// <summary>
    /// Flips the row first and then passes on what it now shows: a switch that was off turns on,
    /// and the setter gets true.
    /// </summary>
    static void Turn(SettingRow row, Action<bool> set)
    {
        row.Switch.On = !row.Switch.On;
        set(row.Switch.On);
    }

    static void SetMusic(bool on)
    {
        AudioControler.Ins.SetMuteMusic(on);
        GameSave.Ins.MusicOn = on;
    }

    /// <summary>
    /// The chain assigns from right to left: the running audio gets the value first, then the save
    /// gets the same one.
    /// </summary>
    static void SetSound(bool on) => GameSave.Ins.SoundOn = AudioControler.Ins.IsPlaySFX = on;

    static void SetHaptic(bool on) => GameSave.Ins.HapticOn = AudioControler.Ins.IsHaptic = on;

    static void SetHints(bool on) => GameSave.Ins.NotieGamePlay = GamePlayManager.Ins.NotieGamePlay = on;

    static void SetPraise(bool on) => GameSave.Ins.MovePraiseGamePlay = EffectControler.Ins.OnIconStreak = on;

    void LoginCloud()
    {
        if (CloudSaveManager.Ins.IsUserLogin)
        {
            EventManager.Trigger(new OnNotice(Texts.Get("UserAlreadyLoginString")));
            return;
        }
        m_SaveProgress.SetInteractable(!CloudSaveManager.Ins.AccAvailable, true); // without an account no answer comes
        CloudSaveManager.Ins.LoginCloud();
    }

    /// <summary>
    /// Closing comes first, so this window's Close has already dealt with the high canvas when the
    /// contact window opens.
    /// </summary>
    void Contact()
    {
        Close(.2f);
        ContactManager.Ins.GetContactEmail();
        UIManager.Ins.OpenUI<ContactUI>();
    }

    void CopyDeviceId()
    {
        World.Current.Keys.Copied = Device.Id;
        EventManager.Trigger(new OnNotice(Texts.Get("CoppyDeviceIdSuccess")) { Type = TypeNotice.Anim1, NoticeAnchor = m_DeviceId, NoticeAnchorOffset = new Vector2(0, 100) });
        m_DeviceId.PunchScale(.08f, .3f, 6);
    }
}
