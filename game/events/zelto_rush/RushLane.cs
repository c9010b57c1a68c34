using System.Collections;

namespace Marrowick;

/// <summary>A lane of the race: who drives there, the levels they have won, and their cart.</summary>
public sealed class RushLane : Rect
{
    const float c_Ground = 14, c_WidestCart = 208;

    readonly int m_Levels;
    readonly Rect m_Who;
    readonly Image m_Portrait;
    readonly CountBadge m_Count;
    readonly RollingCart m_Cart;
    int m_Shown;

    /// <param name="isOwn">True for the player's lane, whose cart is red.</param>
    /// <param name="levels">Number of levels that lead to the finish.</param>
    public RushLane(DataPlayer racer, bool isOwn, float tall, int levels) : base(World.Width, tall)
    {
        Racer = racer;
        m_Levels = levels;
        m_Shown = racer.LastCoreShow;
        var who = racer.Dataforfile;
        var portrait = isOwn ? UserProfileManager.Ins.Portrait : UserPofileData.Shipped.PortraitOf(who.Avatarkey, who.FrameKey);
        var isGolden = isOwn ? SeasonPassManager.Ins.HasPremiumPass : who.HasZeltoPass;
        m_Who = Add(new Rect(180, 216) { Zoom = MathF.Min(1, tall / 232) });
        m_Who.Position = new Vector2(112 - World.Width / 2, 108 * m_Who.Zoom + c_Ground - tall / 2);
        m_Portrait = m_Who.Add(new Image(portrait, 92, 92)).At(44, 34);
        var plate = m_Who.Add(new Image(new Slab(isOwn ? Hue.Leaf : Hue.Cream) { Radius = 24, Lip = 6, Swell = 1 }, 172, 56)).At(4, 146);
        var letters = isGolden ? Letters.Prize(38) : isOwn ? Letters.On(Hue.Leaf, 40) : Letters.OnCream(38);
        var name = new PlayerEntry { DisplayName = isOwn ? UserProfileManager.Ins.UserName : who.UserName.Split(' ')[0] };
        plate.Add(new Label(letters, name.ShortName(8), 150, 50) { Tags = false, Position = new Vector2(0, 3) });
        m_Count = m_Who.Add(new CountBadge(Count, 62)).At(110, 4);
        m_Cart = Add(new RollingCart(portrait.Picture, isOwn ? Hue.Coral : Hue.Lagoon, MathF.Min(c_WidestCart, tall)) { Pivot = new Vector2(1, 0) });
        m_Cart.Position = new Vector2(NoseAt(m_Shown), c_Ground - tall / 2);
    }

    public DataPlayer Racer { get; }

    string Count => $"{m_Shown}/{m_Levels}";

    /// <summary>True if the racer has won levels that the player hasn't seen yet.</summary>
    public bool HasNews => Racer.CurrenScore != m_Shown;

    /// <summary>Returns where the nose of the cart stands after this number of wins. The winner drives on over the finish.</summary>
    float NoseAt(int wins)
    {
        var way = (RaceTrack.Goal - RaceTrack.Start) * Math.Max(0, wins) / m_Levels;
        var x = wins < m_Levels ? RaceTrack.Start + way : RaceTrack.Stand;
        return x - World.Width / 2;
    }

    /// <summary>Empties the lane before a new stage begins.</summary>
    public void Leave()
    {
        m_Who.Zoom = 0;
        m_Cart.Position = m_Cart.Position with { X = -World.Width / 2 - 60 };
    }

    /// <summary>Lets the cart roll from the left to the start, then shows who drives it.</summary>
    public IEnumerator RollIn()
    {
        yield return Drive(0, 1);
        yield return m_Who.ScaleTo(MathF.Min(1, Height / 232), .3f).Ease(Ease.OutBack);
    }

    /// <summary>Shows the wins that the player hasn't seen yet: the number first, then the cart drives on.</summary>
    public IEnumerator DriveOn()
    {
        var steps = Racer.CurrenScore - m_Shown;
        m_Shown = Racer.CurrenScore;
        m_Count.Text = Count;
        m_Count.Gleam();
        yield return .3f;
        yield return Drive(m_Shown, .6f + .25f * Math.Min(4, steps));
    }

    IEnumerator Drive(int wins, float seconds)
    {
        m_Cart.KillTweens();
        m_Cart.Drives = true;
        yield return m_Cart.MoveX(NoseAt(wins), seconds).Ease(Ease.InOutQuad);
        m_Cart.Drives = false;
    }

    /// <summary>Celebrates that this racer has won the stage.</summary>
    /// <param name="chest">Chest that the racer gets now. Null if the player has seen that before.</param>
    public IEnumerator Win(Look? chest)
    {
        m_Portrait.Look = (Portrait)m_Portrait.Look! with { Crowned = true };
        m_Portrait.PunchScale(.2f, .5f, 4, .5f);
        Effects.Burst.PlayOn(this, m_Cart.Position + new Vector2(-m_Cart.Width / 2, m_Cart.Height / 2));
        if (chest == null) ShowBanner();
        else yield return Receive(chest);
        m_Cart.Jump(m_Cart.Position, 34, 1, .45f).Loops(-1).LinkActive(this);
    }

    /// <summary>Drops the chest onto the lane, from where it hops onto the cart.</summary>
    IEnumerator Receive(Look chest)
    {
        var size = m_Cart.Width * .66f;
        var road = new Vector2(m_Cart.Width * -1.3f, size / 2);
        var prize = m_Cart.Add(new Image(chest, size, size) { Position = road + new Vector2(0, 150), Alpha = 0 });
        prize.FadeTo(1, .2f);
        yield return prize.MoveTo(road, .3f).Ease(Ease.InQuad);
        AudioControler.Ins.PlayAudio(AudioControler.ChessDrop, .6f);
        Effects.Puff.PlayBehind(prize);
        ShowBanner();
        yield return prize.PunchScale(new Vector2(.14f, -.16f), .35f, 3, .5f);
        prize.ScaleTo(.72f, .4f);
        yield return prize.Jump(new Vector2(m_Cart.Width * -.5f, m_Cart.Height + size * .2f), 70, 1, .4f);
    }

    void ShowBanner()
    {
        var banner = Add(new TitleRibbon(Hue.Gold, "ZeltoRush_Winner", 280, 80) { Position = new Vector2(-126, 90), Alpha = 0 });
        banner.FadeTo(1, .2f);
        banner.MoveY(0, .4f).Ease(Ease.OutBack);
    }

    /// <summary>Shows that somebody else has won the stage.</summary>
    public void Lose() => m_Cart.Droop();
}
