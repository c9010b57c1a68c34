/*
 * Shows one CollectionAlbumPanel at rest and two during a slide, when m_Page is already the page
 * that comes in and the old one lives until its tween ends. Configure supplies the first page;
 * until then the arrows' Turn returns at once. m_IsSliding blocks a second turn while the first
 * one runs. Leaving an album, by an arrow or by closing, marks its cards as seen.
 */
namespace Marrowick;

/// <summary>An open album. Arrows lead through all albums of the season, in a ring.</summary>
public sealed class CollectionAlbumPopupUI : FadingUI
{
    const float c_SlideTime = .28f;

    readonly Rect m_Body;
    readonly SlabButton m_Close, m_Back, m_Next;
    readonly Label m_Number;

    CollectionAlbumPanel? m_Page;
    bool m_IsSliding;

    public CollectionAlbumPopupUI()
    {
        Add(new Dimmer(.78f));
        m_Body = Add(new Rect(World.Width, 1920));
        m_Back = m_Body.Add(new SlabButton(Hue.Gold, Glyph.Back, 132)).At(254, 1670);
        m_Next = m_Body.Add(new SlabButton(Hue.Gold, Glyph.Next, 132)).At(694, 1670);
        m_Number = m_Body.Add(new Image(new Pill(), 240, 84)).At(420, 1690).Add(new Label(Letters.OnScene(52), "", 200, 80));
        m_Close = m_Body.Add(new SlabButton(Hue.Coral, Glyph.Cross, 108)).At(950, 130);
        m_Back.SetListener(() => Turn(-1));
        m_Next.SetListener(() => Turn(1));
        m_Close.SetListener(() => Close(c_FadeTime));
    }

    static List<CollectionAlbum> Albums => CollectionManager.Ins.ActiveAlbums;

    public override TopBar? Bar => TopBar.Hidden;

    public override void Open()
    {
        base.Open();
        // The shrinking that Close began may still run when the screen is opened again, and would
        // work against the growth below.
        m_Body.KillTweens();
        m_Body.Zoom = .75f;
        m_Body.ScaleTo(1, c_FadeTime).Ease(Ease.OutBack);
    }

    /// <summary>Shows cards that have come on another device. Closes if a season with other albums has begun there.</summary>
    protected override void OnEnabled() => this.Listen<OnCloudNews>(news =>
    {
        // Compares ids, not objects, and rebuilds the page from the album that is in the list now.
        if (Albums.Find(album => album.AlbumId == m_Page?.Album.AlbumId) is { } album) Configure(album);
        else Close(c_FadeTime);
    });

    public void Configure(CollectionAlbum album)
    {
        // A slide may be interrupted here. Its end would have cleared the flag, and ShowNumber
        // below enables the arrows only while it is false.
        m_IsSliding = false;
        // Takes both pages of an interrupted slide, not only m_Page. The copy keeps the loop
        // independent of children that leave the body.
        foreach (var page in m_Body.Children.OfType<CollectionAlbumPanel>().ToList()) page.Destroy();
        m_Page = AddPage(album);
        ShowNumber();
    }

    CollectionAlbumPanel AddPage(CollectionAlbum album)
    {
        var page = m_Body.Add(new CollectionAlbumPanel(album));
        // The arrows, the number and the cross are older children of the same body, and the page
        // would cover them.
        page.ToBack();
        return page;
    }

    void ShowNumber()
    {
        m_Number.Text = $"{Albums.IndexOf(m_Page!.Album) + 1}/{Albums.Count}";
        foreach (var arrow in (SlabButton[])[m_Back, m_Next]) arrow.SetInteractable(Albums.Count > 1 && !m_IsSliding);
    }

    /// <summary>Slides to the next album, or with -1 to the one before.</summary>
    void Turn(int way)
    {
        if (m_IsSliding || m_Page == null || Albums.Count < 2) return;
        m_IsSliding = true;
        var old = m_Page;
        CollectionManager.Ins.MarkSeen(old.Album.Cards);
        // Adding the count keeps the remainder from going negative: among 8 albums, one step back
        // from index 0 gives (0 - 1 + 8) % 8 = 7.
        m_Page = AddPage(Albums[(Albums.IndexOf(old.Album) + way + Albums.Count) % Albums.Count]);
        ShowNumber();
        AudioControler.Ins.PlayAudio(AudioControler.UIMove, .5f);
        // With 1 the new page comes from the right and the old one leaves to the left; -1 mirrors
        // both.
        m_Page.Position = new Vector2(way * World.Width, 0);
        m_Page.MoveX(0, c_SlideTime).Ease(Ease.OutCubic);
        old.MoveX(-way * World.Width, c_SlideTime).Ease(Ease.OutCubic).OnDone(() =>
        {
            old.Destroy();
            m_IsSliding = false;
            ShowNumber();
        });
    }

    public override void BackKey() => m_Close.Click();

    /// <summary>Closes the album, and notes that the player has seen what was new in it.</summary>
    public override void Close(float delayTime)
    {
        // Marked before the refresh, so that CollectionUI updates from cards that already count as
        // seen.
        if (m_Page != null) CollectionManager.Ins.MarkSeen(m_Page.Album.Cards);
        if (UIManager.Ins.IsOpened<CollectionUI>()) UIManager.Ins.GetUI<CollectionUI>().Refresh();
        m_Body.ScaleTo(.75f, delayTime);
        base.Close(delayTime);
    }
}
