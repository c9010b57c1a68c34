namespace Marrowick;

/// <summary>A place on the map and the road that leads on from there, with the gifts beside it.</summary>
public sealed class JourneyContainer : Rect
{
    public const float Tall = 1300;

    readonly JourneyLeg m_Leg;
    readonly int m_Levels;

    /// <param name="levels">Number of won levels that the map shows.</param>
    public JourneyContainer(JourneyLeg leg, int levels) : base(World.Width, Tall)
    {
        (m_Leg, m_Levels) = (leg, levels);
        Configure();
    }

    static JourneyManager Journey => JourneyManager.Ins;

    /// <summary>Draws the place, its road and its gifts as they stand now.</summary>
    public void Configure()
    {
        DestroyChildren();
        var isReached = m_Leg.Place.IsReachedWith(m_Levels);
        Add(new Image(new MapRoad(JourneyRoad.Line, isReached ? JourneyRoad.Walked(m_Leg, m_Levels).Share : 0), World.Width, Tall));
        for (var i = 0; i < m_Leg.Gifts.Count; i++) AddGift(m_Leg.Gifts[i], JourneyRoad.StoneOf(m_Leg, i));
        AddSign(isReached);
    }

    void AddGift(JourneyData stage, Vector2 place)
    {
        var isReached = stage.IsReachedWith(m_Levels);
        var hue = isReached ? Hue.Leaf : Hue.Cream;
        var stone = Add(new Image(new Milestone(hue), 116, 116)).At(place.X - 58, place.Y - 58);
        stone.Add(new Label(Letters.On(hue == Hue.Cream ? Hue.Gold : hue, 50), $"{stage.LevelRequirement}", 100));
        var middle = place.X < World.Width / 2 ? 136 : 944;
        var gift = Add(new JourneyGift(stage, isReached, Claim)).At(middle - JourneyGift.Wide / 2, place.Y - 66);
        if (!isReached) Answer(gift, gift, isAhead: true);
    }

    /// <summary>Lets a picture without a button answer taps: it rattles, and one that lies ahead says how to get there.</summary>
    /// <param name="stirs">Node that rattles: the thing itself, or what hangs on it.</param>
    static void Answer(Rect thing, Node stirs, bool isAhead)
    {
        var area = thing.Add(new BaseButton());
        area.Stretch();
        area.SetListener(() =>
        {
            stirs.Rattle();
            if (isAhead) Toast.Say("Pass_Locked");
        });
    }

    void Claim(JourneyGift gift)
    {
        if (Journey.ClaimReward(gift.Stage) is not { } given) return;
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        Rewards.Fly(given, gift.Slots);
        Configure();
    }

    void AddSign(bool isReached)
    {
        const float top = 770;
        var place = m_Leg.Place;
        var isHome = isReached && Journey.IsHome(place);
        var view = Add(new Image(new FramedView(new PlacePicture(place.Place!), isReached ? Hue.Gold : Hue.Plum, Veiled: !isReached), 640, 400)).At(220, top);
        Add(new TitleRibbon(isReached ? Hue.Coral : Hue.Plum, place.Place!.Name, 540, 110)).At(270, top + 346);
        var levels = new CountBadge("", 60, isReached ? Hue.Lagoon : Hue.Plum).Say("LevelsFromTo", m_Leg.FirstLevel, m_Leg.Next);
        Add(levels).Position = new Vector2(0, Tall / 2 - top - (isReached ? 494 : 298)); // clear of the player's pin
        var mark = AddMark();
        Answer(view, mark, isAhead: !isReached);

        Rect AddMark()
        {
            if (!isReached) return Add(new Image(new PadlockIcon(KeyHue.Yellow), 150, 150)).At(465, top + 95);
            if (isHome) return Add(new Image(new DoneSeal(), 150, 150)).At(771, top - 61);
            var use = Add(new TextButton(Hue.Leaf, "Journey_Use", 230, 96)).At(670, top - 40);
            use.SetListener(Move);
            return use;
        }
    }

    /// <summary>Makes this place the player's home.</summary>
    void Move()
    {
        Journey.SetUsingBackground(m_Leg.Place);
        UIManager.Ins.OpenUI<ChangeGameBGUI>().Configure(m_Leg.Place.Place!, m_Leg.FirstLevel, m_Leg.Next, isNew: false);
    }
}
