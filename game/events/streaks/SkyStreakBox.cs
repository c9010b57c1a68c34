using System.Collections;
using SkiaSharp;

namespace Marrowick;

/// <summary>The way to the next chest of the sky streak, below a result: the balloon flies one step on, or back to the checkpoint.</summary>
public sealed class SkyStreakBox : ResultBox
{
    const float c_Left = 96, c_Way = 520, c_Line = 226;

    readonly Image m_From;
    readonly Image m_To;
    readonly Image m_Chest;

    /// <summary>The chest was taken before the player fell.</summary>
    readonly Image m_Taken;
    readonly ProgressBar m_Bar;
    readonly Image m_Ticks;
    readonly Label m_Count;
    readonly Image m_Balloon;
    int m_Low, m_High;

    public SkyStreakBox() : base(ResultPlate.Evening, Streak.GetRemainingTime)
    {
        m_Bar = Add(new ProgressBar(c_Way, 40)).At(c_Left, c_Line - 20);
        m_Ticks = m_Bar.Add(new Image(null, c_Way, 40));
        m_Chest = Add(new Image(null, 150, 150)).At(c_Left + c_Way - 75, 42);
        m_Taken = m_Chest.Add(new Image(new DoneSeal(), 76, 76) { Position = new Vector2(52, 6) });
        m_From = AddStone(c_Left);
        m_To = AddStone(c_Left + c_Way);
        m_Count = Add(new Label(Letters.Prize(76), "", 170)).At(700, 160);
        m_Balloon = Add(new Image(new HotAirBalloon("bear"), 122, 200));
    }

    static SkyStreakManager Streak => SkyStreakManager.Ins;

    Image AddStone(float x)
    {
        var stone = Add(new Image(new Milestone(Hue.Gold), 84, 84)).At(x - 42, c_Line - 42);
        stone.Add(new Label(Letters.On(Hue.Gold, 40)));
        return stone;
    }

    /// <summary>The way from one height to the next chest above it.</summary>
    void Show(int low, int streak)
    {
        var next = Math.Max(0, Streak.Milestones.FindIndex(row => row.streakValue >= streak));
        (m_Low, m_High) = (low, Streak.Milestones[next].streakValue);
        m_Ticks.Look = new Ticks(m_High - m_Low);
        m_From.Find<Label>()!.Text = $"{m_Low}";
        m_To.Find<Label>()!.Text = $"{m_High}";
        m_Taken.SetActive(Streak.IsClaimed(next));
        m_Chest.Look = new ChestIcon(SkyStreakRung.MetalOf(next), Open: m_Taken.ActiveSelf);
    }

    float PartOf(float streak) => (streak - m_Low) / (m_High - m_Low);

    void Place(float streak)
    {
        m_Bar.Value = PartOf(streak);
        m_Balloon.Position = new Vector2(c_Left + c_Way * PartOf(streak) * .8f - Wide / 2, 44);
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
        if (streak == m_High && !m_Taken.ActiveSelf) m_Chest.PunchScale(.2f, .5f, 5);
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

    /// <summary>One for each win between two chests.</summary>
    sealed record Ticks(int Wins) : Look
    {
        public override void Draw(SKCanvas canvas, float w, float h)
        {
            for (var i = 1; i < Wins; i++) canvas.Line(Shapes.Path($"M{w * i / Wins} 10V{h - 10}"), SKColors.White, 5, .9f);
        }
    }
}
