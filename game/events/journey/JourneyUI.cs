using System.Collections;

namespace Marrowick;

/// <summary>The map of the journey, read upwards. Only what is near the window exists, however far the player has come.</summary>
public sealed class JourneyUI : MarketPage
{
    const float c_Pitch = MapLand.Tall - 40;

    /// <summary>Height of the map below the lowest sign, behind the tabs.</summary>
    const float c_Below = 200;

    /// <summary>Distance from the upper edge of a place's road down to its landscape.</summary>
    const float c_Step = 200;

    /// <summary>Number of places ahead that the map already shows.</summary>
    const int c_Ahead = 3;

    const float c_Scrolling = .8f;

    /// <summary>Seconds in which the player sees what a win has reached.</summary>
    const float c_Arrival = .8f;

    readonly ScrollView m_Map;
    readonly Rect m_Lands, m_Places;

    /// <summary>Padlock that flies off the stage which the last win has reached.</summary>
    readonly Image m_Padlock;
    readonly Image m_Pin;
    readonly CountBadge m_Level;
    readonly Rect m_Arrows;
    readonly SlabButton m_Up, m_Down;
    readonly SortedDictionary<int, (Node Land, Node Place)> m_Shown = [];

    List<JourneyLeg> m_Legs = [];

    /// <summary>Number of won levels that the map shows. After a win it begins with one less.</summary>
    int m_Levels;

    /// <summary>Index of the leg that the player is on.</summary>
    int m_Here;

    /// <summary>True while the page opens over home, to show what the last win has reached.</summary>
    bool m_IsArrival;

    public JourneyUI() : base(TabPage.Journey, new Image(new WorldMap(), 0, 0).Stretch())
    {
        FollowsReader = false; // roads and signs belong to the map's picture
        m_Map = Add(new ScrollView(World.Width, 0, new Rect(World.Width, World.Height)));
        m_Map.Stretch();
        m_Lands = m_Map.Content.Add(new Rect().Stretch());
        m_Places = m_Map.Content.Add(new Rect().Stretch());
        m_Padlock = m_Map.Content.Add(new Image(new PadlockIcon(KeyHue.Yellow), 84, 84));
        m_Pin = m_Map.Content.Add(new Image(null, 116, 160));
        m_Level = m_Pin.Add(new CountBadge("", 50) { Position = new Vector2(58, 50) });
        m_Arrows = Add(new Rect(200, 84) { Pivot = new Vector2(1, 0) });
        m_Arrows.SetAnchor(1, 0).Anchored = new Vector2(-20, 196);
        m_Up = AddArrow(0, 90);
        m_Down = AddArrow(98, -90);
        m_Map.Changed += ShowWhatIsNear;
        Configure();
    }

    public override TopBar? Bar => TopBar.Hidden;

    public override bool LiesBelow => !m_IsArrival && base.LiesBelow;

    SlabButton AddArrow(float x, float turn)
    {
        var arrow = m_Arrows.Add(new SlabButton(Hue.Plum, Glyph.Next, 84)).At(x, 0);
        arrow.Top.Rotation = turn;
        return arrow;
    }

    protected override void OnCreated()
    {
        m_Up.SetListener(() => ScrollTo(0));
        m_Down.SetListener(() => ScrollTo(m_Map.Range));
    }

    protected override void OnEnabled() => this.Listen<OnCloudNews>(Refresh);

    /// <summary>
    /// Redraws the map after news from another device. It stays where the player has scrolled it, and only scrolls on if the pin is in
    /// sight.
    /// </summary>
    void Refresh(OnCloudNews news)
    {
        var (seesPin, below) = (m_Map.Contains(m_Pin.WorldMiddle), m_Map.Range - m_Map.Offset);
        m_Padlock.SetActive(false);
        Draw(LevelManager.Ins.IndexLevel);
        m_Map.Offset = m_Map.Range - below;
        ShowWhatIsNear();
        if (seesPin) ScrollTo(OffsetAt(Spot)).OnDone(Hop);
        else Hop();
    }

