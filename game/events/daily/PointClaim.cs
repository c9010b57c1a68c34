/*
 * Draws a chest with the number of gifts that opens it, and a halo while it is next. DailyLoginUI
 * sets its state through Show and calls Burst once the gift that opens it has been booked.
 */
namespace Marrowick;

/// <summary>One of the four chests above the calendar of gifts.</summary>
public sealed class PointClaim : BaseButton
{
    /// <summary>
    /// Indexed by the chest's place in the round, so a fifth chest would need a fifth metal here.
    /// </summary>
    static readonly ChestIcon.Metal[] s_Metals = [ChestIcon.Metal.Bronze, ChestIcon.Metal.Silver, ChestIcon.Metal.Gold, ChestIcon.Metal.Royal];

    readonly Image m_Glow;
    readonly Label m_Day;

    public PointClaim(int index, int day) : base(new ChestIcon(s_Metals[index]), 138, 138)
    {
        Chest = new ChestIcon(s_Metals[index]);
        m_Glow = Add(new Image(new Halo("#FFC93A", .9f), 200, 200) { Position = new Vector2(0, -10) });
        m_Glow.ToBack();
        m_Day = Add(new Label(Letters.OnCream(40), $"{day}", 100) { Position = new Vector2(0, -94) });
    }

    public ChestIcon Chest { get; }

    /// <param name="isNext">True if this chest is the next one to open.</param>
    public void Show(bool isOpen, bool isNext)
    {
        // Changes a copy: Chest itself stays as built, and the screen passes it on to PrizeUI
        // after the burst.
        Face!.Look = Chest with { Open = isOpen };
        m_Glow.SetActive(isNext);
        m_Day.Look = isOpen ? Letters.Note(40) : Letters.OnCream(40);
    }

    public Tween Jump() => Face!.Jump(Vector2.Zero, 40, 1, .34f);

    /// <summary>Opens the chest.</summary>
    public void Burst()
    {
        Jump();
        Show(true, false);
        Effects.Burst.PlayOn(this);
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectOpen, 1);
    }
}
