using System.Collections;

namespace Marrowick;

/// <summary>
/// The first scene: brings up what must be ready before the game, and shows how far that is.
/// No service can hold it up for ever; only the player's own progress is always waited for.
/// </summary>
public partial class LoadScence : Rect
{
    const float c_MinLoadingTime = 4;
    const float c_TimeOut = 15;
    const float c_StoreTimeOut = 10;
    const float c_SocialTimeOut = 2;
    const float c_ClockTimeOut = 6;
    const float c_ProgressStepDuration = .5f;
    const float c_FillToFullMinDuration = .3f;

    // Shares of the progress bar
    const float c_SceneShare = .2f;
    const float c_SaveShare = .35f;

    readonly GameSceneLoad m_Scene = new();
    readonly Job m_Save = new(c_SaveShare), m_Store = new(.15f), m_Analytics = new(.1f), m_Ads = new(.1f), m_Social = new(.05f), m_Clock = new(.05f);
    float m_Target;
    Tween? m_Filling;

    Job[] Jobs => [m_Save, m_Store, m_Analytics, m_Ads, m_Social, m_Clock];

    /// <summary>Uptime at which loading began. The first time it is 0, because opening the window is part of the loading.</summary>
    public double Begun { get; init; }

    float Elapsed => (float)(World.Current.Clock.Uptime - Begun);

    protected override void OnStarted()
    {
        LocalizationManager.Anticipate();
        Run(Load());
    }

    IEnumerator Load()
    {
        m_Status.Say("Loading_resources");
        MoveProgress(.05f, c_ProgressStepDuration);
        yield return null; // the player sees this scene before the work begins
        yield return null;
        m_Scene.Start();
        AudioControler.Ins.IsPlaySFX = !GameSave.KEY_SOUND.Exists || GameSave.Ins.SoundOn; // reading a missing switch would save it
        m_Logo.ActiveAnimation();
        CloudSaveManager.Ins.Initialized(OnSaveReady);
        var texts = new[]
        {
            Tween.Call(1, () => m_Status.Say("Loading_user_data"), real: true),
            Tween.Call(2, () => m_Status.Say("Loading_game_assets"), real: true),
        };
        NetworkTime.GetNetworkTimeAsync(time =>
        {
            SeverTime.SetServerTime(time);
            m_Clock.Finish();
        }, m_Clock.Finish);
        Tween.Call(c_ClockTimeOut, m_Clock.Finish).Link(this); // the search for the server's address has no time limit of its own
        AnalyticManager.Ins.Initialize(m_Analytics.Finish);
        Services.Current.Social.Start(m_Social.Finish);
        Tween.Call(c_SocialTimeOut, m_Social.Finish).Link(this);
        AdsManager.Ins.Initialize(() =>
        {
            m_Ads.Finish();
            NotificationManager.Ins.SendRequest();
        });
        while (!m_Scene.IsReady || !Jobs.All(job => job.IsDone))
        {
            if (Elapsed > c_TimeOut && m_Save.IsDone && m_Store.IsDone && m_Scene.IsReady)
            {
                Log.Warn($"[Loading] Timeout → vào game. sync={m_Clock.IsDone} iap={m_Store.IsDone} "
                    + $"fb={m_Analytics.IsDone} ads={m_Ads.IsDone} facebook={m_Social.IsDone}");
                break;
            }
            ShowProgress();
            yield return null;
        }
        MoveProgress(1, MathF.Max(c_MinLoadingTime - Elapsed, c_FillToFullMinDuration));
        yield return m_Filling;
        foreach (var text in texts) text.Kill();
        m_Status.Say("Entering_game");
        yield return null;
        m_Scene.Enter();
    }

    /// <summary>Fades away to show the game that has started behind it.</summary>
    public void Uncover(Action onStart, Action onDone)
    {
        AudioControler.Ins.PlayAudio(AudioControler.LoadSence);
        Tween.Call(.1f, onStart);
        this.FadeTo(0, .3f).Ease(Ease.InQuad).Delay(.1f).OnDone(() =>
        {
            Destroy();
            onDone();
        });
    }

    /// <summary>Connects the store when the player's progress is there, because the store's goods are booked in it.</summary>
    void OnSaveReady()
    {
        if (!Alive) return;
        m_Save.Finish();
        Run(ConnectStore());
    }

    IEnumerator ConnectStore()
    {
        IAPManager.Ins.InitializeIAP();
        yield return new Wait.Until(() => IAPManager.Ins.DoneInitialize, c_StoreTimeOut);
        if (!IAPManager.Ins.DoneInitialize) Log.Warn("[Loading] IAP Init timeout!");
        m_Store.Finish();
    }

    void ShowProgress()
    {
        var done = m_Scene.Progress * c_SceneShare + Jobs.Where(job => job.IsDone).Sum(job => job.Share);
        if (!m_Save.IsDone) done += c_SaveShare * (1 - MathF.Exp(-Elapsed / 3));
        var shown = Math.Clamp(done, 0, 1) * .9f + .05f;
        if (shown - m_Target >= .01f) MoveProgress(shown, c_ProgressStepDuration);
    }

    /// <summary>Moves the progress bar forward. It never goes back.</summary>
    void MoveProgress(float value, float seconds)
    {
        if (value <= m_Target) return;
        m_Target = value;
        m_Filling?.Kill();
        m_Filling = Tween.To(() => m_Bar.Value, Fill, value, seconds).Ease(Ease.OutCubic).Link(this);
    }

    void Fill(float value)
    {
        m_Bar.Value = value;
        m_Bar.Label.Text = $"{(int)(value * 100)}%";
    }

    /// <summary>Something that must be ready before the game, and its share of the progress bar.</summary>
    sealed class Job(float share)
    {
        public float Share => share;
        public bool IsDone { get; private set; }

        public void Finish() => IsDone = true;
    }
}
