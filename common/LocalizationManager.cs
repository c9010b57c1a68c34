using System.Globalization;

namespace Marrowick;

/// <summary>The player's language: the device's at first, then what was chosen on the language screen.</summary>
public class LocalizationManager : Singleton<LocalizationManager>
{
    static readonly Saved<int> s_Chosen = new("CurrentLanguageIndex");

    /// <summary>Index of the language in <see cref="Texts.Languages"/>, as it is saved.</summary>
    public int CurrentLanguageIndex { get; private set; }

    public override void Load()
    {
        CurrentLanguageIndex = Chosen();
        ChangeLocale(CurrentLanguageIndex);
    }

    /// <summary>Sets the language for the loading scene, but leaves saving it to the game.</summary>
    public static void Anticipate() => World.Current.Get<Language>().Code = Texts.Languages.ElementAtOrDefault(Chosen()) ?? "en";

    static int Chosen() => s_Chosen.Exists ? s_Chosen.Value : Texts.IndexOf(SystemLanguageToCode(CultureInfo.CurrentUICulture));

    /// <summary>Changes the language of all labels at once and saves it. An index outside of the list changes nothing.</summary>
    public void ChangeLocale(int index)
    {
        if (index < 0 || index >= Texts.Languages.Count) return;
        CurrentLanguageIndex = index;
        World.Current.Get<Language>().Code = Texts.Languages[index];
        s_Chosen.Value = index;
    }

    /// <summary>Returns the game's language for that of the device, or English. Malay is only used if the player chooses it.</summary>
    public static string SystemLanguageToCode(CultureInfo device) =>
        device.TwoLetterISOLanguageName is not "ms" and var code && Texts.Languages.Contains(code) ? code : "en";

    public string GetNameBooster(BoosterType type) => type == BoosterType.None ? "" : Texts.Get($"Booster_{type}_Name");

    public string GetDescriptionBooster(BoosterType type) => type == BoosterType.None ? "" : Texts.Get($"Booster_{type}_Description");
}
