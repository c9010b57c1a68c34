using System.Collections;

namespace Marrowick;

/// <summary>
/// Opens all packs that wait. A pack's cards are booked with the tap that opens it, so everything after that can be skipped, or the game
/// closed.
/// </summary>
public sealed partial class CollectionPackOpenUI : CoveringUI
{
    const float c_Enter = .25f, c_Turn = .32f, c_Hide = .12f;

    /// <summary>Seconds to read the new sum of stars before the cards leave.</summary>
    const float c_Sum = .37f;

    readonly List<CollectionPackCard> m_Cards = [];

    static CollectionManager Album => CollectionManager.Ins;

    public override void Open()
    {
        base.Open();
        StopRoutines();
        m_Hint.SetActive(false);
        m_Skip.SetActive(false);
        PutAway();
        Run(OpenAll());
    }

    /// <summary>Closes the screen if the player has opened the waiting pack on another device.</summary>
    protected override void OnEnabled() => this.Listen<OnCloudNews>(news =>
    {
        if (m_Whole.ActiveSelf && !CollectionNews.IsPackNext) Close(c_FadeTime);
    });

    /// <summary>Lets the season's name make room for the purse while coins still fly there.</summary>
    protected override void OnFrame() => HighCanvas.Ins.Displace(m_Season);

    /// <summary>Opens one pack after another. Each waits for a tap, and its cards stay for as long as the player likes.</summary>
    IEnumerator OpenAll()
    {
        while (CollectionNews.IsPackNext)
        {
            var foil = Prepare();
            yield return new Wait.Until(() => foil.IsCompleted, 1);
            MoveIn();
            yield return WaitForTap("Album_TapToOpen");
            if (!Album.TryOpenNextPendingPack(out var pack)) break;
            World.Current.Pointer.Renew(); // the second click of a double click doesn't skip what the first one begins
            Fill(pack);
            var opening = Run(Unpack());
            m_Skip.Rest().SetActive(true);
            m_Skip.PopIn(.2f).Delay(c_Enter);
            yield return new Wait.Until(() => !opening.Running || IsTapped && World.Current.Pointer is not { Down: true, IsStray: true });
            m_Skip.Fade(false, c_Hide);
            if (opening.Running)
            {
                opening.Stop();
                ShowCards();
            }
            yield return WaitForTap("TapToClaim", c_Fresh); // whoever taps quickly sees them too
            m_HeroLight.Fade(false, c_FadeTime);
            yield return TurnIntoStars();
            foreach (var card in m_Cards) card.ScaleTo(0, c_FadeTime).Ease(Ease.InBack);
            m_Stars.Fade(false, c_FadeTime).Delay(.8f); // stars of a hurried player still fly there
        }
        Close(c_FadeTime);
        foreach (var card in m_Cards) FlyHome(card);
        CollectionNews.Show(); // they may have filled an album
    }

    /// <summary>Lets a new card fly to the tab of the albums.</summary>
    static void FlyHome(CollectionPackCard card)
    {
        if (card.Card.IsNew) HomeTab.Ins.FlyToAlbum(new Picture(card.Card.AlbumCard.Picture), card.WorldPosition, 1, AudioControler.DropCard, 150);
    }

    void MoveIn()
    {
        m_Whole.SetActive(true);
        AudioControler.Ins.PlayAudio(AudioControler.UIMove);
        m_Whole.MoveTo(s_Pack, c_Enter).Ease(Ease.OutCubic);
        m_Whole.ScaleTo(1, c_Enter).Ease(Ease.OutBack).OnDone(() => m_Whole.Breathe());
    }

    IEnumerator WaitForTap(string hint, float least = 0)
    {
        m_Hint.Rest().Say(hint).SetActive(true);
        m_Hint.PopIn(.2f).Delay(c_Hide); // "Skip" goes first, as it is in the same place
        yield return least;
        yield return new Wait.Until(static () => IsTapped);
        m_Hint.Fade(false, c_Hide);
    }

    IEnumerator Unpack()
    {
        yield return GrowDark();
        BurstOpen();
        yield return Rise();
        yield return SpreadOut();
        yield return TurnAll();
    }

    IEnumerator GrowDark()
    {
        m_Dark.FadeTo(1, c_Enter);
        m_Whole.ShakeTurn(c_Enter, 7, fadeOut: false);
        AudioControler.Ins.PlayAudio(AudioControler.Wind, .5f);
        yield return c_Enter;
    }

    void BurstOpen()
    {
        m_Dark.FadeTo(0, .12f);
        m_Whole.SetActive(false);
        m_Torn.SetActive(true);
        m_CardsRoot.SetActive(true);
        m_Light.Fade(true, .12f);
        m_Rays.FadeTo(1, .2f);
        AudioControler.Ins.PlayAudio(AudioControler.StreakObjectOpen);
        AudioControler.Ins.PlayHaptic(HapticType.Emphasis_Medium);
        Effects.Burst.PlayOn(m_Strip);
        Effects.Confetti.PlayOn(m_Strip);
        m_Strip.MoveTo(new Vector2(240, 700), .7f).Ease(Ease.OutCubic);
        m_Strip.TurnBy(-40, .7f).Ease(Ease.OutCubic);
        m_Strip.FadeTo(0, .3f).Delay(.5f);
    }

