namespace Marrowick;

/// <summary>Counts cards that reach topic docks in quick succession, and cheers at every fifth.</summary>
public sealed class ComboManager : Singleton<ComboManager>
{
    const int c_Cheers = 6;
    const int c_CardsBetweenCheers = 5;
    const int c_MostCards = 50;

    /// <summary>Seconds without a card that end the run.</summary>
    const float c_Patience = 3;
    const float c_CheerTime = 1.5f;

    /// <summary>From the middle of the ready row up to the free ground, where a cheer covers neither names nor places.</summary>
    const float c_AboveRow = 206;

    Cheer? m_Cheer;
    Tween? m_Forgetting, m_Hiding;

    public bool IsSystemActive => FirebaseManager.Ins.AllowComboActive;
    public int CurrentCombo { get; private set; }

    public void OnCardAddedToTopic(Vector2 worldPosition)
    {
        if (!IsSystemActive) return;
        CurrentCombo++;
        m_Forgetting?.Kill();
        m_Forgetting = Tween.Call(c_Patience, () => CurrentCombo = 0).Link(this);
        if (CurrentCombo % c_CardsBetweenCheers == 0 && CurrentCombo <= c_MostCards && World.Current.Watched) ShowCelebration(worldPosition);
    }

    /// <summary>A new level begins.</summary>
    public void ResetCombo()
    {
        CurrentCombo = 0;
        m_Forgetting?.Kill();
        m_Hiding?.Kill();
        m_Cheer?.SetActive(false);
    }

    void ShowCelebration(Vector2 worldPosition)
    {
        m_Cheer ??= EffectControler.Ins.Add(new Cheer());
        var number = World.Current.Random.Int(0, c_Cheers);
        var place = worldPosition with { Y = DockPackManager.Ins.WorldPosition.Y + c_AboveRow };
        m_Cheer.Show(place, Texts.Get($"Combo_Cheer{number + 1}"), GlowColour());
        AudioControler.Ins.PlayProgressiveSFX("Combo", number);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        m_Hiding?.Kill();
        m_Hiding = Tween.Call(c_CheerTime, m_Cheer.Hide).Link(m_Cheer);
    }

    static string GlowColour() => LevelManager.Ins.CurrenType switch
    {
        TypeLevel.Hard => "#FF8E6B",
        TypeLevel.SupperHard => "#FFC246",
        _ => "#FFF6B0",
    };

    sealed class Cheer : Node
    {
        /// <summary>Keeps the longest cheer on the screen.</summary>
        const float c_FarthestFromMiddle = 200;
        const float c_BesideText = 290;
        const float c_HideTime = .35f, c_HideRise = 80;

        readonly Image m_Glow;
        readonly Particles m_Burst, m_Left, m_Right;
        readonly LayerText m_Text;

        public Cheer()
        {
            m_Glow = Add(new Image(null, 900, 420));
            m_Burst = Add(new Particles(Effects.Burst));
            m_Left = Add(new Particles(BoardEffects.Fountain) { Position = new Vector2(-c_BesideText, -40) });
            m_Right = Add(new Particles(BoardEffects.Fountain) { Position = new Vector2(c_BesideText, -40) });
            m_Text = Add(new LayerText(Letters.Prize(), "", 560, 120) { needAppearAnimation = true });
        }

        public void Show(Vector2 place, string text, string glow)
        {
            this.KillTweens();
            SetActive(true);
            WorldPosition = place with { X = Math.Clamp(place.X, -c_FarthestFromMiddle, c_FarthestFromMiddle) };
            Alpha = 1;
            m_Text.SetText(text);
            m_Glow.Look = new Halo(glow, .5f);
            m_Glow.Alpha = 0;
            m_Glow.FadeTo(1, .28f);
            foreach (var sparks in (Particles[])[m_Burst, m_Left, m_Right]) sparks.Play();
        }

        public void Hide()
        {
            this.MoveY(Position.Y + c_HideRise, c_HideTime).Ease(Ease.OutCubic);
            this.FadeTo(0, c_HideTime).Ease(Ease.InCubic).OnDone(() => SetActive(false));
        }
    }
}
