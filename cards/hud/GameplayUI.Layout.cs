/*
 * Builds the bars around the board once, in the constructor, and restyles them for each level.
 * Fixed pieces hang on m_Top or m_Bottom, while overlays such as the undo glow, the hard banner
 * and the notice are added to the canvas itself. Configure calls Dress to change the looks by
 * level type; BottomPositionUpdate calls Arrange, which only moves and scales the boosters.
 */
namespace Marrowick;

public sealed partial class GameplayUI
{
    const float c_BannerHeight = 140;

    readonly Rect m_Top;
    readonly Rect m_Bottom;
    readonly Image m_Plaque;
    readonly Label m_Title;
    readonly Label m_TypeName;
    readonly Image m_Tray;
    readonly Image m_Gear;
    /// <summary>
    /// Fixed frames around the booster buttons, in the same order as boosterContainers. Arrange
    /// scales these and leaves the buttons' own scale alone.
    /// </summary>
    readonly List<Rect> m_Slots = [];
    readonly Rect m_Banner;
    readonly Image m_UndoGlow;
    readonly HardIntro m_HardIntro;
    readonly BoardNotice m_Notice;

    public GameplayUI()
    {
        m_Top = Add(new Rect().Stretch());
        m_Plaque = m_Top.Add(new Image()).Box(26, 26, 284, 108);
        m_Title = m_Plaque.Add(new Label(Letters.On(Hue.Plum, 54), "", 250, 60));
        m_TypeName = m_Plaque.Add(new Label(Letters.On(Hue.Plum, 32), "", 250, 40) { Position = new Vector2(0, -26) });
        Moves = m_Top.Add(new StepCounter()).Box(424, 14, 232, 168);
        SettingButton = m_Top.Add(new BaseButton(new Slab(Hue.Gold), 104, 104)).At(950, 26);
        // Sits on the face of the button, so it moves along when PointAtWaysOut punches that face.
        m_Gear = SettingButton.Face!.Add(new Image(null, 66, 66) { Position = new Vector2(0, 5) });
        // Growing to the right keeps the left end of the panel in place. A row 372 wide gets its
        // middle at (372 - 430) / 2 = -29, so its left end is at -29 - 186 = -215, which is half
        // of 430, as for any other width.
        Combo = m_Top.Add(new ComboBox { Zoom = .78f, GrowsRight = true }).Box(-25, 140, 430, 78);

        // Pivot and anchor both lie on the lower edge, so the bar stays there whatever the height
        // of the screen.
        m_Bottom = Add(new Rect(World.Width, 270) { Pivot = new Vector2(.5f, 0) });
        m_Bottom.SetAnchor(.5f, 0);
        m_Tray = m_Bottom.Add(new Image { Touch = true }).Box(0, 0, World.Width, 270);
        RectBoosterP = m_Bottom.Add(new Rect(World.Width, 170));
        for (var i = 0; i < 4; i++)
        {
            // Spreads the four slots evenly around the middle: x is -395.25, -131.75, 131.75 and
            // 395.25.
            m_Slots.Add(RectBoosterP.Add(new Rect(BoosterContainer.Wide, BoosterContainer.Tall) { Position = new Vector2((i - 1.5f) * 263.5f, 0) }));
            boosterContainers.Add(m_Slots[i].Add(new BoosterContainer()));
        }
        m_Banner = m_Bottom.Add(new Rect(World.Width, c_BannerHeight) { Pivot = new Vector2(.5f, 0) });
        m_Banner.SetAnchor(.5f, 0);
        // Stays hidden until ShowCross finds the ad banner ready.
        m_Banner.SetActive(false);
        var close = m_Banner.Add(new BaseButton(new Slab(Hue.Coral) { Radius = 20, Lip = 6 }, 56, 56) { Position = new Vector2(508, 14) });
        close.Face!.Add(new Image(new GlyphIcon(Glyph.Cross, Hue.Coral), 32, 32) { Position = new Vector2(0, 3) });
        // The cross does not close the banner by itself; it opens the offer to remove ads.
        close.SetListener(ShowPopupBanner);

        // Reaches from x 824 to 1054 and so covers the place of the settings button, 950 to 1054.
        // Showing both at once would stack them.
        ButtonSkipTutorial = Add(new BaseButton(new Slab(Hue.Plum), 230, 92)).At(824, 34);
        ButtonSkipTutorial.Face!.Add(new Label(Letters.On(Hue.Plum, 44), "", 200, 60) { Position = new Vector2(0, 4) }.Say("Skip"));
        // The same place as in MakeRoomForKeeper, which brings him back here after Explain has
        // moved him. Change both together.
        Keeper = m_Bottom.Add(new Keeper()).At(20, 16);
        RectCountDownPanel = Add(new Rect(0, 0));
        // Parks the panel just outside the left edge: the right end of the pill is at -400 + 253 +
        // 142.5 = -4.5.
        RectCountDownPanel.SetAnchor(0, .5f).Anchored = new Vector2(-400, -312);
        var countDown = RectCountDownPanel.Add(new Image(new Pill(), 285, 84) { Position = new Vector2(253, 0) });
        TextCountDown = countDown.Add(new Label(Letters.OnScene(48), "", 245, 60));
        m_UndoGlow = Add(new Image(new UndoGlow(), World.Width, World.Height) { Alpha = 0 });
        m_UndoGlow.Stretch();
        m_HardIntro = Add(new HardIntro());
        m_Notice = Add(new BoardNotice());
        // This and the next two are bare markers without a look; only their places matter.
        StartMove = Add(new Rect { Position = new Vector2(-700, 500) });
        EndMove = Add(new Rect { Position = new Vector2(-250, 570) });
        EndFly = m_Top.Add(new Rect()).Box(803, 84, 0, 0);

        SettingButton.SetListener(SettingClickEvent);
        ButtonSkipTutorial.SetListener(EventClickButtonSkipTutorial);
    }

