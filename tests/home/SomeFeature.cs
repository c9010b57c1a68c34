namespace Marrowick.Tests;

/// <summary>A button at home whose state a test or a gallery page chooses.</summary>
public class SomeFeature(Look picture, int level = 1, float size = 86) : FeatureButton(picture, size)
{
    public override int Level => level;
    public override bool ShowsLocked => true;
    protected override FeatureSign? Sign => Now();

    public Func<FeatureSign?> Now { get; init; } = () => new FeatureSign();

    public int Entered { get; private set; }

    protected override void Enter() => Entered++;

    public void Earn(int amount) => Receive(Picture.Look!, amount);
}
