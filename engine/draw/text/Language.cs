using System.Globalization;

namespace Marrowick.Engine;

/// <summary>The language in which this world's labels are written.</summary>
public sealed class Language
{
    string m_Code = "en";

    /// <summary>Two letters that name the language, such as "en".</summary>
    public string Code
    {
        get => m_Code;
        set
        {
            m_Code = value;
            Version++;
            World.Current.ReadsFromRight = RightToLeft;
            WriteNumbers();
            World.Current.Touch();
        }
    }

    /// <summary>
    /// Sets how amounts are written: as in this language, and as in the system's country if that speaks it. 6.000 is six in Mexico. The
    /// country stays that of the system.
    /// </summary>
    void WriteNumbers()
    {
        var culture = (CultureInfo)CultureInfo.CurrentCulture.Clone();
        var code = culture.TwoLetterISOLanguageName == m_Code ? culture.Name : m_Code;
        if (RightToLeft) // Arabic has Latin digits here, and a decimal comma from Morocco to Libya
            code = CultureInfo.GetCultureInfo(code).NumberFormat.NumberDecimalSeparator == "," ? "de" : "en";
        var numbers = (NumberFormatInfo)CultureInfo.GetCultureInfo(code).NumberFormat.Clone();
        numbers.NumberGroupSeparator = numbers.NumberGroupSeparator.Replace('\u202F', '\u00A0'); // nobody sees a narrow space between outlined digits
        culture.NumberFormat = numbers;
        CultureInfo.CurrentCulture = culture;
    }

    /// <summary>Number that grows with every change, so that labels know when to look again.</summary>
    public int Version { get; private set; }

    public bool RightToLeft => RunsFromRight(m_Code);

    public static bool RunsFromRight(string code) => code == "ar";
}
