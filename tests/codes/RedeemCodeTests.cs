/*
 * Plays the claiming of redeem codes through a headless world whose document service holds the
 * codes. The constructor starts the game at home and stores the code GIFT. A test then enters a
 * code with Enter, which returns the reward window or null, and takes the contents with Claim.
 * Outcomes are read from the coin balance, from m_End, where the two callbacks write, and from the
 * notices collected in m_Notices. The helpers let the world run for some game time after acting,
 * because answers arrive only while it runs.
 */
using System.Text.Json.Nodes;

namespace Marrowick.Tests;

public class RedeemCodeTests
{
    readonly World m_World = World.Headless();
    readonly Services m_Services = new();
    readonly List<string> m_Notices = [];
    string m_End = "";

    public RedeemCodeTests()
    {
        // The world gets the test's own services object, so what Put stores and what Trouble is
        // set to reach the game.
        m_World.Set(m_Services);
        App.StartAtHome(m_World, 5);
        FirebaseManager.Ins.Initialize(() => { });
        m_World.Run(4);
        EventManager.AddListener<OnNotice>(notice => m_Notices.Add(notice.Content));
        Put("GIFT", new JsonObject { ["redeemCode"] = "GIFT", ["claimed"] = false, ["data"] = """{"Coin":500,"Booster2":3,"IndexLevel":41}""" });
    }

    /// <summary>
    /// Merge changes just the fields it is given: putting only "claimed" on GIFT leaves its code
    /// and data in place, which two tests below rely on. The world runs first to let the write
    /// finish; GetResult then throws if it failed.
    /// </summary>
    void Put(string id, JsonObject document)
    {
        var write = m_Services.Documents.Merge("user_redeem_android/" + id, document);
        m_World.Run(1);
        write.GetAwaiter().GetResult();
    }

    RedeemRewardUI? Enter(string code)
    {
        m_End = "";
        // The callbacks append to m_End, so a claim answered twice would read "donedone" or
        // "doneerror" and fail the comparison.
        m_World.Post(() => RedeemCodeManager.Ins.ClaimRedeemCode(code, () => m_End += "done", () => m_End += "error"));
        m_World.Run(1.5f);
        return UIManager.Ins.IsOpened<RedeemRewardUI>() ? UIManager.Ins.GetUI<RedeemRewardUI>() : null;
    }

    /// <summary>
    /// The second tap comes before the world runs again, as from an impatient player, and must not
    /// pay twice.
    /// </summary>
    void Claim(RedeemRewardUI parcel)
    {
        var button = parcel.Find<TextButton>()!;
        m_World.Tap(button);
        m_World.Tap(button);
        m_World.Run(1.5f);
    }

    [Fact]
    public void TheShippedCodeWorksInSmallLettersAndAWrongOneCanBeTypedOver()
    {
        var coins = CurrencyManager.Ins.Coin;
        var window = UIManager.Ins.OpenUI<RedeemInputUI>();
        var complaints = Complaints.Hear();
        Type("welcom");
        Assert.Empty(complaints); // a slip is no fault of the game
        Assert.Equal((true, Texts.Get("Invalid_Code_String")), (window.Active, m_Notices[^1]));
        Type("welcome");
        Assert.False(window.Active); // an open window would show again until the claim is answered
        var parcel = UIManager.Ins.GetUI<RedeemRewardUI>();
        // Numbers are one above the index (index 9000 is number 9001 below), so level 1 would
        // stand for index 0; this parcel must not show it as a prize.
        Assert.DoesNotContain(parcel.All<Label>(), static label => label.Active && label.Text == Texts.Get("Redeem_Level", 1));
        Claim(parcel);
        Assert.Equal((true, true), (CurrencyManager.Ins.Coin > coins, CurrencyManager.Ins.IsUnlimited));
        Assert.Null(Enter("WELCOME"));

        void Type(string code)
        {
            // The window needs time to open before its field takes the keys; Typing is used
            // without a null check.
            m_World.Run(.5f);
            m_World.Keys.Typing!.Type(code);
            m_World.Tap(window.Find<TextButton>()!);
            m_World.Run(1.5f);
        }
    }

