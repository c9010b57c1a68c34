namespace Marrowick;

/// <summary>The looks of a card: faces, flip, lift, tilt and the short answers to a move.</summary>
public class CardEffect : Node
{
    /// <summary>The front shows.</summary>
    public bool StateFace { get; private set; } = true;

    /// <summary>Lifted, in the player's hand.</summary>
    public bool StateUp { get; private set; }

    /// <summary>The part that flips, lifts and shakes.</summary>
    public Node CardRenderP => this;

    /// <summary>Turns the card over; the action runs once it lies flat again.</summary>
    public void ChangeFace(Action? done, float speed = 1) { StateFace = !StateFace; done?.Invoke(); }

    public void ChangeFace(Action? done, bool sound) => ChangeFace(done);
    public void ChangeFace(float seconds) => ChangeFace(null);
    public void ChangeFaceInstant() => StateFace = !StateFace;
    public void ChangeFaceInstant(bool face) => StateFace = face;

    public void UpCard() => StateUp = !StateUp;
    public void UpCard(bool group, int index, int total) => StateUp = !StateUp;
    public void ApplyCardTilt(bool direction, float speed) { }
    public void BacktoDefaulState(float delay = 0) { }

    public void OpenNameTopic(string text) { }
    public void OpenNameTopicHover(string text) { }
    public void CloseNameTopic() { }

    public void ShakeCard(Action? done = null) => done?.Invoke();
    public void EffectHit() { }
    public void EffectShine() { }

    /// <summary>Large: the whole card shows. Small: it is covered, and only its upper edge can be seen.</summary>
    public void ChangeStateIcon(bool large) { }
    public void ChangeStateIconNoAnim(bool large) { }

    /// <summary>All of it shows, yet it can't be taken: an older card of the ready row, a lower one of a stack.</summary>
    public void ActiveShadowFaceACard(bool active, bool animate) { }

    /// <summary>On a title card: "3/8".</summary>
    public void ShowCount(int collected, int needed) { }
}
