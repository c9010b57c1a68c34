/*
 * Drives the settings screen through a headless world and checks what its links, lists, buttons
 * and mail contact lead to. The test class acts as the ILinks service itself: whatever the app
 * asks to open lands in m_Opened, and m_HasBrowser decides whether the attempt succeeds. Each test
 * starts the app at home, opens the screen and lets the world run before it taps, because taps go
 * to positions on the screen.
 */
namespace Marrowick.Tests;

public class SettingUITests : ILinks
{
    readonly List<string> m_Opened = [];
    bool m_HasBrowser;

    /// <summary>
    /// The interface demands this event, but nothing here raises it, so the accessors keep no
    /// subscribers.
    /// </summary>
    event Action<Uri>? ILinks.Opened { add { } remove { } }

    void ILinks.Follow(Uri link) { }

    /// <summary>
    /// The address is noted before the answer is given, so a failed attempt is listed too.
    /// </summary>
    Task<bool> ILinks.Open(string address)
    {
        m_Opened.Add(address);
        return Task.FromResult(m_HasBrowser);
    }

    [Theory]
    [InlineData("", true, false)]
    [InlineData("https://fair.example/terms", true, true)]
    [InlineData("https://fair.example/terms", false, false)]
    public void TheTermsCanBeReadWithOrWithoutAPageOfTheirOwn(string address, bool hasBrowser, bool inBrowser)
    {
        m_HasBrowser = hasBrowser;
        var world = World.Headless();
        world.Set(new Services { Links = this, Accounts = new Accounts { TermsUrl = address } });
        App.StartAtHome(world, 23);
        world.Run(1);
        var link = UIManager.Ins.OpenUI<SettingUI>().All<Label>().First(label => label.Text == Texts.Get("Terms"));
        world.Run(1);
        world.Tap(link.WorldPosition);

        // An empty address must not be tried at all. With an address but no browser, the attempt
        // is listed and the app's own terms screen opens as well.
        Assert.Equal(address == "" ? [] : [address], m_Opened);
        Assert.Equal(!inBrowser, UIManager.Ins.IsOpened<TermsUI>());
    }

    [Theory]
    [InlineData("Language", .1f, .6f)]
    [InlineData("CardBacks", .1f, .6f)]
    [InlineData("Language", .6f, .5f)]
    public void ADoubleClickOfSlowHandsOpensAListAndChoosesNothingInIt(string row, float held, float pause)
    {
        var world = World.Headless();
        App.StartAtHome(world, 23);
        world.Run(1);
        var looks = VisualGamePlayManager.Ins;
        // Owning every card back lets a stray second click really choose one, which Chosen() would
        // then reveal.
        foreach (var back in looks.ListBackCardData) looks.AddBackCardHave(back.key);
        var spot = UIManager.Ins.OpenUI<SettingUI>().All<Label>().First(label => label.Text == Texts.Get(row)).WorldPosition;
        world.Run(1);
        var before = Chosen();
        for (var click = 0; click < 2; click++)
        {
            // Dragging from a spot to the same spot is a press without movement that lasts as long
            // as the case asks.
            world.Drag(spot, spot, held);
            world.Run(pause);
        }
        world.Run(1);
        Assert.Equal(before, Chosen());
        // This third tap at the same spot must change the choice. It proves that the second click
        // fell on an entry and was ignored, not that it hit empty space.
        world.Tap(spot);
        Assert.True(before != Chosen(), "nothing to choose lies under this spot: the clicks must go elsewhere to tell anything");
        world.Keys.PressBack();
        world.Run(1);
        Assert.Contains(UIManager.Ins.GetUI<SettingUI>().All<Image>(), image => image.Look == looks.BackCardNormalUse);

        (string, string?) Chosen() => (Texts.Language, looks.VisualGamePlayData.BackCardUse);
    }

    [Fact]
    public void ItsButtonsHaveLettersOfOneSizeAlsoAfterAChangeOfLanguage()
    {
        var world = World.Headless();
        App.StartAtHome(world, 23);
        world.Run(1);
        var settings = UIManager.Ins.OpenUI<SettingUI>();
        world.Run(1);
        world.Tap(settings.All<Label>().First(static label => label.Text == Texts.Get("Language")).WorldPosition);
        world.Run(1);
        // The settings screen stays open beneath the list, so its existing buttons have to fit the
        // new words.
        UIManager.Ins.GetUI<LanguageSettingUI>().ChangeLanguage("ms");
        world.Keys.PressBack();
        world.Run(1);
        // One distinct size must remain, so this also fails if the screen has no text buttons.
        Assert.Single(settings.All<TextButton>().Select(static button => button.Label.ShownSize).Distinct());
    }

    [Fact]
    public void WhoAsksForHelpCanCopyTheirId()
    {
        var world = World.Headless();
        App.StartAtHome(world, 23);
        var settings = UIManager.Ins.OpenUI<SettingUI>();
        world.Run(1);
        world.Tap(settings.All<Image>().Single(static image => image.Look is Picture { Name: "clipboard" }).WorldPosition);
        Assert.Equal(Device.Id, world.Keys.Copied);
    }

    /// <summary>The address stays until the next tap, so that it can be written down. It can be changed from afar.</summary>
    [Theory]
    [InlineData("", "support@marrowick.example")]
    [InlineData("help@fair.example", "help@fair.example")]
    public void WhoHasNoMailProgramGetsTheAddress(string changed, string address)
    {
        var world = World.Headless();
        // The mail service opens its links through this class, so m_HasBrowser also decides
        // whether a mail program seems to exist.
        world.Set(new Services { Mail = new DesktopMail(this) });
        App.StartAtHome(world, 23);
        FirebaseManager.Ins.ContactEmail = changed;
        world.Run(1);
        m_HasBrowser = true;
        ContactManager.Ins.SendMail("");
        ContactManager.Ins.SendMail("Idea");
        world.Run(1);
        // "Idea" was sent last, yet the toast still holds the complaint about the missing subject.
        Assert.Equal(Texts.Get("Contact_No_Subject"), world.Find<Toast>()!.Find<Label>()!.Text); // nothing tells whether a mail was sent
        m_HasBrowser = false;
        // Forgets the mails sent above, as Single() below accepts just one address.
        m_Opened.Clear();
        world.Tap(UIManager.Ins.OpenUI<SettingUI>().All<TextButton>().Single(static button => button.Label.Text == Texts.Get("Contact_Us")));
        var contact = UIManager.Ins.GetUI<ContactUI>();
        world.Run(1);
        // The index must agree with Subjects[3] below: the rows stand in the order of the
        // subjects.
        world.Tap(contact.All<ContactContainer>().ElementAt(3));
        Assert.Single(contact.All<Image>(), static image => image is { Active: true, Look: GlyphIcon { Glyph: Glyph.Check } });
        world.Tap(contact.All<TextButton>().Single());
        Assert.Contains(Uri.EscapeDataString(Texts.Get(ContactManager.Subjects[3])), m_Opened.Single());
        // A toast that faded with time would be gone after this wait.
        world.Run(60);
        var toast = world.Find<Toast>()!;
        Assert.Contains(address, toast.Find<Label>()!.Text);
        Assert.Equal(1, toast.Alpha);
        world.Tap(Vector2.Zero);
        world.Run(1);
        Assert.Equal(0, toast.Alpha);
    }
}
