namespace Marrowick;

/// <summary>Presents a new season. Players who had the pass in the last one hear that it has ended, with its frame and hearts.</summary>
public sealed class SeasonPassStartUI : EventPopup
{
    public SeasonPassStartUI() : base(Month.Name, SeasonPassManager.Ins.HasLostPass ? "Pass_Ended" : "Pass_New", Hue.Gold, 1210, 640)
    {
        View.Add(new Image(new PassHead(Month), World.Width, 700)).At(-82, 0);
        Hero.Add(new Image(new ChestIcon { Crest = Month.Token }, 330, 330)).At(305, 230);
        StartButton.SetListener(() =>
        {
            Close(c_FadeTime);
            UIManager.Ins.OpenUI<SeasonPassUI>();
        });
    }

    static PassMonth Month => PassMonth.Of(SeasonPassManager.Ins.Month);

    protected override string Jingle => AudioControler.SeasonPassEndUIOpen;

    public override void Open()
    {
        base.Open();
        SeasonPassManager.Ins.DismissNewSeasonStartPresentation();
    }
}