    /// <summary>
    /// The parcel can be taken by its button or by the back key, and either way pays once. The
    /// spaces around the code must not matter.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void CodePaysOnce(bool byKey)
    {
        var coins = CurrencyManager.Ins.Coin;
        var parcel = Enter(" GIFT ")!;
        if (!byKey) Claim(parcel);
        // A press may come too early to count, so back is pressed every tenth of a second. The
        // limit of 20 presses, two seconds of game time, turns a window that stays open into a
        // failure instead of an endless loop.
        for (var i = 0; parcel.Active && i < 20; i++)
        {
            m_World.Keys.PressBack();
            m_World.Run(.1f);
        }
        m_World.Run(1);
        Assert.Equal((coins + 500, 41, "done"), (CurrencyManager.Ins.Coin, m_World.Prefs.GetInt("CurrenIndexLevel"), m_End));

        Assert.Null(Enter("GIFT"));
        Assert.Equal((coins + 500, "error", Texts.Get("Invalid_Code_String")), (CurrencyManager.Ins.Coin, m_End, m_Notices[^1]));
    }

    [Fact]
    public void ALevelBeyondTheLastOneIsPlayedAsOneThatThereIs()
    {
        Put("LATE", new JsonObject { ["redeemCode"] = "LATE", ["claimed"] = false, ["data"] = """{"IndexLevel":9000}""" });
        Claim(Enter("LATE")!);
        // The player's number goes on counting to 9001, while RealIndexLevel must lead to a level
        // that exists.
        Assert.Equal(9001, LevelManager.Ins.Number);
        Assert.NotNull(LevelManager.Ins.LevelAt(LevelManager.Ins.RealIndexLevel));
    }

    [Fact]
    public void WhoIsOfflineAtTheClaimGetsNothingAndCanTryAgain()
    {
        var coins = CurrencyManager.Ins.Coin;
        var parcel = Enter("GIFT")!;
        // The connection goes only after the window has opened, so the claim itself fails. The
        // code must stay unclaimed, or the second attempt could not pay.
        m_Services.Trouble = Trouble.Offline;
        Claim(parcel);
        Assert.Equal((coins, "error", Texts.Get("FailedString")), (CurrencyManager.Ins.Coin, m_End, m_Notices[^1]));

        m_Services.Trouble = Trouble.None;
        Claim(Enter("GIFT")!);
        Assert.Equal((coins + 500, "done"), (CurrencyManager.Ins.Coin, m_End));
    }

    [Fact]
    public void OfTwoDevicesOneGetsTheParcel()
    {
        var coins = CurrencyManager.Ins.Coin;
        var parcel = Enter("GIFT")!;
        // Another device claims the code while this window is open; Claim must notice that and not
        // trust what Enter read.
        Put("GIFT", new JsonObject { ["claimed"] = true });
        Claim(parcel);
        Assert.Equal((coins, "error"), (CurrencyManager.Ins.Coin, m_End));
    }

    [Fact]
    public void AParcelThatTheEndOfTheGameLeftComesOnceWhicheverDeviceTookIt()
    {
        var coins = CurrencyManager.Ins.Coin;
        Put("GIFT", new JsonObject { ["claimed"] = true });
        // The first round pays although the document already says claimed, since the saved key
        // marks the parcel as begun here. The second round leaves the same key again and must add
        // nothing, so both expect 500 more.
        for (var i = 0; i < 2; i++)
        {
            CloudSaveManager.Ins.SaveData("RedeemCode_InUse", "GIFT");
            RedeemCodeManager.Ins.TakeLeftParcel();
            m_World.Run(1.5f);
            Assert.Equal(coins + 500, CurrencyManager.Ins.Coin);
        }
    }

    /// <summary>
    /// A null document means that nothing is stored under the code. Other rows store one that must
    /// still be refused: "case" differs from its redeemCode in capitals, "open" lacks the claimed
    /// field, "kind" has text where a boolean belongs, and "broken" holds data that is not valid
    /// JSON.
    /// </summary>
    [Theory]
    [InlineData("", null)]
    [InlineData("nobody", null)]
    [InlineData("..", null)]
    [InlineData("a/b", """{"redeemCode":"a/b","claimed":false,"data":"{}"}""")]
    [InlineData("case", """{"redeemCode":"CASE","claimed":false,"data":"{}"}""")]
    [InlineData("open", """{"redeemCode":"open","data":"{}"}""")]
    [InlineData("empty", """{"redeemCode":"empty","claimed":false,"data":""}""")]
    [InlineData("broken", """{"redeemCode":"broken","claimed":false,"data":"{"}""")]
    [InlineData("kind", """{"redeemCode":"kind","claimed":"no","data":"{}"}""")]
    public void WrongCodesAreRefused(string code, string? document)
    {
        if (document != null) Put(code, JsonNode.Parse(document)!.AsObject());
        Assert.Null(Enter(code));
        Assert.Equal("error", m_End);
    }
}
