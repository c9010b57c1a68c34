using System.Collections;
using SkiaSharp;

namespace Marrowick;

/// <summary>
/// The sky streak below the win or lose popup, with the next two chests. A win moves the balloon one step on, a loss back to the
/// checkpoint.
/// </summary>
public sealed class SkyStreakBox : ResultBox
{
    const float c_Left = 84, c_Way = 580, c_Line = 226;

    readonly ProgressBar m_Bar;
    readonly Image m_Ticks;
    readonly SkyStreakStop m_From, m_To, m_Behind;
    readonly Label m_Count;
    readonly Image m_Balloon;
    int m_Low, m_High;

    /// <summary>Share of the bar that leads to the next chest: half of it, or all if that is the last one.</summary>
    float m_Share;

    public SkyStreakBox() : base(ResultPlate.Evening, Streak.GetRemainingTime)
    {
        m_Bar = Add(new ProgressBar(c_Way, 40)).At(c_Left, c_Line - 20);
        m_Ticks = m_Bar.Add(new Image(null, c_Way, 40));
        m_From = AddStop();
        m_Behind = AddStop();
        m_To = AddStop();
        m_Count = Add(new Label(Letters.Prize(76), "", 140)).At(734, 160);
        m_Balloon = Add(new Image(null, 110, 180));
    }

    static SkyStreakManager Streak => SkyStreakManager.Ins;

    SkyStreakStop AddStop() => Add(new SkyStreakStop { Position = new Vector2(0, Tall / 2 - c_Line) });

    static float PlaceAt(float part) => c_Left + c_Way * part - Wide / 2;

    /// <summary>Shows the way from a height up to the next two chests.</summary>
    void Show(int low, int streak)
    {
        var ladder = Streak.Milestones;
        var next = Math.Max(0, ladder.FindIndex(row => row.streakValue >= streak));
        var behind = next + 1 < ladder.Count ? ladder[next + 1].streakValue : 0;
        (m_Low, m_High, m_Share) = (low, ladder[next].streakValue, behind > 0 ? .5f : 1);
        m_Balloon.Look = SkyStreakUI.Balloon;
        m_Ticks.Look = new Ticks(m_High - low, behind - m_High);
        m_From.Show(PlaceAt(0), low);
        m_To.Show(PlaceAt(m_Share), m_High, next);
        m_Behind.SetActive(behind > 0);
        if (behind > 0) m_Behind.Show(PlaceAt(1), behind, next + 1);
    }

    void Place(float streak)
    {
        var part = m_Share * (streak - m_Low) / (m_High - m_Low);
        m_Bar.Value = part;
        m_Balloon.Position = new Vector2(PlaceAt(part * (1 - .17f / m_Share)), 48);
        m_Count.Text = $"{MathF.Round(streak)}/{m_High}";
    }

    protected override IEnumerator Win()
    {
        var streak = Streak.CurrentStreak;
        Show(Streak.Milestones.FindLast(row => row.streakValue < streak)?.streakValue ?? 0, streak);
        Place(streak - 1);
        yield return .75f;
        AudioControler.Ins.PlayAudio(AudioControler.SkyStreakFly, .75f);
        yield return Tween.Float(streak - 1, streak, 1, Place).Link(this);
        m_Count.PunchScale(.2f, .3f, 4);
        if (streak == m_High) m_To.Arrive();
    }

    protected override IEnumerator Loss()
    {
        Show(Streak.CheckpointStreak, Streak.CurrentStreak);
        Place(Streak.CurrentStreak);
        yield return .75f;
        AudioControler.Ins.PlayAudio(AudioControler.ZeltoDown);
        yield return Tween.Float(Streak.CurrentStreak, Streak.CheckpointStreak, 1.8f, Place).Ease(Ease.InQuad).Link(this);
        m_Count.PunchScale(.2f, .3f, 4);
    }

    /// <summary>Marks on the bar, one for each win between two chests.</summary>
    /// <param name="Behind">Number of wins from the next chest to the one after it. Below 1 if there is none.</param>
    sealed record Ticks(int Wins, int Behind) : Look
    {
        public override void Draw(SKCanvas canvas, float w, float h)
        {
            var way = Behind > 0 ? w / 2 : w;
            for (var i = 1; i < Wins; i++) Tick(way * i / Wins);
            for (var i = 1; i < Behind; i++) Tick(way + way * i / Behind);

            void Tick(float x) => canvas.Line(Shapes.Path($"M{x} 10V{h - 10}"), SKColors.White, 5, .9f);
        }
    }
}
