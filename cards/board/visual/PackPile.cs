namespace Marrowick;

/// <summary>The draw pile on the screen: up to six backs, the count, and a sign when it can be filled up again.</summary>
public sealed class PackPile : Node
{
    const int c_MostBacks = 6;
    const float c_Step = 6;

    /// <summary>Offset of the lowest back from the middle of the place. The highest back lies as far above it.</summary>
    const float c_Lowest = -15;

    /// <summary>Size of all that can be seen of the pile, in units of the board.</summary>
    public static readonly Vector2 Size = new Vector2(CardBody.Width, CardBody.Height - 2 * c_Lowest) / TableManager.Unit;

    readonly List<Back> m_Backs = [];
    readonly Image m_Again;
    readonly CountBadge m_Count;

    public PackPile()
    {
        Zoom = 1 / TableManager.Unit;
        m_Again = Add(new Image(new GlyphIcon(Glyph.Again, Hue.Lagoon), 96, 96) { Alpha = 0 });
        for (var i = 0; i < c_MostBacks; i++) m_Backs.Add(Add(new Back { Position = new Vector2(0, c_Lowest + c_Step * i) }));
        m_Count = Add(new CountBadge("", 60, Hue.Plum) { Position = new Vector2(0, -113), Layer = Layers.Resting });
        Show(0);
    }

    /// <summary>Place of the topmost back.</summary>
    public Vector2 Top => m_Backs.FindLast(back => back.ActiveSelf) is { } top ? top.WorldPosition : WorldPosition;

    /// <summary>Returns the place of the topmost back in a pile of this many cards: its distance from the middle, in units of the board.</summary>
    public static Vector2 TopOf(int cards) => new(0, (c_Lowest + c_Step * (Math.Min(cards, c_MostBacks) - 1)) / TableManager.Unit);

    public void Show(int cards)
    {
        for (var i = 0; i < c_MostBacks; i++)
        {
            m_Backs[i].SetActive(i < cards);
            m_Backs[i].IsTop = i == Math.Min(cards, c_MostBacks) - 1;
        }
        if (!World.Current.Watched) return;
        m_Count.SetActive(cards > 0);
        m_Count.Text = cards.ToString("D2");
    }

    /// <summary>Shows the sign that a tap fills the empty pile up again.</summary>
    public bool OffersShuffle
    {
        set
        {
            if (value == field) return;
            field = value;
            m_Again.KillTweens();
            m_Again.FadeTo(value ? .6f : 0, .3f);
        }
    }

    /// <summary>Lets the count swell for a moment, because it has changed.</summary>
    public void PulseCount()
    {
        if (!World.Current.Watched) return;
        m_Count.KillTweens();
        m_Count.Zoom = 1.2f;
        m_Count.ScaleTo(1, .3f).Ease(Ease.OutBack);
    }

    /// <summary>Squashes the pile for a moment, because it was pressed.</summary>
    public void Squash()
    {
        if (!World.Current.Watched) return;
        this.KillTweens();
        Scale = new Vector2(1.04f, .95f) / TableManager.Unit;
        this.ScaleTo(1 / TableManager.Unit, .35f).Ease(Ease.OutElasticBy(.4f));
    }

    /// <summary>Lets the backs hop one after the other, because the pile was filled up again.</summary>
    public void Bounce()
    {
        if (!World.Current.Watched) return;
        for (var i = 0; i < c_MostBacks; i++)
        {
            var back = m_Backs[i];
            var rest = c_Lowest + c_Step * i;
            back.KillTweens();
            back.Position = new Vector2(0, rest);
            new Sequence().Wait(.05f * i)
                .Append(back.MoveY(rest + 10, .12f))
                .Append(back.MoveY(rest - 4, .08f).Ease(Ease.InQuad))
                .Append(back.MoveY(rest, .1f).Ease(Ease.OutBack))
                .On(back);
        }
    }

    sealed class Back : Node
    {
        public bool IsTop { get; set; }

        protected override void OnDraw(Painter painter)
        {
            var skin = VisualGamePlayManager.Ins;
            var back = IsTop ? skin.BackCardNormalUse : skin.BackCardCoveredUse;
            painter.Draw(back, -CardBody.Width / 2, -CardBody.Height / 2, CardBody.Width, CardBody.Height);
        }
    }
}
