/*
 * Lays out the screen of the season pass: a head with clock and bar, a plate for each track, and a
 * scrolling list with one row per step and a last one for the bonus box. The constructor only
 * creates and places things. OnCreated then adds listeners and the numbers on the stones, while
 * ShowPrizes and ShowWay fill in the state and set the height of the list. ShowWay also computes
 * with c_First and c_Pitch, so tiles, stones, light and bar stay in line.
 */
namespace Marrowick;

public sealed partial class SeasonPassUI
{
    /// <summary>Upper edge of the list of steps, below the names of the tracks.</summary>
    const float c_ListTop = 688;
    const float c_First = 16;
    const float c_Pitch = 204;

    /// <summary>Height below the list for the button. The list then shows five steps.</summary>
    const float c_Below = 212;

    /// <summary>
    /// Fixed at creation, as are the steps below, whereas Month follows the manager. IsOutdated
    /// compares the two.
    /// </summary>
    readonly PassMonth m_Month = Month;
    readonly List<SeasonPassTierConfig> m_Steps = Pass.Tiers;
    readonly ProgressBar m_Bar;

    /// <summary>Stone of the step to which the bar leads.</summary>
    readonly Image m_Goal;

    readonly ScrollView m_List;
    readonly Image m_Light;
    readonly ProgressBar m_Way;
    readonly Image[] m_Stones;
    readonly SeasonPassContainer[] m_Prizes;
    readonly SeasonPassBonusBoxContainer m_Box;
    readonly TextButton m_Buy;

    /// <summary>Seal that takes the place of the button once the pass is bought.</summary>
    readonly Image m_Active;

    /// <summary>Area in which the column of steps is in sight.</summary>
    readonly Rect m_Column;

    /// <summary>Creates the screen anew for each visit, since place and coin change with the month.</summary>
    public SeasonPassUI() : base(Pass.GetRemainingTime, new InfoPanel("Zelto Pass",
        (Month.Token, "Pass_Rule1"), (new ChestIcon(ChestIcon.Metal.Silver), "Pass_Rule2"), (new ChestIcon(), "Pass_Rule3")))
    {
        IsDestroyOnClose = true;
        Place.Add(new Image(new PassHead(Month), 0, 0)).Stretch();
        Place.Add(new Label(Letters.Prize(118) with { OutlineWidth = .2f }, "", 700, 150).Say(Month.Name)).At(190, 163);
        Clock.At(425, 325);
        Place.Add(new Image(new ListRow { Radius = 50 }, 820, 124)).At(130, 430);
        m_Bar = Place.Add(new ProgressBar(560, 62)).At(260, 458);
        Place.Add(new Image(Month.Token, 122, 122)).At(141, 427);
        m_Goal = AddStone(Place, 870, 490, 128);
        AddTrack(SeasonPassType.Free, Hue.Lagoon, "Free");
        var pass = AddTrack(SeasonPassType.Premium, Hue.Gold, "Zelto Pass");
        m_Active = Place.Add(new Image(new DoneSeal(), 96, 96)).At(974, 562);

        var steps = m_Steps.Count;
        // One row more than there are steps makes room for the bonus box. The height of 0 lasts
        // until ShowPrizes stretches the list.
        m_List = Place.Add(new ScrollView(World.Width, 0, new Rect(World.Width, c_First + (steps + 1) * c_Pitch + 20)));
        m_Light = m_List.Content.Add(new Image(new TierLight(), World.Width, c_Pitch));
        var way = m_List.Content.Add(new Rect(m_List.Content.Width, m_List.Content.Height));
        m_Way = way.Add(new ProgressBar((steps - 1) * c_Pitch + 48, 48) { Rotation = -90 });
        // The bar is placed as if it lay flat, with its middle halfway between the first and last
        // stones, and the turn sets it upright. It reaches 24 beyond the middle of both stones,
        // the same 24 that ShowWay adds to its value.
        m_Way.At(540 - m_Way.Width / 2, MiddleOf(0) + (steps - 1) * c_Pitch / 2 - 24);
        m_Stones = [.. Enumerable.Range(0, steps).Select(step => AddStone(m_List.Content, 540, MiddleOf(step), 108))];
        // Goes step by step, the free tile before the premium one, so step 3 has the indices 6 and
        // 7. ShowAround relies on index 0 being the first free prize.
        m_Prizes = [.. Enumerable.Range(0, steps).SelectMany(step => Enum.GetValues<SeasonPassType>().Select(track =>
            m_List.Content.Add(new SeasonPassContainer(step, track)).At(LeftOf(track), c_First + step * c_Pitch)))];
        m_Box = m_List.Content.Add(new SeasonPassBonusBoxContainer()).At(30, c_First + steps * c_Pitch);
        m_Column = Place.Add(new Rect()).Stretch(474, c_ListTop, 474, c_Below);
        m_Buy = Place.Add(new TextButton(Hue.Leaf, "Pass_Get", 700, 150) { Costs = true, Reach = [pass] });
        m_Buy.SetAnchor(.5f, 0).Anchored = new Vector2(0, 103);
    }

    static PassMonth Month => PassMonth.Of(Pass.Month);

    static float MiddleOf(int step) => c_First + step * c_Pitch + SeasonPassContainer.Tall / 2;

    /// <summary>
    /// Takes the middle of the stone, not its corner. Look and text stay empty until ShowStone and
    /// the callers' code set them.
    /// </summary>
    static Image AddStone(Rect parent, float x, float y, float size)
    {
        var stone = parent.Add(new Image(null, size, size)).At(x - size / 2, y - size / 2);
        stone.Add(new Label(Letters.On(Hue.Plum), "", 90));
        return stone;
    }

    static float LeftOf(SeasonPassType track) => track == SeasonPassType.Free ? 30 : 628;

    Image AddTrack(SeasonPassType track, Hue hue, string name)
    {
        var plate = Place.Add(new Image(new Slab(hue) { Radius = 34, Lip = 10 }, SeasonPassContainer.Wide, 92)).At(LeftOf(track), 586);
        plate.Add(new Label(Letters.On(hue, 50), "", 380, 80) { Position = new Vector2(0, 4) }).Say(name);
        return plate;
    }
}
