namespace Marrowick;

/// <summary>The looks of a card: faces, flip, lift, tilt and the short answers to a move.</summary>
public class CardEffect : Node
{
    /// <summary>The front shows.</summary>
    public bool StateFace { get; private set; } = true;

    /// <summary>Lifted, in the player's hand.</summary>
    public bool StateUp { get; private set; }

    public void ChangeFace(Action? done, float speed) { StateFace = !StateFace; done?.Invoke(); }
    public void ChangeFaceInstant(bool face) => StateFace = face;

    public void UpCard() => StateUp = !StateUp;
    public void UpCard(bool group, int index, int total) => StateUp = !StateUp;
    public void ApplyCardTilt(bool direction, float speed) { }
    public void BacktoDefaulState(float delay = 0) { }

    public void OpenNameTopic(string text) { }
    public void OpenNameTopicHover(string text) { }
    public void CloseNameTopic() { }

    /// <summary>Large: the whole card shows. Small: it is covered.</summary>
    public void ChangeStateIcon(bool large) { }
    public void ChangeStateIconNoAnim(bool large) { }

    /// <summary>On a title card: "3/8".</summary>
    public void ShowCount(int collected, int needed) { }
}
