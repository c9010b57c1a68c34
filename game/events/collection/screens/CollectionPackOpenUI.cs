using System.Collections;

namespace Marrowick;

/// <summary>
/// A pack is opened: dark, light, cards, and the rarest last. All of them are in the album already, so every moment of it can be
/// skipped, or the game closed.
/// </summary>
public sealed partial class CollectionPackOpenUI : UICanvas
{
    const float c_FadeTime = .25f;

    CollectionPackOpenResult m_Pack = new(CollectionPackType.Gold);
    readonly List<CollectionPackCard> m_Cards = [];
    Routine? m_Playing;
    Moment m_Moment;

    enum Moment { Closed, Opening, Opened, Leaving }

    static CollectionManager Album => CollectionManager.Ins;

    public override bool CoversAll => true;
    public override TopBar? Bar => TopBar.Hidden;

    /// <summary>Takes the next pack out of the bag. With none it goes again.</summary>
    public override void Open()
    {
        var isFirst = !Active;
        if (isFirst) Alpha = 0;
        base.Open();
        if (!Album.TryOpenNextPendingPack(out var pack))
        {
            CloseDirectly();
            return;
        }
        m_Pack = pack;
        m_Moment = Moment.Closed;
        this.KillTweens();
        this.FadeTo(1, c_FadeTime);
        m_Playing = Run(Enter(Prepare(), isFirst));
    }

    /// <summary>A tap anywhere: opens the pack, then shows all cards at once.</summary>
    void Tap()
    {
        if (m_Moment is not (Moment.Closed or Moment.Opening)) return;
        m_Playing!.Stop();
        if (m_Moment == Moment.Closed) m_Playing = Run(Unpack());
        else Skip();
    }

    /// <summary>The first one waits for a tap, those that follow it open at once.</summary>
    /// <param name="foil">Done when the pack has been drawn.</param>
    IEnumerator Enter(Task foil, bool isFirst)
    {
        yield return new Wait.Until(() => foil.IsCompleted, 1);
        m_Whole.SetActive(true);
        AudioControler.Ins.PlayAudio(AudioControler.UIMove);
        m_Whole.MoveTo(s_Pack, .55f).Ease(Ease.OutCubic);
        yield return m_Whole.ScaleTo(1, .55f).Ease(Ease.OutBack);
        if (isFirst)
        {
            m_Whole.Breathe();
            m_Hint.SetActive(true);
            m_Hint.PopIn(.2f);
        }
        else yield return Unpack();
    }

    IEnumerator Unpack()
    {
        var isAwaited = m_Hint.Active;
        m_Moment = Moment.Opening;
        m_Hint.SetActive(false);
        m_Skip.SetActive(true);
        m_Whole.KillTweens();
        m_Whole.SetActive(true);
        m_Whole.Position = s_Pack;
        m_Whole.Zoom = 1;
        if (isAwaited) yield return GrowDark();
        BurstOpen();
        yield return Rise();
        yield return SpreadOut();
        yield return TurnAll();
        Finish();
    }

    IEnumerator GrowDark()
    {
        m_Dark.FadeTo(1, .2f);
        m_Whole.ShakeTurn(.5f, 7, fadeOut: false);
        AudioControler.Ins.PlayAudio(AudioControler.Wind, .5f);
        yield return .5f;
    }

