namespace Marrowick;

/// <summary>The player's language: the device's at first, then what was chosen on the language screen.</summary>
public class LocalizationManager : Singleton<LocalizationManager>
{
    /// <summary>Place of the language in <see cref="Texts.Languages"/>, as it is saved.</summary>
    public int CurrentLanguageIndex { get; private set; }

    public void Initialize(Action? DoneInit) => DoneInit?.Invoke();

    public void ChangeLocale(int index)
    {
        if (index < 0 || index >= Texts.Languages.Count) return;
        CurrentLanguageIndex = index;
        World.Current.Get<Language>().Code = Texts.Languages[index];
    }
}
