using SkiaSharp;

namespace Marrowick;

/// <summary>
/// What can be seen of a card: a sheet and on it a picture, both ready bitmaps, and the letters of a title card. Measured in
/// points of the picture, not in units of the board.
/// </summary>
public sealed class CardBody : Node
{
    public const float Width = 200, Height = 258;

    /// <summary>Size of the picture (X), and its height above the middle of the card (Y).</summary>
    static readonly Vector2 s_Whole = new(140, 2.6f), s_Covered = new(62, 92), s_CoveredInHand = new(34, 111), s_Topic = new(86, -12.9f);

    static readonly CardLock s_Lock = new();
    static readonly CardLift s_Lift = new();
    static readonly DropGlow s_Glow = new();

    readonly CardControler m_Card;
    Look? m_Picture, m_Small, m_Title, m_CoveredTitle;

    /// <summary>Card fronts for which the looks were built, or null if they must be built.</summary>
    CardFronts? m_Fronts;
    Label? m_Name, m_Count;

    /// <summary>Label with the card's place in its order, as pictures of sizes or speeds alone are hard to tell apart.</summary>
    Label? m_Order;
    CardShade m_Shade, m_Before;
    Vector2 m_Place = s_Whole, m_OldPlace = s_Whole;

    /// <summary>How far the last change of shade and picture has come, from 0 to 1.</summary>
    float m_Mix = 1;
    Tween? m_Mixing;

    public CardBody(CardControler card)
    {
        m_Card = card;
        Zoom = 1 / TableManager.Unit;
    }

    /// <summary>True if the front shows, also in the middle of a turn.</summary>
    public bool FaceUp { get; private set; } = true;

    /// <summary>True while chains and a padlock lie over the back.</summary>
    public bool Chained { get; set; }

    public CardShade Shade => m_Shade;

    static CardFronts Fronts => VisualGamePlayManager.Ins.FrontsUse;

    /// <summary>True while light surrounds the card, because a booster moves it.</summary>
    public bool Glows { get; set; }

    /// <summary>How far the card is lifted off the table, from 0 to 1.</summary>
    public float Lift { get; set; }

    /// <summary>Colour that is laid over the front, as strongly as its alpha says.</summary>
    public SKColor Flash { get; set; }

    /// <summary>Progress of a stripe of light that runs over the front, from 0 to 1.</summary>
    public float Shine { get; set; }

    public void Turn(bool faceUp)
    {
        FaceUp = faceUp;
        if (!faceUp) m_Card.Mark?.SetActive(true);
        UpdateLetters();
        World.Current.Touch();
    }

    /// <summary>Updates the letters and the picture, because the card shows something else now.</summary>
    public void Renew()
    {
        m_Fronts = null;
        if (m_Card.StateCard == StateCard.Icon)
        {
            m_Name ??= Add(CardTitle.NameLabel());
            m_Count ??= Add(CardTitle.CountLabel());
            m_Name.Show(m_Card.GetName);
            m_Count.Text = $"0/{m_Card.NumberCardTopic}";
        }
        else if (m_Card.OderCard)
        {
            m_Order ??= Add(new Label(new TextLook(42, Hue.Lagoon.Lip), "", 48) { Position = new Vector2(68, 92) });
            m_Order.Text = $"{m_Card.IndexSprite}";
        }
        UpdateLetters();
        World.Current.Touch();
    }

    /// <summary>Chooses the looks when the card is first drawn, so that worlds that nobody watches do without.</summary>
    void Build()
    {
        m_Fronts = Fronts;
        m_Picture = Flat(m_Card.SelectedSprite);
        if (m_Card.StateCard == StateCard.Nomarl && m_Picture != null)
        {
            m_Small = new CoveredPicture(m_Picture);
            Bakery.Prepare(m_Picture, s_Whole.X, s_Whole.X);
            Bakery.Prepare(m_Small, s_Covered.X, s_Covered.X);
        }
        if (m_Card.StateCard != StateCard.Icon) return;
        var topic = DataGameManager.Ins.GetTopicByname(m_Card.SelectedTopic);
        m_Picture = Flat(topic.IconTopic);
        var hue = LevelManager.Ins.HueOf(topic.TopicName);
        (m_Title, m_CoveredTitle) = (Title(covered: false), Title(covered: true));

        CardTitle Title(bool covered) => new(null, hue, covered, !covered && m_Card.OderCard) { Plain = m_Fronts.PlainTitles };
    }

    /// <summary>Returns a picture without the shadow that it throws where it stands alone.</summary>
    static Look? Flat(Look? picture) => picture is Picture known ? known with { Shadow = false } : picture;

    /// <summary>Changes how reachable the card looks; its picture grows or shrinks into the new place.</summary>
    /// <param name="covered">True if another card lies on it, on the table or in the hand.</param>
    public void Dress(CardShade shade, bool covered, float seconds)
    {
        var place = !covered ? s_Whole : shade == CardShade.PickedUp ? s_CoveredInHand : s_Covered;
        if (shade == m_Shade && place == m_Place && (seconds > 0 || m_Mix >= 1)) return;
        m_Mixing?.Kill();
        (m_Before, m_OldPlace) = (m_Shade, m_Place);
        (m_Shade, m_Place) = (shade, place);
        if (seconds <= 0 || !World.Current.Watched || !Active)
        {
            Mix(1);
            return;
        }
        Mix(0);
        m_Mixing = Tween.Float(0, 1, seconds, Mix).Ease(Ease.Linear).Link(this);
    }

