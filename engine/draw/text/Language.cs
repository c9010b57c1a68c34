namespace Marrowick.Engine;

/// <summary>The language in which this world's labels are written.</summary>
public sealed class Language
{
    string m_Code = "en";

    /// <summary>Two letters, such as "en".</summary>
    public string Code
    {
        get => m_Code;
        set
        {
            m_Code = value;
            Version++;
            World.Current.ReadsFromRight = RightToLeft;
            World.Current.Touch();
            Changed?.Invoke();
        }
    }

    /// <summary>Grows with every change, so that labels know when to look again.</summary>
    public int Version { get; private set; }

    public bool RightToLeft => RunsFromRight(m_Code);

    public static bool RunsFromRight(string code) => code == "ar";

    public event Action? Changed;
}
