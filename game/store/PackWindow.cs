using System.Globalization;

namespace Marrowick;

/// <summary>The time for which a pack is on sale. Only its start is saved.</summary>
sealed class PackWindow(string key, TimeSpan length)
{
    static CloudSaveManager Save => CloudSaveManager.Ins;
    static DateTime Now => World.Current.Clock.UtcNow;

    /// <summary>It began, and nobody has closed it yet.</summary>
    public bool IsOpened => Save.LoadData<string>(key) != "";

    public TimeSpan Left => Start + length - Now;

    /// <summary>A text that is no date has ended long ago; a start that a wrong clock has put into the future is now.</summary>
    DateTime Start
    {
        get
        {
            var isDate = DateTime.TryParseExact(Save.LoadData<string>(key), "o", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var start);
            if (!isDate) return DateTime.UnixEpoch;
            if (start > Now) Open();
            return start > Now ? Now : start;
        }
    }

    public void Open() => Save.SaveData(key, Now.ToString("o", CultureInfo.InvariantCulture));

    public void Close() => Save.RemoveKey(key);
}