    /// <summary>Lets the cards rise behind the torn edge like a fan, the rarest in front.</summary>
    IEnumerator Rise()
    {
        for (var i = 0; i < m_Cards.Count; i++)
        {
            var turn = (i - (m_Cards.Count - 1) / 2f) * 14;
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            m_Cards[i].MoveTo(s_Pack + new Vector2(sin * 480, cos * 480 - 20), .45f).Ease(Ease.OutBack).Delay(i * .06f);
            m_Cards[i].TurnTo(-turn, .45f).Delay(i * .06f);
        }
        yield return .3f;
    }

    IEnumerator SpreadOut()
    {
        m_CardsRoot.ToFront();
        m_Front.ToFront();
        m_Torn.MoveTo(m_Torn.Position - new Vector2(0, Height / 2 + 340), .45f).Ease(Ease.InBack).OnDone(() => m_Torn.SetActive(false));
        m_Light.Fade(false, .4f);
        foreach (var (card, place) in m_Cards.Zip(Places(m_Cards.Count)))
        {
            AudioControler.Ins.PlayAudio(AudioControler.PickCard, .6f);
            card.MoveTo(place, .4f).Ease(Ease.OutCubic);
            card.ScaleTo(1, .4f).Ease(Ease.OutCubic);
            card.TurnTo(0, .4f);
            yield return .05f;
        }
        yield return .15f;
    }

    /// <summary>Turns the doubles one after another, then all new cards together.</summary>
    IEnumerator TurnAll()
    {
        foreach (var card in Doubles)
        {
            Turn(card);
            yield return c_Turn / 4;
        }
        if (Hero is not { } hero) yield break;
        yield return .15f;
        foreach (var card in m_Cards.Except(Doubles)) Turn(card);
        yield return c_Turn;
        ShineOn(hero);
    }

    static void Turn(CollectionPackCard card)
    {
        AudioControler.Ins.PlayAudio(AudioControler.ChangeFaceCard);
        card.Turn();
    }

    List<CollectionPackCard> Doubles => m_Cards.FindAll(static card => !card.Card.IsNew);

    /// <summary>Rarest of the new cards. Null if there is none.</summary>
    CollectionPackCard? Hero => m_Cards.FindLast(static card => card.Card.IsNew); // cards are sorted by their rarity

    void ShineOn(CollectionPackCard hero)
    {
        hero.ToFront();
        m_HeroLight.Rest().SetActive(true);
        m_HeroLight.ToBack(); // behind the other cards, so that it doesn't cover their stars
        m_HeroLight.Position = hero.Position;
        m_HeroLight.PopIn(.3f);
        hero.KillTweens();
        hero.Angles = Vector3.Zero;
        hero.ScaleTo(c_HeroSize, .3f).Ease(Ease.OutBack);
        AudioControler.Ins.PlayAudio(AudioControler.NewFeature);
        Effects.Burst.PlayOn(hero);
    }

    /// <summary>Shows all cards at once in their places, after the player has skipped the opening.</summary>
    void ShowCards()
    {
        foreach (var part in (Node[])[m_Dark, m_Light, m_Strip, m_Torn, m_Whole]) part.KillTweens();
        m_Dark.Alpha = 0;
        m_Rays.FadeTo(1, .12f);
        foreach (var part in (Node[])[m_Whole, m_Torn, m_Light]) part.SetActive(false);
        m_CardsRoot.SetActive(true);
        m_CardsRoot.ToFront();
        m_Front.ToFront();
        foreach (var (card, place) in m_Cards.Zip(Places(m_Cards.Count)))
        {
            card.KillTweens();
            card.Position = place;
            card.Angles = Vector3.Zero;
            card.Zoom = .85f;
            card.ScaleTo(1, .2f).Ease(Ease.OutBack);
            card.ShowFace();
        }
        if (Hero is { } hero) ShineOn(hero);
    }

    /// <summary>Turns all doubles into stars for the vault. Another tap doesn't wait for them.</summary>
    IEnumerator TurnIntoStars()
    {
        if (Doubles.Count == 0) yield break;
        m_Stars.Rest().SetActive(true);
        m_Stars.PopIn(.2f);
        AudioControler.Ins.PlayAudio(AudioControler.Claim, .5f);
        foreach (var (i, card) in Doubles.Index()) FlyStar(card, i * .06f);
        yield return null;
        yield return new Wait.Until(() => m_Gains.Children.Count == 0 || IsTapped);
        if (m_Gains.Children.Count == 0) yield return new Wait.Until(static () => IsTapped, c_Sum);
    }

    /// <summary>Lets a star fly from a double to the counter. It says how much the card was worth.</summary>
    void FlyStar(CollectionPackCard card, float delay)
    {
        const float shrink = .15f, fly = .4f;
        card.KillTweens();
        card.ScaleTo(0, shrink).Ease(Ease.OutQuad);
        var star = m_Gains.Add(new Image(new GemStar(), 220, 220));
        star.WorldPosition = card.WorldPosition;
        star.Add(new Label(Letters.Prize(), $"+{card.Card.StarPointsGained}") { Position = new Vector2(0, -80) });
        star.PopIn(.2f).Delay(shrink);
        star.MoveWorld(m_Stars.Icon.WorldPosition, .35f).Ease(Ease.InQuad).Delay(delay + fly).OnDone(() =>
        {
            star.Destroy();
            m_Stars.Bump();
            m_Stars.Label.Text = $"{m_ShownStars += card.Card.StarPointsGained:N0}";
        });
        star.ScaleTo(.4f, .35f).Ease(Ease.InQuad).Delay(delay + fly);
    }
}
