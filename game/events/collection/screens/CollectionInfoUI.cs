/*
 * Gives the base sheet its pairs of picture and text key, and adds a button that closes this sheet
 * before it opens CollectionOddsUI.
 */
namespace Marrowick;

/// <summary>Explains packs, albums, vault and wild cards. Another sheet tells how likely each card is.</summary>
public sealed class CollectionInfoUI : InfoUI
{
    public CollectionInfoUI() : base("Album_Title", (new PackIcon(RewardType.Collection_Pack_Gold), "Album_Rule1"),
        (new ChestIcon(ChestIcon.Metal.Silver), "Album_Rule2"), (new StarDoor(), "Album_Rule3"), (new WildCard(), "Album_Rule4"))
    {
        // Negative y points down. Tied to the sheet's height, the button stays below it when the
        // sheet grows.
        var odds = Info.Add(new TextButton(Hue.Lagoon, "Album_Odds", 460, 124) { Position = new Vector2(0, -Info.Frame.Sheet.Height / 2 - 96) });
        odds.SetListener(() =>
        {
            Info.Close();
            UIManager.Ins.OpenUI<CollectionOddsUI>();
        });
    }

    public override void Open()
    {
        base.Open();
        AudioControler.Ins.PlayAudio(AudioControler.RaceStreakTutorial, .6f);
    }
}
