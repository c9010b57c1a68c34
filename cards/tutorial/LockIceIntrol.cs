/*
 * Plays a scripted scene in which three cards are collected one after another, and each one takes
 * a layer off the ice over a dock.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Introduces frozen topic docks.</summary>
public sealed class LockIceIntrol() : ModeIntrol("LockIce", "Intro_Ice")
{
    /// <summary>
    /// Each layer needs a card of its own in the array below: with 4 here, cards[3] would be out of
    /// range.
    /// </summary>
    const int c_Layers = 3;

    protected override IEnumerator Show()
    {
        var count = LayTitle("Fruit", -160);
        var dock = LayCard(LevelTheme.Normal.DockWithoutMark, 160, 185);
        var ice = dock.Add(new Node { Zoom = TableManager.Unit, FollowsReader = false }).Add(AnimLockGlass.Make(dock));
        ice.Config(c_Layers, c_Layers);
        Image[] cards =
        [
            LayCard(new CardFront("banana"), -255, -145),
            LayCard(new CardFront("strawberry"), 0, -145),
            LayCard(new CardFront("pear"), 255, -145),
        ];
        ice.AnimLock();
        yield return 1.8f;
        for (var hits = 1; hits <= c_Layers; hits++)
        {
            yield return Collect(cards[hits - 1], count, hits);
            ice.DivNumberLayerText();
            ice.RemoveLayer();
            yield return .3f;
        }
    }
}
