/*
 * Leads from the choice of a missing card to its reveal. Open resets the screen and List fills it
 * with shelves, one per album; a tap on a card reaches Choose, which marks it on the shelves and
 * enables the button. Take then spends the wild card through the manager, and if that succeeds,
 * Change plays the reveal and closes. The screen can open again after that, so whatever Change
 * hides, moves or adds must be put back in Open.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Lets the player choose the missing card that a wild card becomes. It stays in the bag until they have chosen.</summary>
public sealed class CollectionWildCardOpenUI : CoveringUI
{
    const float c_ListTop = 394, c_Below = 270, c_Gap = 24;

    static readonly Vector2 s_Middle = new(0, 40);

    readonly Image m_Wild;
    readonly Image m_Rays;
    readonly Label m_Title, m_Text;
    readonly ScrollView m_List;
    readonly TextButton m_Take;
    readonly TitleRibbon m_New;
    readonly Label m_Hint;
    readonly SlabButton m_Close;

    /// <summary>
    /// m_Chosen belongs to a shelf of the list, whereas m_Card is the big copy that Change adds to
    /// the screen. The copy stays until the next Open destroys it.
    /// </summary>
    CollectionCardContainer? m_Chosen, m_Card;

    public CollectionWildCardOpenUI()
    {
        var ground = Add(new Image(new Rainbow(), 0, 0) { Touch = true });
        ground.Stretch();
        m_Rays = Add(new Image(new RaysLook(20, .36f), 1500, 1500));
        m_List = Add(new ScrollView(World.Width, 0, new Rect(World.Width, 0)));
        m_List.Stretch(0, c_ListTop, 0, c_Below);
        m_Wild = Add(new Image(null, 236, 314));
        m_Title = Add(new Label(Letters.Prize(124) with { OutlineWidth = .2f }, "", 552, 170) { Wrap = true, LineSpacing = .95f }).At(356, 36);
        m_Text = Add(new Label(Letters.OnScene(50), "", 590, 120) { Wrap = true }).At(337, 228).Say("Wild_Choose");
        m_Take = Add(new TextButton(Hue.Leaf, "Wild_Take", 640, 168));
        m_Take.SetAnchor(.5f, 0).Anchored = new Vector2(0, 160);
        m_Take.SetListener(Take);
        m_New = Add(new TitleRibbon(Hue.Coral, "Wild_New", 760, 150) { Position = new Vector2(0, 640) });
        m_Hint = Add(new Label(Letters.OnScene(56), "", 900).Say("TapToContinue"));
        m_Hint.SetAnchor(.5f, 0).Anchored = new Vector2(0, 240);
        m_Hint.Breathe(.05f);
        m_Close = AddCross();
        m_Close.SetListener(Keep);
    }

    static CollectionManager Album => CollectionManager.Ins;

    public override void Open()
    {
        base.Open();
        AudioControler.Ins.PlayAudio(AudioControler.UIMove); // the sound with which packs come in
        var isGold = Album.NextWildCard ?? false;
        // The old choice points into shelves that List is about to destroy, so it must be dropped
        // here.
        m_Chosen = null;
        m_Card?.Destroy();
        m_Wild.Look = new WildCard(isGold);
        m_Wild.KillTweens();
        // Change ends with the wild card hidden, turned and enlarged, hence the full reset of
        // state, place, angle and zoom.
        m_Wild.SetActive(true);
        m_Wild.At(86, 56).Rotation = -8;
        m_Wild.Zoom = 1;
        m_Rays.At(-540, -534);
        m_Title.Say(isGold ? "Wild_GoldTitle" : "Wild_Title");
        ShowChoice(true);
        m_New.SetActive(false);
        m_Hint.SetActive(false);
        // Stays off until Choose has run.
        m_Take.SetInteractable(false, true);
        List(Album.GetWildCardChoice(isGold));
    }

    /// <summary>Closes the choice after news from another device, which may have found missing cards. It opens again if needed.</summary>
    protected override void OnEnabled() => this.Listen<OnCloudNews>(news =>
    {
        // Tests the list because Take fades it out. News that comes during the reveal must not
        // close the screen.
        if (m_List is { Active: true, BlocksInput: true }) Close(c_FadeTime);
    });

    void ShowChoice(bool on)
    {
        foreach (var part in (Node[])[m_Title, m_Text, m_List, m_Take, m_Close]) part.Fade(on, c_FadeTime);
    }

    void List(List<CollectionAlbumCard> cards)
    {
        m_List.Content.DestroyChildren();
        var y = 16f;
        // Groups keep the order in which their albums first appear in the list of cards.
        foreach (var album in cards.GroupBy(static card => card.Album))
        {
            var shelf = m_List.Content.Add(new CollectionWildCardShelf(album.Key, [.. album], Choose)).At(30, y);
            // The next shelf starts one gap below this one, whatever its number of rows. After the
            // last one, 24 + 20 = 44 units stay free.
            y += shelf.Height + c_Gap;
        }
        m_List.Content.Height = y + 20;
        m_List.Offset = 0;
    }

    void Choose(CollectionCardContainer card)
    {
        m_Chosen = card;
        // Tells all shelves, so that the one with the former choice drops its mark.
        foreach (var shelf in m_List.Content.Children.OfType<CollectionWildCardShelf>()) shelf.Show(card);
        AudioControler.Ins.PlayHaptic(HapticType.Medium);
        m_Take.SetInteractable(true, true);
    }

    /// <summary>Keeps the wild card for later and closes the screen.</summary>
    void Keep()
    {
        // CollectionUI.Configure sets this back to false when the page is set up again.
        Album.KeepsWildCards = true;
        Close(c_FadeTime);
    }

    void Take()
    {
        if (m_Chosen == null) return;
        // This call spends the wild card. It comes before the animation, so a refusal ends the
        // screen with no card revealed.
        if (!Album.UseWildCard(m_Chosen.Card))
        {
            Log.Warn("[CollectionWildCardOpenUI] TryGrantWildCard failed.");
            Close(c_FadeTime); // the wild card was used on another device meanwhile
            return;
        }
        ShowChoice(false);
        Run(Change(m_Chosen.Card));
    }

    /// <summary>Moves the wild card to the middle, where it trembles and becomes the chosen one.</summary>
    IEnumerator Change(CollectionAlbumCard card)
    {
        m_Rays.MoveTo(s_Middle, .25f);
        m_Wild.TurnTo(0, .25f);
        // Rays, turn and move start together and last equally long; waiting for the last one
        // covers all three.
        yield return m_Wild.MoveTo(s_Middle, .25f).Ease(Ease.OutQuad);
        AudioControler.Ins.PlayAudio(AudioControler.ZeltoUp);
        m_Wild.ScaleTo(1.9f, .45f).Ease(Ease.OutQuad);
        yield return m_Wild.ShakeTurn(.45f, 9);
        m_Wild.SetActive(false);
        m_Card = Add(new CollectionCardContainer(card, 600, isFound: true) { Touch = false, Position = s_Middle }.WithoutStars());
        Effects.Burst.PlayOn(m_Card);
        Effects.Confetti.PlayBehind(m_Card);
        // The wild card is 236 wide and has grown to 1.9, which makes about 448. A new card 600
        // wide therefore starts at a zoom of about .75.
        m_Card.Zoom = m_Wild.Width * m_Wild.Zoom / m_Card.Width; // begins at the size of the wild card
        yield return m_Card.ScaleTo(1, .4f).Ease(Ease.OutBack);
        yield return m_Card.DropStars();
        m_New.SetActive(true);
        m_New.PopIn(.3f);
        m_Hint.Fade(true);
        m_Card.MarkNew().PopIn(.3f);
        AudioControler.Ins.PlayAudio(AudioControler.Win_Stage_SFX);
        yield return UntilTapped();
        Close(c_FadeTime);
    }

    public override void BackKey()
    {
        // The cross fades out with the choice, so the back key does nothing once it is gone and
        // the reveal plays to its end.
        if (m_Close.Active) m_Close.Click();
    }
}