    void Mix(float part)
    {
        m_Mix = part;
        UpdateLetters();
        World.Current.Touch();
    }

    public void Write(int collected, int needed)
    {
        if (m_Count == null) return;
        var text = $"{collected}/{needed}";
        if (m_Count.Text == text) return;
        m_Count.Text = text;
        if (!World.Current.Watched || !Active) return;
        m_Count.KillTweens();
        m_Count.Look = CardTitle.Counting;
        m_Count.Zoom = 1.45f;
        m_Count.ScaleTo(1, .3f).Ease(Ease.OutBack).OnDone(() => m_Count.Look = CardTitle.Count);
    }

    public void Reset()
    {
        m_Mixing?.Kill();
        m_Mix = 1;
        (Lift, Shine, Flash, Chained, Glows) = (0, 0, default, false, false);
        UpdateLetters();
    }

    void UpdateLetters()
    {
        if (m_Order != null) m_Order.Alpha = FaceUp && m_Card is { OderCard: true, StateCard: StateCard.Nomarl } ? 1 : 0;
        if (m_Name == null || m_Count == null) return;
        var isTitle = FaceUp && m_Card.StateCard == StateCard.Icon;
        m_Name.Alpha = isTitle ? 1 : 0;
        m_Count.Alpha = isTitle ? CountAlpha : 0;
    }

    /// <summary>Alpha of the count on an open title card. It fades out while the card is being covered, and in again afterwards.</summary>
    float CountAlpha
    {
        get
        {
            if (m_Shade == CardShade.Covered) return 1 - m_Mix;
            return m_Before == CardShade.Covered ? m_Mix : 1;
        }
    }

    protected override void OnPrepare()
    {
        if (m_Fronts != Fronts) Build();
    }

    protected override void OnDraw(Painter painter)
    {
        if (m_Fronts != Fronts) Build();
        if (Glows) DrawSheet(painter, s_Glow);
        if (Lift > 0 && (!FaceUp || m_Card.StateCard != StateCard.Nomarl)) DrawSheet(painter, s_Lift, Lift);
        if (!FaceUp)
        {
            if (m_Mix < 1) DrawSheet(painter, BackOf(m_Before));
            DrawSheet(painter, BackOf(m_Shade), m_Mix);
            return;
        }
        if (m_Mix < 1) DrawSheet(painter, SheetOf(m_Before));
        DrawSheet(painter, SheetOf(m_Shade), m_Mix);
        if (m_Picture != null && m_Card.StateCard.HasTopic) DrawPicture(painter);
        if (Shine is > 0 and < 1) DrawShine(painter);
    }

    Look BackOf(CardShade shade) => Chained ? s_Lock
        : shade == CardShade.Covered ? VisualGamePlayManager.Ins.BackCardCoveredUse : VisualGamePlayManager.Ins.BackCardNormalUse;

    Look SheetOf(CardShade shade) => m_Card.StateCard switch
    {
        StateCard.Icon => shade == CardShade.Covered ? m_CoveredTitle! : m_Title!,
        StateCard.Joker => m_Fronts!.Joker(shade),
        _ => m_Fronts!.Sheet(shade, m_Card.OderCard),
    };

    void DrawSheet(Painter painter, Look sheet, float alpha = 1) =>
        painter.Draw(sheet, -Width / 2, -Height / 2, Width, Height, tint: Flash, alpha: alpha);

    void DrawPicture(Painter painter)
    {
        if (m_Card.StateCard == StateCard.Icon) DrawPicture(painter, s_Topic, m_Count!.Alpha);
        else if (m_Mix >= 1) DrawPicture(painter, Centred(m_Place, painter), 1);
        else
        {
            var place = Vector2.Lerp(Centred(m_OldPlace, painter), Centred(m_Place, painter), Ease.OutBack(m_Mix));
            painter.Canvas.Save();
            painter.Canvas.Translate(0, -place.Y);
            painter.Canvas.Scale(place.X / s_Whole.X);
            DrawPicture(painter, s_Whole with { Y = 0 }, 1);
            painter.Canvas.Restore();
        }
    }

    /// <summary>Centres what is drawn of a picture: cars and shoes stand low in their square, and the next card would hide them.</summary>
    Vector2 Centred(Vector2 place, Painter painter)
    {
        if (place == s_Whole) return place;
        var ink = Bakery.Get(m_Small!, place.X, place.X, painter.PixelScale).Box;
        return place with { Y = place.Y + ink.MidY - place.X / 2 };
    }

    void DrawPicture(Painter painter, Vector2 place, float alpha)
    {
        if (alpha <= 0) return;
        var picture = place.X < s_Topic.X ? m_Small! : m_Picture!;
        painter.Draw(picture, -place.X / 2, -place.X / 2 - place.Y, place.X, place.X, tint: Flash, alpha: alpha);
    }

    void DrawShine(Painter painter)
    {
        painter.Canvas.Save();
        painter.ClipRound(SKRect.Create(-Width / 2, -Height / 2, Width, Height), 26);
        painter.Draw(CardGlint.Look, float.Lerp(-Width * 1.3f, Width * .6f, Shine), -Height / 2, CardGlint.Width, Height);
        painter.Canvas.Restore();
    }
}