    /// <summary>Opens the map a little further on. It glides to the player's pin, which hops.</summary>
    public override void Configure()
    {
        m_Padlock.SetActive(false);
        Draw(LevelManager.Ins.IndexLevel);
        var goal = OffsetAt(Spot);
        m_Map.Offset = MathF.Max(0, goal - 600);
        ShowWhatIsNear();
        ScrollTo(goal).OnDone(Hop);
    }

    void Hop() => new Sequence().Append(m_Pin.Jump(m_Pin.Position, 46, 1, .4f)).Wait(3.2f).Loops(-1).On(m_Pin);

    /// <summary>Draws everything that depends on the number of won levels.</summary>
    void Draw(int levels)
    {
        m_Levels = levels;
        m_Legs = [.. JourneyManager.Ins.Legs.Take(LegsUntil(LevelManager.Ins.IndexLevel) + c_Ahead)];
        m_Here = LegsUntil(levels) - 1;
        m_Map.Stop();
        m_Map.Content.Height = TopOf(0) + JourneyContainer.Tall + c_Below;
        foreach (var index in m_Shown.Keys.ToList()) Remove(index);
        m_Pin.Look = new PinPlate(UserProfileManager.Ins.Portrait.Picture ?? "bear", Hue.Coral);
        m_Pin.KillTweens();
        m_Pin.At(Spot.X - 58, Spot.Y - 184);
        m_Level.Text = $"{levels + 1}";
    }

    static int LegsUntil(int levels) => JourneyManager.Ins.Legs.TakeWhile(leg => leg.Place.IsReachedWith(levels)).Count();

    /// <summary>Where the player stands, from the upper left corner of the map.</summary>
    Vector2 Spot => JourneyRoad.Walked(m_Legs[m_Here], m_Levels).Place + new Vector2(0, TopOf(m_Here));

    /// <summary>Returns the offset at which the map shows this spot in the middle.</summary>
    float OffsetAt(Vector2 spot) => Math.Clamp(spot.Y - m_Map.Height * .5f, 0, m_Map.Range);

    /// <summary>Returns the upper edge of a place's road, from the upper end of the map.</summary>
    float TopOf(int leg) => (m_Legs.Count - 1 - leg) * c_Pitch;

    Tween ScrollTo(float offset) => m_Map.ScrollTo(offset, c_Scrolling);

    /// <summary>Creates the parts of the map that are near the window, and removes all others.</summary>
    void ShowWhatIsNear()
    {
        for (var leg = -1; leg <= m_Legs.Count; leg++) // one more landscape, without a road, lies beyond each end
        {
            var y = TopOf(leg) - m_Map.Offset;
            var isNear = y < m_Map.Height + c_Pitch / 2 && y > -JourneyContainer.Tall - c_Pitch / 2;
            if (isNear == m_Shown.ContainsKey(leg)) continue;
            if (isNear) Show(leg);
            else Remove(leg);
        }
        ShowArrows();
    }

    void Show(int leg)
    {
        var country = m_Legs[Math.Clamp(leg, 0, m_Legs.Count - 1)].Place.Place!;
        var land = m_Lands.Add(new Image(new MapLand(country), World.Width, MapLand.Tall)).At(0, TopOf(leg) + c_Step);
        var place = leg < 0 || leg == m_Legs.Count ? new Rect() : new JourneyContainer(m_Legs[leg], m_Levels);
        m_Places.Add(place).At(0, TopOf(leg));
        if (leg == m_Here && country.Country.Chimney is { } top)
            land.Add(new Particles(SmokeOver(country)) { Position = new Vector2(top.X - land.Width / 2, land.Height / 2 - top.Y) }).Play();
        m_Shown[leg] = (land, place);
        foreach (var (lower, sign) in m_Shown.Values) // each landscape covers the one above it, and each sign the one below it
        {
            lower.ToBack();
            sign.ToFront();
        }
    }

