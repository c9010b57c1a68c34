namespace Marrowick;

/// <summary>Ice around Halloween: a lantern is frozen in, and a spider sits on the piece that breaks off next.</summary>
public sealed class NightIce : AnimLockGlass
{
    /// <summary>Where the spider sits in each state of the ice, and where it comes from when a level opens.</summary>
    static readonly (Vector2 Seat, Vector2 From)[] s_Ways =
    [
        (new(37, 82), new(-119, 178)), (new(-51, -57), new(-178, 60)), (new(-51, 68), new(-119, 178)), (new(4, -21), new(71, 200)),
        (new(-21, 93), new(-160, 60)), (new(48, -14), new(178, 0)), (new(0, 0), new(48, 211)), (new(0, 0), new(48, 211)),
    ];

    /// <summary>Where the spider runs when its ice is gone: up to the awning.</summary>
    static readonly Vector2 s_Home = new(0, 230);

    readonly SpiderBotControler m_Spider;
    int m_State;

    public NightIce(Node sky)
        : base(sky, new Image(new IceCount(IceCount.Of(LevelManager.Ins.CurrenType)), 96, 96) { Position = new Vector2(0, -133) }, IceCount.Number)
    {
        m_Spider = Add(new SpiderBotControler());
        m_Spider.SetActive(false);
    }

    protected override Look LookOf(float left) => new LanternIce(LanternIce.StateAt(left));

    /// <summary>Lets the spider walk to its seat. After an undo it comes from where it is.</summary>
    protected override void Wake(Action then)
    {
        m_State = LanternIce.StateAt(Left);
        var (seat, from) = s_Ways[m_State - 1];
        if (!m_Spider.ActiveSelf) m_Spider.Position = from;
        m_Spider.SetActive(true);
        m_Spider.Move(seat, then);
    }

    /// <summary>Shows a hit. Only some of them break a piece off, the others just shake the ice.</summary>
    protected override void Crack()
    {
        base.Crack();
        var state = LanternIce.StateAt(Left);
        if (state == m_State) return;
        AudioControler.Ins.PlayAudio(AudioControler.BreakLockIceHallowen);
        Throw(BoardEffects.NightChips, s_Ways[Math.Max(0, state - 2)].Seat);
        Wake(static () => { });
    }

    protected override void Shatter()
    {
        Throw(BoardEffects.NightBlast);
        Throw(BoardEffects.LeafPuff);
        m_Spider.RunOff(Sky, ToWorld(s_Home));
        m_Spider.SetActive(false);
    }
}
