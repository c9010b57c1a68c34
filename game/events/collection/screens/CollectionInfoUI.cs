namespace Marrowick;

/// <summary>Explains packs, albums, vault and wild cards.</summary>
public sealed class CollectionInfoUI : UICanvas
{
    readonly InfoPanel m_Info;

    public CollectionInfoUI()
    {
        m_Info = Add(new InfoPanel("Album_Title", (new PackIcon(RewardType.Collection_Pack_Gold), "Album_Rule1"),
            (new ChestIcon(ChestIcon.Metal.Silver), "Album_Rule2"), (new StarDoor(), "Album_Rule3"), (new WildCard(), "Album_Rule4")));
        m_Info.Closed += CloseDirectly;
    }

    public override void Open()
    {
        base.Open();
        AudioControler.Ins.PlayAudio(AudioControler.RaceStreakTutorial, .6f);
        m_Info.Open();
    }

    public override void BackKey() => m_Info.Frame.CloseButton.Click();
}