    void BurstOpen()
    {
        m_Dark.FadeTo(0, .12f);
        m_Whole.SetActive(false);
        m_Torn.SetActive(true);
        m_CardsRoot.SetActive(true);
        m_Light.SetActive(true);
        m_Light.Alpha = 0;
        m_Light.FadeTo(1, .12f);
        m_Rays.FadeTo(1, .2f);
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectOpen);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        Effects.Burst.PlayOn(m_Strip);
        Effects.Confetti.PlayOn(m_Strip);
        m_Strip.MoveTo(new Vector2(240, 700), .7f).Ease(Ease.OutCubic);
        m_Strip.TurnBy(-40, .7f).Ease(Ease.OutCubic);
        m_Strip.FadeTo(0, .3f).Delay(.5f);
    }

    /// <summary>They come up behind the torn edge like a fan, the golden one in front.</summary>
    IEnumerator Rise()
    {
        for (var i = 0; i < m_Cards.Count; i++)
        {
            var turn = (i - (m_Cards.Count - 1) / 2f) * 14;
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            m_Cards[i].MoveTo(s_Pack + new Vector2(sin * 480, cos * 480 - 20), .45f).Ease(Ease.OutBack).Delay(i * .06f);
            m_Cards[i].TurnTo(-turn, .45f).Delay(i * .06f);
        }
        yield return .75f;
    }

    IEnumerator SpreadOut()
    {
        m_CardsRoot.ToFront();
        m_Front.ToFront();
        m_Torn.MoveTo(m_Torn.Position - new Vector2(0, 1300), .45f).Ease(Ease.InBack);
        m_Light.FadeTo(0, .4f);
        foreach (var (card, place) in m_Cards.Zip(Places(m_Cards.Count)))
        {
            AudioControler.Ins.PlayAudio(AudioControler.PickCard, .6f);
            card.MoveTo(place, .4f).Ease(Ease.OutCubic);
            card.ScaleTo(1, .4f).Ease(Ease.OutCubic);
            card.TurnTo(0, .4f);
            yield return .05f;
        }
        yield return .4f;
    }

    /// <summary>Doubles first, then what is new, the rarest at the end.</summary>
    IEnumerator TurnAll()
    {
        foreach (var card in m_Cards.OrderBy(Worth))
        {
            if (card == Hero) yield return .3f;
            AudioControler.Ins.PlayAudio(AudioControler.ChangeFaceCard);
            card.Turn();
            yield return .22f;
            if (card != Hero) continue;
            yield return .1f;
            ShineOn(card);
        }
        yield return .35f;
    }

    static int Worth(CollectionPackCard card) => (int)card.Card.AlbumCard.Rarity + (card.Card.IsNew ? 10 : 0);

    /// <summary>The best of the new cards.</summary>
    CollectionPackCard? Hero => m_Cards.Where(static card => card.Card.IsNew).MaxBy(Worth);

    void ShineOn(CollectionPackCard hero)
    {
        hero.ToFront();
        m_HeroLight.SetActive(true);
        m_HeroLight.Index = hero.Index - 1;
        m_HeroLight.Position = hero.Position;
        m_HeroLight.PopIn(.3f);
        hero.KillTweens();
        hero.Angles = Vector3.Zero;
        hero.ScaleTo(c_HeroSize, .3f).Ease(Ease.OutBack);
        AudioControler.Ins.PlayAudio(AudioControler.NewFeature);
        Effects.Burst.PlayOn(hero);
    }

    void Skip()
    {
        foreach (var part in (Node[])[m_Dark, m_Light, m_Strip, m_Torn, m_Whole, m_Rays]) part.KillTweens();
        m_Dark.Alpha = 0;
        m_Rays.Alpha = 1;
        foreach (var part in (Node[])[m_Whole, m_Torn, m_Light]) part.SetActive(false);
        m_CardsRoot.SetActive(true);
        m_CardsRoot.ToFront();
        m_Front.ToFront();
        foreach (var (card, place) in m_Cards.Zip(Places(m_Cards.Count)))
        {
            card.KillTweens();
            card.Position = place;
            card.Angles = Vector3.Zero;
            card.Zoom = 1;
            card.ShowFace();
        }
        if (Hero is { } hero) ShineOn(hero);
        Finish();
    }

    void Finish()
    {
        m_Moment = Moment.Opened;
        m_Skip.SetActive(false);
        m_Done.SetActive(true);
        m_Done.PopIn(.25f);
    }

    /// <summary>Doubles turn into stars for the vault. The next tap doesn't wait for them.</summary>
    void Take()
    {
        if (m_Moment != Moment.Opened) return;
        m_Moment = Moment.Leaving;
        m_Done.SetActive(false);
        m_HeroLight.SetActive(false);
        Run(Leave());
    }

    IEnumerator Leave()
    {
        var doubles = m_Cards.FindAll(static card => !card.Card.IsNew);
        foreach (var card in m_Cards) card.ScaleTo(0, .2f).Ease(Ease.InBack);
        if (doubles.Count > 0)
        {
            m_Stars.SetActive(true);
            m_Stars.PopIn(.2f);
            AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
            foreach (var card in doubles) FlyStars(card);
            yield return new Wait.Until(static () => World.Current.Pointer.Down, 1.5f);
            foreach (var late in Children.OfType<PrizeFlight>().ToList()) late.Destroy();
        }
        else yield return .2f;
        if (CollectionNews.IsPackNext) Open();
        else Close(c_FadeTime);
    }

    void FlyStars(CollectionPackCard card)
    {
        var stars = card.Card.StarPointsGained;
        Add(new PrizeFlight(new GemStar(), card.WorldPosition, () => m_Stars.Icon.WorldPosition, stars, (number, all) =>
        {
            m_Stars.Bump();
            if (number < all - 1) return;
            m_ShownStars += stars;
            m_Stars.Label.Text = $"{m_ShownStars:N0}";
        }));
    }

    public override void BackKey()
    {
        if (m_Moment == Moment.Opened) m_Done.Click();
        else Tap();
    }

    public override void Close(float delayTime)
    {
        m_Moment = Moment.Leaving;
        this.KillTweens();
        this.FadeTo(0, delayTime);
        base.Close(delayTime);
    }
}
