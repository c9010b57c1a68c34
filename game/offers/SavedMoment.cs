using System.Globalization;

namespace Marrowick;

/// <summary>A moment that an offer keeps, in UTC by the trusted time.</summary>
/// <param name="ahead">How far it may lie in the future. One that a wrong clock has put further away comes back to that.</param>
sealed class SavedMoment(string key, TimeSpan ahead = default)
{
    public static DateTime Now => SeverTime.Now.ToUniversalTime();

    static CloudSaveManager Save => CloudSaveManager.Ins;

    /// <summary>Null if there is none, or none that can be read.</summary>
    public DateTime? Value
    {
        get
        {
            const DateTimeStyles utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
            if (!DateTime.TryParse(Save.LoadData<string>(key), CultureInfo.InvariantCulture, utc, out var moment)) return null;
            if (moment > Now + ahead) Value = moment = Now + ahead;
            return moment;
        }
        set => Save.SaveData(key, value?.ToString("o", CultureInfo.InvariantCulture) ?? "");
    }
}
