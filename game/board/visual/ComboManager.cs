namespace Marrowick;

/// <summary>Counts cards that reach topic docks in quick succession, and cheers.</summary>
public sealed class ComboManager : Singleton<ComboManager>
{
    public bool IsSystemActive => false;
    public int CurrentCombo { get; private set; }

    public void OnCardAddedToTopic(Vector2 worldPosition) { }
    public void ResetCombo() { }
}
