namespace Marrowick;

/// <summary>Sign below the logo with the level that opens the card streak. The streak's bar then takes the place of both.</summary>
public sealed class CardStreakSign : FeatureButton
{
    const float c_Wide = 430, c_Tall = 92;

    public CardStreakSign() : base(new Slab(Hue.Cream) { Radius = 40, Lip = 10, Swell = 2, Gloss = .3f }, c_Wide, c_Tall, c_Tall / 2)
    {
        foreach (var part in (Bee.Part[])[Bee.Part.Wings, Bee.Part.Body]) Face!.Add(new Image(new Bee(part), 92, 92)).At(14, -10);
        Face!.Add(new ProgressBar(290, 40)).At(116, 16);
    }

    public override int Level => CardStreakManager.Ins.Config.LevelUnlock + 1;
    public override bool ShowsLocked => true;
    protected override FeatureSign? Sign => null;
}
