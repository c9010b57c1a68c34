/*
 * Plays a scripted scene: moving the top card away uncovers the one below, then a key flies to the
 * locked card, opens its padlock and reveals the face. Yielded tweens hold up the script, while
 * the others run alongside the next steps.
 */
using System.Collections;

namespace Marrowick;

/// <summary>Introduces locked cards and their keys.</summary>
public sealed class ModLockKeyIntrol() : ModeIntrol("LockAndKey", "Intro_Key")
{
    protected override IEnumerator Show()
    {
        var friend = LayCard(new CardFront("banana"), -255, 0);
        var below = LayCard(new CardFront("owl", CardShade.Covered), 0, 35);
        var locked = LayCard(new CardLock(), 255, 0);
        var padlock = locked.Add(new Image(new PadlockIcon(KeyHue.Red), 150, 150) { Position = new Vector2(0, 13) });
        var key = Lay(new KeyIcon(KeyHue.Red), 66, 64, 126);
        key.Rotation = -60;
        var cover = LayCard(new CardFront("strawberry"), 0, -35);
        yield return 1f;

        Redraw(below, new CardFront("owl"));
        // Keeps the distance of 70 that cover had to the card below it (-35 and 35), now to the
        // friend.
        yield return cover.MoveTo(friend.Position - new Vector2(0, 70), .5f).Ease(Ease.InOutQuad);
        Redraw(friend, new CardFront("banana", CardShade.Covered));
        yield return .3f;

        key.ScaleTo(1.7f, .3f).Ease(Ease.OutBack);
        // Not yielded, so the key turns during its flight, which also takes .7 seconds. The later
        // turn by -110 then leads from 20 to -90.
        key.TurnTo(20, .7f);
        yield return key.Path([new Vector2(190, 230), locked.Position], .7f).Ease(Ease.InOutQuad);
        AudioControler.Ins.PlayAudio(AudioControler.UnLockMode);
        yield return key.TurnBy(-110, .2f).Ease(Ease.OutBack);
        key.SetActive(false);
        padlock.Look = new PadlockIcon(KeyHue.Red, Open: true);
        yield return padlock.PunchScale(.2f, .25f, 12, .5f);

        padlock.MoveY(-140, .3f).Ease(Ease.InQuad);
        padlock.FadeTo(0, .3f);
        yield return .2f;
        Redraw(locked, new CardFront("violin"));
        yield return locked.PunchScale(.1f, .3f, 8, .6f);
    }

    /// <summary>Fades a card over to another face.</summary>
    static void Redraw(Image card, CardFront look)
    {
        var face = card.Add(new Image(look, card.Width, card.Height) { Alpha = 0 });
        // The card takes the new look only when the overlay is opaque, so that removing the
        // overlay shows no jump.
        face.FadeTo(1, .2f).OnDone(() =>
        {
            card.Look = look;
            face.Destroy();
        });
    }
}
