using System.Collections;

namespace Marrowick;

/// <summary>Introduces frozen topic docks.</summary>
public sealed class LockIceIntrol() : ModeIntrol("LockIce", "Intro_Ice")
{
    const int c_Layers = 3;

    protected override IEnumerator Show()
    {
        var count = LayTitle("Fruit", -160);
        LayCard(LevelTheme.Normal.Dock, 160, 185);
        var ice = LayCard(new IceBlock(0), 160, 185);
        var layers = ice.Add(new Label(AnimLockGlass.CountLook, c_Layers.ToString()) { Position = new Vector2(0, -13) });
        Image[] cards =
        [
            LayCard(new CardFront("banana"), -255, -165),
            LayCard(new CardFront("strawberry"), 0, -165),
            LayCard(new CardFront("pear"), 255, -165),
        ];
        yield return 1f;
        for (var hits = 1; hits <= c_Layers; hits++)
        {
            yield return Collect(cards[hits - 1], count, hits);
            layers.Text = (c_Layers - hits).ToString();
            ice.Look = new IceBlock(2 * hits);
            AudioControler.Ins.PlayAudio(hits < c_Layers ? AudioControler.BreakStepIce2 : AudioControler.IceBreakEnd);
            yield return ice.ShakeMove(.3f, new Vector2(9), 30, 60);
        }
        ice.FadeTo(0, .25f);
        yield return ice.ScaleTo(1.4f, .25f);
    }
}