    /// <summary>Returns smoke in single puffs, so that the map rests in between. Before snow it is dark enough to be seen.</summary>
    static ParticleLook SmokeOver(Scenery country) => Effects.Smoke with
    {
        Shapes = [new Speck(Speck.Kind.Cloud, country.Snowy ? "#9FB0DC" : "#FFFFFF")],
        Burst = 1,
        Rate = .15f,
        Size = (30, 46),
        FadeOut = .7f,
    };

    void Remove(int leg)
    {
        m_Shown[leg].Land.Destroy();
        m_Shown[leg].Place.Destroy();
        m_Shown.Remove(leg);
    }

    /// <summary>Shows the arrows to both ends of the map. They fade when the map rests.</summary>
    void ShowArrows()
    {
        m_Up.SetActive(m_Map.Offset > m_Map.Range * .02f);
        m_Down.SetActive(m_Map.Offset < m_Map.Range * .98f);
        m_Arrows.KillTweens();
        m_Arrows.SetActive(true);
        m_Arrows.Alpha = 1;
        m_Arrows.FadeTo(0, .5f).Delay(2).OnDone(() => m_Arrows.SetActive(false));
    }

    // After a win

    /// <summary>Shows what the last win has reached: a gift, which opens over the map, or a new place.</summary>
    public static void ShowArrival()
    {
        var journey = JourneyManager.Ins;
        if (journey.Arrived is not { } stage || journey.ClaimReward(stage) is not { } given) return;
        var page = UIManager.Ins.GetUI<JourneyUI>();
        page.m_IsArrival = true;
        page.OpenAlone();
        page.m_IsArrival = false;
        page.Run(page.Arrive(stage, given));
    }

    /// <summary>Lets the pin walk to the stage, which then opens. A tap skips the walk.</summary>
    IEnumerator Arrive(JourneyData stage, IReadOnlyList<Reward> given)
    {
        var walk = Run(WalkTo(stage));
        yield return UntilTapped(c_Arrival);
        walk.Stop();
        if (stage.Place == null)
        {
            PrizeUI.Show(given, "Journey_Gift", Spotlight.Night, given.Count > 1 ? new ChestIcon() : null, voice: AudioControler.SmallJourneyReward).On(this);
            yield break;
        }
        AudioControler.Ins.PlayAudio(AudioControler.BigJourneyReward, .35f);
        var leg = m_Legs.Find(leg => leg.Place.Index == stage.Index)!;
        var isKnown = m_Legs.Find(leg => leg.Place.Place == stage.Place) != leg; // true when the places of the journey come for a second time
        UIManager.Ins.OpenUI<ChangeGameBGUI>().Configure(stage.Place, leg.FirstLevel, leg.Next, isNew: true, isKnown);
        Close(c_FadeTime);
    }

    IEnumerator WalkTo(JourneyData stage)
    {
        Draw(stage.LevelRequirement); // as after the walk, to find its goal and have the pictures ready
        var (goal, spot) = (m_Pin.Position, Spot);
        m_Map.Offset = OffsetAt(spot);
        ShowWhatIsNear();
        Bakery.Prepare(m_Places);
        Draw(stage.LevelRequirement - 1);
        ShowWhatIsNear();
        var size = stage.Place == null ? 84 : 150;
        m_Padlock.SetActive(true);
        m_Padlock.Size = new Vector2(size);
        (m_Padlock.Zoom, m_Padlock.Rotation) = (1, 0);
        if (stage.Place == null) m_Padlock.At(spot.X + 6, spot.Y - 10);
        else m_Padlock.At(spot.X - 75, spot.Y + 125);
        yield return .1f;
        yield return m_Pin.Jump(goal, 34, 2, .34f);
        Draw(stage.LevelRequirement);
        ShowWhatIsNear();
        AudioControler.Ins.PlayAudio(AudioControler.UnLockMode);
        Effects.Burst.PlayOn(m_Padlock);
        m_Padlock.TurnBy(-360, .38f);
        m_Padlock.MoveY(m_Padlock.Position.Y + 130, .38f).Ease(Ease.OutCubic);
        yield return m_Padlock.ScaleTo(0, .38f).Ease(Ease.InBack);
    }
}
