namespace Marrowick;

/// <summary>
/// Note that comes when a mission of the jigsaws is done, fills its bar and leaves. A second one takes its place at once. It waits while a
/// screen is open over home or the board, such as that of a prize, whose ribbon hangs there.
/// </summary>
public sealed class MissionStageNoticeBadge : PassingNote
{
    const float c_Wide = 640, c_Tall = 128, c_Rest = -254;

    /// <summary>Height at home, below everything else that a win shows beside the buttons and under the bar of the card streak.</summary>
    const float c_RestAtHome = -880;

    /// <summary>Height after a won level: over the counter of moves, which is no longer needed. The last box stays in sight.</summary>
    const float c_RestAtWin = -78;

    /// <summary>Seconds that the note shows its seal before any press sends it away. In a level it lies over the names of topics.</summary>
    const float c_Glance = .6f;

    readonly Image m_Picture, m_Seal;
    readonly Label m_Title;
    readonly ProgressBar m_Bar;

    /// <summary>Mission that the note has to show. Null once it has been seen.</summary>
    OnMissionStageMissionCompleteNotice? m_Done;

    /// <summary>True if the note was shown at home. It then hides in a level, where it would lie over the cards.</summary>
    bool m_IsOfHome;

    public MissionStageNoticeBadge() : base(c_Wide, c_Tall)
    {
        Alpha = 0;
        SetAnchor(.5f, 1);
        Add(new Image(new ListRow(1), c_Wide, c_Tall));
        m_Picture = Add(new Image(null, 92, 92)).At(22, 16);
        m_Title = Add(new Label(Letters.OnCream(40), "", 380, 50) { Align = Align.Left }).At(132, 14);
        m_Bar = Add(new ProgressBar(370, 42, Hue.Leaf)).At(132, 68);
        m_Seal = Add(new Image(new DoneSeal(), 96, 96)).At(526, 14);
    }

    protected override void OnEnabled() => this.Listen<OnMissionStageMissionCompleteNotice>(done =>
    {
        var stage = MissionStageManager.Ins;
        if (stage.NeedShowTutorial || stage.IsMissionClaimed(done.StageIndex, done.Slot)) return; // rules not known, or piece taken
        m_Done = done;
        Stop();
    });

    protected override float ReadingTime => m_Title.ReadingTime;

    protected override void OnLate()
    {
        if (UIManager.Ins.IsOpened<MissionStageUI>()) m_Done = null; // that screen shows the mission itself
        if (m_Done == null || !IsWelcome)
        {
            if (!IsGone && m_Seal.ActiveSelf) m_Done = null; // a note that was read doesn't come again after each screen
            Stop();
            m_IsOfHome = false;
            Alpha = MathF.Max(0, Alpha - 5 * World.Current.Clock.Delta);
        }
        else if (IsGone) Show(m_Done);
        else base.OnLate();
    }

    /// <summary>True if the open screen has room for the note.</summary>
    bool IsWelcome
    {
        get
        {
            if (m_IsOfHome && !UIManager.Ins.IsOpened<HomeUI>()) return false;
            return UIManager.Ins.BackTopUI is HomeUI or GameplayUI or WinUI;
        }
    }

    void Show(OnMissionStageMissionCompleteNotice done)
    {
        var target = MissionStageManager.Ins.GetTarget(done.StageIndex, done.Slot);
        m_Picture.Look = MissionStageMissionContainer.PictureOf(done.Slot);
        m_Title.Say($"MissionStage_{done.Slot}");
        m_Bar.Value = (target - 1f) / target;
        m_Bar.Label.Text = $"{target:N0}/{target:N0}";
        m_Seal.SetActive(false);
        m_IsOfHome = UIManager.Ins.IsOpened<HomeUI>();
        var rests = m_IsOfHome ? c_RestAtHome : GamePlayManager.Ins.TriggerWin ? c_RestAtWin : c_Rest;
        (Alpha, Zoom, Anchored) = (0, 1.2f, new Vector2(0, rests));
        var rest = Position;
        Position += new Vector2(0, 80);
        Stay(new Sequence()
            .Append(this.FadeTo(1, .25f))
            .Join(this.ScaleTo(1, .25f))
            .Join(this.MoveTo(rest, .25f).Ease(Ease.OutQuad))
            .Append(m_Bar.FillTo(1, .35f).Ease(Ease.OutQuad))
            .Call(Stamp), c_Glance);
    }

    protected override Tween Vanish() => new Sequence()
        .Append(this.MoveTo(Position + new Vector2(0, 180), .5f).Ease(Ease.InQuad))
        .Join(this.FadeTo(0, .25f))
        .OnDone(() => m_Done = null);

    void Stamp()
    {
        m_Seal.SetActive(true);
        m_Seal.Zoom = 1.2f;
        m_Seal.ScaleTo(1, .2f).Ease(Ease.OutBack);
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .4f);
    }
}