    public StepCounter Moves { get; }
    public ComboBox Combo { get; }

    /// <summary>The keeper of the stall, who speaks in lessons from where the boosters are later.</summary>
    public Keeper Keeper { get; }

    public BaseButton SettingButton { get; }
    public BaseButton ButtonSkipTutorial { get; }

    /// <summary>Buttons of the boosters, in this order: undo, magnet, choose-topic, joker.</summary>
    public List<BoosterContainer> boosterContainers { get; } = [];

    /// <summary>Holds the four booster buttons.</summary>
    public Rect RectBoosterP { get; }

    /// <summary>Panel with the seconds until the next ad. <see cref="AdBreaks"/> slides it in and out.</summary>
    public Rect RectCountDownPanel { get; }

    public Label TextCountDown { get; }

    /// <summary>Places of the ladybug: it comes from StartMove, rests at EndMove and waits at EndFly, on the awning.</summary>
    public Rect StartMove { get; }
    public Rect EndMove { get; }
    public Rect EndFly { get; }

    void Dress(TypeLevel type)
    {
        var theme = LevelTheme.Of(type, VisualGamePlayManager.Ins.ThemeType);
        // True for each type whose theme has a warning. The title then shrinks and moves up to
        // make room for the type name below it.
        var isHard = theme.Warning != null;
        m_Plaque.Look = new Slab(theme.Plaque) { Radius = 40, Gloss = .14f, Lip = 9 };
        m_Title.Look = Letters.On(theme.Plaque, isHard ? 48 : 54);
        m_Title.Position = new Vector2(0, isHard ? 25 : 4);
        m_TypeName.SetActive(isHard);
        m_TypeName.Look = Letters.On(theme.Plaque, 32) with { Fill = Palette.Butter, Capitals = true };
        if (isHard) m_TypeName.Say(theme.Warning!);
        m_Tray.Look = new BoosterTray(theme);
        SettingButton.Face!.Look = new Slab(theme.Gear) { Radius = 38 };
        m_Gear.Look = new GlyphIcon(Glyph.Gear, theme.Gear);
        Moves.Dress(theme);
        Combo.Dress(theme);
        foreach (var booster in boosterContainers) booster.Dress(theme);
    }

    /// <summary>Makes the booster buttons smaller and moves them up if there is a banner below them.</summary>
    void Arrange(bool banner)
    {
        RectBoosterP.Position = new Vector2(0, banner ? 200 : 138);
        // Scales each slot on its own instead of the whole row, so the distance of 263.5 between
        // them stays.
        foreach (var slot in m_Slots) slot.Zoom = banner ? .74f : 1;
    }
}
