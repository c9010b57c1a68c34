namespace Marrowick;

/// <summary>Counts cards that reach topic docks in quick succession, and cheers at every fifth.</summary>
public sealed class ComboManager : Singleton<ComboManager>
{
    const int c_Cheers = 6;
    const int c_CardsBetweenCheers = 5;
    const int c_MostCards = 50;

    /// <summary>Seconds without a card after which the count starts again.</summary>
    const float c_Patience = 3;
    const float c_CheerTime = 1.5f;

    Cheer? m_Cheer;
    Tween? m_Forgetting, m_Hiding;
    int m_Number;

    public bool IsSystemActive => FirebaseManager.Ins.AllowComboActive;
    public int CurrentCombo { get; private set; }

    public void OnCardAddedToTopic(Vector2 worldPosition)
    {
        if (!IsSystemActive) return;
        CurrentCombo++;
        m_Forgetting?.Kill();
        m_Forgetting = Tween.Call(c_Patience, () => CurrentCombo = 0).Link(this);
        if (!EffectControler.Ins.OnIconStreak || !World.Current.Watched) return;
        if (CurrentCombo % c_CardsBetweenCheers == 0 && CurrentCombo <= c_MostCards) ShowCelebration(worldPosition);
    }

    /// <summary>Resets the count and hides the cheer, because a new level begins.</summary>
    public void ResetCombo()
    {
        CurrentCombo = 0;
        m_Forgetting?.Kill();
        m_Hiding?.Kill();
        m_Cheer?.SetActive(false);
    }

    /// <summary>Hides the cheer before its time is over, because a win has a show of its own.</summary>
    public void EndCheer() => m_Hiding?.Complete();

    void ShowCelebration(Vector2 worldPosition)
    {
        m_Cheer ??= EffectControler.Ins.Add(new Cheer());
        m_Number = (m_Number + World.Current.Random.Int(1, c_Cheers)) % c_Cheers; // any cheer but the last one
        m_Cheer.Show(worldPosition.X, Texts.Get($"Combo_Cheer{m_Number + 1}"), GlowColour());
        AudioControler.Ins.PlayProgressiveSFX("Combo", m_Number);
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
        /// <summary>Height of the cheer above the middle of the ready row, on the free ground below the columns.</summary>
        const float c_AboveRow = 170;

        /// <summary>Distance of the sparks beside the text, and of both from the edge of the screen.</summary>
        const float c_BesideText = 40, c_Edge = 60;

        /// <summary>Distance between two places that are tried for the cheer.</summary>
        const float c_Step = 40;
        const float c_CardEdge = 36;

        const float c_HideTime = .35f, c_HideRise = 80;

        readonly Image m_Glow;
        readonly Particles m_Burst, m_Left, m_Right;
        readonly LayerText m_Text;

        public Cheer()
        {
            m_Glow = Add(new Image(null, 900, 420));
            m_Burst = Add(new Particles(Effects.Burst));
            m_Left = Add(new Particles(BoardEffects.Fountain));
            m_Right = Add(new Particles(BoardEffects.Fountain));
            m_Text = Add(new LayerText(Letters.Prize(), "", 560, 120) { needAppearAnimation = true });
        }

        /// <param name="x">Where the topic that is cheered lies.</param>
        public void Show(float x, string text, string glow)
        {
            this.KillTweens();
            SetActive(true);
            m_Text.SetText(text);
            var beside = m_Text.TextSize.X / 2 + c_BesideText;
            m_Left.Position = new Vector2(-beside, -40);
            m_Right.Position = new Vector2(beside, -40);
            WorldPosition = FreePlace(x, World.Width / 2 - beside - c_Edge);
            m_Glow.Look = new Halo(glow, .5f);
            m_Glow.Alpha = 0;
            m_Glow.FadeTo(1, .28f);
            foreach (var sparks in (Particles[])[m_Burst, m_Left, m_Right]) sparks.Play();
        }

        /// <summary>Returns the place for the cheer that covers the fewest top cards, and of those the nearest to the topic.</summary>
        Vector2 FreePlace(float x, float reach)
        {
            var docks = TableManager.Ins.ListDockUnlock;
            var wished = new Vector2(Math.Clamp(x, -reach, reach), DockPackManager.Ins.WorldPosition.Y + c_AboveRow);
            var places = new List<Vector2> { wished };
            for (var up = wished.Y; up < docks[0].WorldPosition.Y; up += c_Step)
                for (var side = -reach; side <= reach; side += c_Step) places.Add(new Vector2(side, up));
            return places.MinBy(place => (docks.Count(dock => CoversTop(dock, place)), Vector2.Distance(place, wished)));
        }

        /// <summary>True if a cheer here would hide the dock's top card, which players need to see. Its edge may be covered.</summary>
        bool CoversTop(DockControler dock, Vector2 place)
        {
            if (dock.TopCard == null) return false;
            var apart = Vector2.Abs(place - dock.CardP.ToWorld(dock.PlaceOf(dock.ListCard.Count - 1)));
            var (width, height) = (m_Text.TextSize.X + CardBody.Width, m_Text.FontSize + CardBody.Height);
            return apart.X < width / 2 - c_CardEdge && apart.Y < height / 2 - c_CardEdge;
        }

        public void Hide()
        {
            this.MoveY(Position.Y + c_HideRise, c_HideTime).Ease(Ease.OutCubic);
            this.Fade(false, c_HideTime).Ease(Ease.InCubic);
        }
    }
}
