namespace Marrowick;

public sealed partial class WinUI
{
    const float c_Wide = 860;
    const float c_Tall = 900;

    /// <summary>Everything but the streaks below, for which it makes room.</summary>
    readonly Rect m_Stage;
    readonly StreakBoxes m_Streaks;
    readonly EffectWin m_Effects;
    readonly LogoAnimation m_Logo;
    readonly TopicCard[] m_Cards;
    readonly TitleRibbon m_Ribbon;
    readonly BaseButton m_Skip;

    /// <summary>The part that unfolds from the ribbon once the cheering is over.</summary>
    readonly Rect m_Popup;
    readonly Image m_Frame;
    readonly Label m_LevelText;
    readonly HardSign m_Hard;
    readonly Rect m_Reward;

    readonly Rect m_Prize;
    readonly Image m_Heap;

    /// <summary>The fox in place of the prize, where a lesson that is played again pays nothing.</summary>
    readonly Image m_Fox;
    readonly CountingLabel m_RewardText;

    /// <summary>Pack that a hard level brings as well. It is opened at home.</summary>
    readonly Image m_Pack;

    /// <summary>Shows how many coins from the combo's stars have yet to flow into the prize.</summary>
    readonly Counter m_ComboTab;
    readonly TextButton m_ClaimX2;
    readonly TextButton m_Claim;
    readonly TextButton m_Continue;

    public WinUI()
    {
        Add(new Dimmer(.74f));
        m_Stage = Add(new Rect(World.Width, World.Height));
        m_Stage.Add(new Image(new Halo(), 1240, 1240) { Position = At(540, 600) });
        m_Stage.Add(new Image(new RaysLook(20, .5f, "#B98CFF"), 2500, 2500) { Position = At(540, 560) }).Spin();
        var rain = m_Stage.Add(new Particles(Effects.ConfettiRain) { Position = At(540, -30) });
        m_Logo = m_Stage.Add(new LogoAnimation { Position = At(540, 334) });
        m_Cards = [AddCard(318, 436, 13, 208), AddCard(762, 436, -13, 208), AddCard(540, 392, 0, 250)];

        m_Popup = m_Stage.Add(new Rect { Pivot = new Vector2(.5f, 1) }).Box(110, 640, c_Wide, c_Tall);
        m_Frame = m_Popup.Add(new Image(null, c_Wide, c_Tall));
        m_LevelText = m_Popup.Add(new Label(Letters.OnCream(52), "", 700, 70)).At(80, 110);
        m_Reward = m_Popup.Add(new Rect()).Box(80, 210, 700, 330);
        m_Reward.Add(new Image(new OfferPanel(Hue.Plum), 724, 326) { Position = new Vector2(0, 12) });
        m_Prize = m_Reward.Add(new Rect { Position = new Vector2(0, 16) });
        m_Heap = m_Prize.Add(new Image(new CoinHeap(), 394, 199));
        m_RewardText = m_Prize.Add(new CountingLabel(Letters.Prize(122), coins => $"+{coins}", 640, 150) { Position = new Vector2(0, -95) });
        m_Pack = m_Prize.Add(new Image(null, 170, 170) { Position = new Vector2(258, -46), Rotation = -8 });
        m_ComboTab = m_Prize.Add(new Counter(new StarIcon(), 226, 78) { Position = new Vector2(-252, 72) });
        m_ComboTab.Label.Position = new Vector2(11, 0);
        m_ComboTab.Add(new Image(new CoinIcon(), 54, 54) { Position = new Vector2(79, 0) });
        m_Hard = m_Popup.Add(new HardSign()).At(280, 187);
        m_Fox = m_Popup.Add(new Image(new Picture("fox"), 340, 340)).At(260, 225);
        m_ClaimX2 = m_Popup.Add(new TextButton(Hue.Gold, "", 700, 126, new AdIcon())).At(80, 570);
        m_Claim = m_Popup.Add(new TextButton(Hue.Leaf, "", 560, 112));
        m_Continue = m_Popup.Add(new TextButton(Hue.Leaf, "Continue", 560, 144)).At(150, 640);

        m_Ribbon = m_Stage.Add(new TitleRibbon(Hue.Coral, "WellSorted", 760, 150));
        m_Ribbon.Position = At(540, 640);
        m_Effects = Add(new EffectWin(m_Popup, rain));
        m_Streaks = Add(new StreakBoxes());
        m_Skip = Add(new BaseButton { clickSFX = "" });
        m_Skip.Stretch();
        m_Claim.SetListener(ClaimRewardLevelEvent);
        m_ClaimX2.SetListener(ClaimX2RewardLevelEvent);
        m_Continue.SetListener(ContinueLevel1);
        m_Skip.SetListener(() => m_Skipped = true);
    }

    static Vector2 At(float x, float y) => new(x - World.Width / 2, World.Height / 2 - y);

    TopicCard AddCard(float x, float y, float turn, float width) =>
        m_Stage.Add(new TopicCard { Position = At(x, y), Rotation = turn, Zoom = width / CardBody.Width });

    /// <summary>Places the plain claim button, which takes the place of a missing double one.</summary>
    void PlaceClaim(bool hasDouble) => m_Claim.At(150, hasDouble ? 726 : 650);
}
