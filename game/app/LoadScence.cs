/*
 * Starts the services and the game scene side by side, and enters the game when their ready flags
 * are set. Load starts the jobs, then checks IsAllDone each frame while ShowProgress moves the
 * bar. Only the store starts later, from OnSaveReady. After c_TimeOut, save, store and scene are
 * still required, the others no longer. Uncover finally fades this scene out and destroys it.
 */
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

    // How much of the bar each job is worth
    const float c_SaveShare = .35f;
    const float c_StoreShare = .15f;
    const float c_SceneShare = .2f;
    const float c_AnalyticsShare = .1f;
    const float c_AdsShare = .1f;
    const float c_SocialShare = .05f;
    const float c_ClockShare = .05f;

    readonly GameSceneLoad m_Scene = new();
    double m_Start;
    bool m_IsSaveReady, m_IsStoreReady, m_IsClockReady, m_IsAnalyticsReady, m_AreAdsReady, m_IsSocialReady;
    /// <summary>
    /// Where the bar is heading, not what it shows: Fill follows it over time.
    /// </summary>
    float m_Target;
    Tween? m_Filling;

    float Elapsed => (float)(World.Current.Clock.RealTime - m_Start);

    protected override void OnStarted()
    {
        LocalizationManager.Anticipate();
        Run(Load());
    }

    IEnumerator Load()
    {
        m_Start = World.Current.Clock.RealTime;
        m_Status.Say("Loading_resources");
        MoveProgress(.05f, c_ProgressStepDuration);
        yield return null; // the player sees this scene before the work begins
        yield return null;
        m_Scene.Start();
        // With no saved switch the sound is on; SoundOn is read only if the key exists.
        AudioControler.Ins.IsPlaySFX = !CloudSaveManager.Ins.HasKey(GameSave.KEY_SOUND) || GameSave.Ins.SoundOn;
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
            m_IsClockReady = true;
        }, () => m_IsClockReady = true);
        Tween.Call(c_ClockTimeOut, () => m_IsClockReady = true).Link(this); // looking up the server's name has no limit of its own
        AnalyticManager.Ins.Initialize(() => m_IsAnalyticsReady = true);
        Services.Current.Social.Start(() => m_IsSocialReady = true);
        // Callback and timer set the same flag, so whichever comes first counts and the second
        // changes nothing.
        Tween.Call(c_SocialTimeOut, () => m_IsSocialReady = true).Link(this);
        AdsManager.Ins.Initialize(() => m_AreAdsReady = true);
        while (!IsAllDone)
        {
            // The store can't block this for long, since ConnectStore sets its flag after
            // c_StoreTimeOut at the latest.
            if (Elapsed > c_TimeOut && m_IsSaveReady && m_IsStoreReady && m_Scene.IsReady)
            {
                Log.Warn($"[Loading] Timeout → vào game. sync={m_IsClockReady} iap={m_IsStoreReady} fb={m_IsAnalyticsReady} ads={m_AreAdsReady} facebook={m_IsSocialReady}");
                break;
            }
            ShowProgress();
            yield return null;
        }
        // Stretches the last fill so that loading lasts at least 4 seconds: after 2.5 it takes
        // 1.5, after 6 only .3.
        MoveProgress(1, MathF.Max(c_MinLoadingTime - Elapsed, c_FillToFullMinDuration));
        // ShowProgress stops at .95, so the call above has surely made a new tween to wait for.
        yield return m_Filling;
        foreach (var text in texts) text.Kill();
        m_Status.Say("Entering_game");
        yield return null;
        m_Scene.Enter();
    }

    /// <summary>Gives way to the game that has started behind it.</summary>
    public void Uncover(Action onStart, Action onDone)
    {
        // The first page opens just as the fade begins, while this scene still hides it.
        Tween.Call(.1f, onStart);
        this.FadeTo(0, .3f).Ease(Ease.InQuad).Delay(.1f).OnDone(() =>
        {
            Destroy();
            onDone();
        });
    }

    bool IsAllDone => m_IsSaveReady && m_IsStoreReady && m_IsClockReady && m_IsAnalyticsReady && m_AreAdsReady
        && m_IsSocialReady && m_Scene.IsReady;

    /// <summary>What the store grants goes into the player's progress, so it has to wait for that.</summary>
    void OnSaveReady()
    {
        if (!Alive) return;
        m_IsSaveReady = true;
        AdsManager.Ins.LoadSaveData();
        Run(ConnectStore());
    }

    IEnumerator ConnectStore()
    {
        IAPManager.Ins.InitializeIAP();
        yield return new Wait.Until(() => IAPManager.Ins.DoneInitialize, c_StoreTimeOut);
        if (!IAPManager.Ins.DoneInitialize) Log.Warn("[Loading] IAP Init timeout!");
        // Set after a timeout too, so that the game starts without the store.
        m_IsStoreReady = true;
    }

    void ShowProgress()
    {
        // The save reports no progress, so its share creeps up with time: after 3 seconds about
        // 63% of .35, or .22. It gets the full share only when ready.
        var done = (m_IsSaveReady ? c_SaveShare : c_SaveShare * (1 - MathF.Exp(-Elapsed / 3)))
            + (m_IsStoreReady ? c_StoreShare : 0)
            + m_Scene.Progress * c_SceneShare
            + (m_IsAnalyticsReady ? c_AnalyticsShare : 0)
            + (m_AreAdsReady ? c_AdsShare : 0)
            + (m_IsSocialReady ? c_SocialShare : 0)
            + (m_IsClockReady ? c_ClockShare : 0);
        // All shares add up to 1, so this runs from .05 to .95 and leaves the rest to the last
        // fill.
        var shown = Math.Clamp(done, 0, 1) * .9f + .05f;
        // Smaller steps wait, or the creeping share would restart the tween nearly every frame.
        if (shown - m_Target >= .01f) MoveProgress(shown, c_ProgressStepDuration);
    }

    /// <summary>Never back.</summary>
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
        // The cast cuts off, so .999 still shows 99% and 100% appears only at the very end.
        m_Bar.Label.Text = $"{(int)(value * 100)}%";
    }
}
