namespace Marrowick;

public partial class IAPClaim
{
    /// <summary>Middle (X, Y) and size (Z) of each reward. In an even number of rewards, the last one takes the last place.</summary>
    static readonly Vector3[] s_Places =
    [
        new(540, 590, 360), new(190, 680, 230), new(890, 680, 230), new(226, 980, 220), new(854, 980, 220), new(120, 1230, 170), new(960, 1230, 170),
        new(540, 890, 200),
    ];

    readonly Rect m_Stage;
    readonly Image m_Back, m_Front, m_Beam, m_Fox;
    readonly Rect m_Coins;
    readonly TitleRibbon m_Title;
    readonly Rect m_Prizes;
    readonly TextButton m_Done;

    public IAPClaim()
    {
        Add(new Image(Spotlight.Gold with { Middle = .46f, Reach = .68f }, 0, 0) { Touch = true }).Stretch();
        m_Stage = Add(new Rect(World.Width, World.Height));
        Show(new RaysLook(24, .42f, "#FFF6CF"), 540, 864, 2500, 2500).Spin();
        Show(new Halo("#FFF3B0", .8f), 540, 864, 1100, 1100);
        m_Back = Show(new Crate(Back: true), 540, 1408, 640, 356);
        m_Beam = Show(new Beam(560, "#FFD98A"), 540, 850, 1200, 860);
        m_Fox = Show(new Picture("fox"), 540, 1142, 330, 330);
        m_Coins = m_Stage.Add(new Rect());
        foreach (var (x, turn) in ((float, float)[])[(-226, 14), (226, -14), (-140, 6), (140, -8)])
            m_Coins.Add(new Image(new CoinIcon(), 170, 170) { Position = new Vector2(x, -334), Rotation = turn });
        m_Front = Show(new Crate(), 540, 1378, 640, 356);
        m_Title = m_Stage.Add(new TitleRibbon(Hue.Plum, "TileLoadIAP", 760, 176)).At(160, 150);
        m_Prizes = m_Stage.Add(new Rect().Stretch());
        m_Done = m_Stage.Add(new TextButton(Hue.Leaf, "Lovely", 560, 170)).At(260, 1624);
        m_Done.SetListener(Leave);
    }

    /// <summary>Adds a picture whose middle lies at this point of the stage.</summary>
    Image Show(Look look, float x, float y, float width, float height) => m_Stage.Add(new Image(look, width, height)).At(x - width / 2, y - height / 2);

    /// <summary>Returns a picture with a text at its foot, for goods that aren't a <see cref="Reward"/>.</summary>
    static Rect Thing(Look look, string text, float size)
    {
        var thing = new Rect(size, size);
        thing.Add(new Image(look, size * .9f, size * .9f));
        thing.Add(new Label(Letters.Prize(size * .36f), text) { Position = new Vector2(0, size * -.02f) });
        return thing;
    }
}
