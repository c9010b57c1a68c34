/*
 * Checks which card backs the player owns and uses after Load and ChangeBackCard. Saved choices go
 * into the preferences as JSON first, and the mended result is read from the manager and from the
 * preferences.
 */
namespace Marrowick.Tests;

public class VisualGamePlayManagerTests
{
    /// <summary>
    /// The test framework creates the class anew for every case, so each starts with a fresh world
    /// and the managers that Ins refers to.
    /// </summary>
    readonly World m_World = TestBoard.Headless(World.Headless());

    /// <summary>
    /// A back that is in use but not owned, empty or unknown falls back to Normal. An unknown owned
    /// name such as Gone stays in the list.
    /// </summary>
    [Theory]
    [InlineData("", "Normal", "Normal")]
    [InlineData("{broken", "Normal", "Normal")]
    [InlineData("""{"BackCardUse":"Honey","BackCardHave":[]}""", "Normal", "Normal")]
    [InlineData("""{"BackCardUse":"","BackCardHave":["Normal","Honey"]}""", "Normal", "Normal Honey")]
    [InlineData("""{"BackCardUse":"Gone","BackCardHave":["Normal","Gone"]}""", "Normal", "Normal Gone")]
    [InlineData("""{"BackCardUse":"Honey","BackCardHave":["Normal","Honey"]}""", "Honey", "Normal Honey")]
    public void SavedBacksAreMended(string saved, string used, string owned)
    {
        if (saved != "") m_World.Prefs.Set("JsonBackCardConfigureKey", saved);
        var manager = VisualGamePlayManager.Ins;
        manager.Load();
        Assert.Equal(used, manager.VisualGamePlayData.BackCardUse);
        Assert.Equal(owned, string.Join(' ', manager.VisualGamePlayData.BackCardHave));
        Assert.Equal(BackCardDataConfigure.Shipped.Find(used)!.BackCardNormal, manager.BackCardNormalUse);
        // Load must also write the mended data back.
        Assert.Equal(JsonText.Write(manager.VisualGamePlayData), m_World.Prefs.GetString("JsonBackCardConfigureKey"));
    }

    [Fact]
    public void BacksComeWithLevelsAndOnlyOwnedOnesAreUsed()
    {
        // Backs without an unlock level drop out of the list below, because comparing null with <=
        // gives false.
        var level = LevelManager.Ins.IndexLevel = BackCardDataConfigure.Shipped.Find("Meadow")!.LevelUnLock!.Value;
        var manager = VisualGamePlayManager.Ins;
        manager.Load();
        var due = manager.ListBackCardData.Where(back => back.LevelUnLock <= level).Select(static back => back.key);
        Assert.Equal(due, manager.VisualGamePlayData.BackCardHave);
        // Night isn't owned at this level, so the request must change nothing.
        manager.ChangeBackCard("Night");
        Assert.Equal("Normal", manager.VisualGamePlayData.BackCardUse);
        manager.ChangeBackCard("Meadow");
        Assert.Equal("Meadow", manager.VisualGamePlayData.BackCardUse);
    }

    [Theory]
    [InlineData("Awning", true)]
    [InlineData("Normal", false)]
    public void ABackOfPlayingCardsBringsTheirFronts(string key, bool framed)
    {
        var manager = VisualGamePlayManager.Ins;
        manager.AddBackCardHave(key);
        manager.ChangeBackCard(key);
        Assert.Equal(framed ? manager.BackCardNormalUse.Dark : null, manager.FrontsUse.Sheet(CardShade.Pickable, false).Frame);
    }
}
