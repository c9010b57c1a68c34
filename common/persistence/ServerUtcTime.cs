using System.Collections;
using System.Globalization;

namespace Marrowick;

/// <summary>
/// Trusted UTC time for networks in which the time protocol gets no answer. Web servers tell how far the device's clock is off, which is
/// saved for starts without a network. It is only measured on request: the game itself uses <see cref="SeverTime"/>.
/// </summary>
public static class ServerUtcTime
{
    const int c_ResyncIntervalHours = 6;
    const float c_RequestSeconds = 8;
    const string c_WorldTimeApiUrl = "https://worldtimeapi.org/api/timezone/Etc/UTC";

    static readonly Saved<long> s_OffsetTicks = new("ServerUtc_OffsetTicks") { StaysHere = true };
    static readonly Saved<long> s_LastSyncTicks = new("ServerUtc_LastSyncDeviceTicks") { StaysHere = true };

    /// <summary>Web servers that are asked for the time. Any others would do, because every web server tells the date.</summary>
    static readonly string[] s_SyncUrls = ["https://www.example.com/", "https://www.example.org/", "https://www.example.net/"];

    static State Measured => World.Current.Get<State>();

    public static bool HasTrustedOffset => Measured.Offset != null;

    /// <summary>True if the time was measured since the game started, so that the device's clock doesn't matter any more.</summary>
    public static bool HasSessionAnchor => Measured.Anchor != null;

    public static DateTime GetUtcNow()
    {
        var clock = World.Current.Clock;
        if (Measured.Anchor is { } anchor) return anchor.AddSeconds(clock.Uptime - Measured.AnchorUptime);
        EnsureOffsetLoaded();
        return clock.UtcNow + (Measured.Offset ?? TimeSpan.Zero);
    }

    public static void RequestSync(Node? host)
    {
        if (host) host!.Run(SyncRoutine(host, 10));
    }

    /// <summary>Measures the time if that is due, and waits for it no longer than this. A late answer still counts.</summary>
    public static IEnumerator SyncRoutine(Node? host, float timeoutSeconds)
    {
        if (!host) yield break;
        EnsureOffsetLoaded();
        if (HasSessionAnchor && !ShouldResync()) yield break;
        if (!Measured.IsSyncing) host!.Run(SyncUtcOffset());
        yield return new Wait.Until(() => !Measured.IsSyncing, timeoutSeconds, real: true);
        Measured.SessionSyncAttempted = true;
    }

    static void EnsureOffsetLoaded()
    {
        if (Measured.Offset == null && s_OffsetTicks.Exists) Measured.Offset = new TimeSpan(s_OffsetTicks.Value);
    }

    static bool ShouldResync() =>
        !Measured.SessionSyncAttempted || !HasTrustedOffset
        || World.Current.Clock.UtcNow.Ticks - s_LastSyncTicks.Value >= TimeSpan.TicksPerHour * c_ResyncIntervalHours;

    static IEnumerator SyncUtcOffset()
    {
        Measured.IsSyncing = true;
        try
        {
            foreach (var address in s_SyncUrls.Append(c_WorldTimeApiUrl))
            {
                var answer = Services.Current.Web.Get(address, c_RequestSeconds);
                yield return new Wait.Until(() => answer.IsCompleted);
                if (!answer.IsCompletedSuccessfully) continue;
                var isTaken = address == c_WorldTimeApiUrl
                    ? TryApplyWorldTimeApiJson(answer.Result.Text) : TryApplyServerDateHeader(answer.Result.Date);
                if (isTaken) yield break;
            }
            if (!HasSessionAnchor) Log.Warn("[ServerUtcTime] Sync failed — falling back to device UTC until next sync.");
        }
        finally
        {
            Measured.IsSyncing = false;
        }
    }

    static bool TryApplyServerDateHeader(string dateHeader)
    {
        const DateTimeStyles style = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        if (!DateTime.TryParse(dateHeader, CultureInfo.InvariantCulture, style, out var time)) return false;
        ApplyServerUtc(time, "HTTP Date");
        return true;
    }

    static bool TryApplyWorldTimeApiJson(string json)
    {
        try
        {
            if (JsonText.Read<WorldTimeApiResponse>(json) is not { unixtime: > 0 } answer) return false;
            ApplyServerUtc(DateTimeOffset.FromUnixTimeSeconds(answer.unixtime).UtcDateTime, "WorldTimeAPI");
            return true;
        }
        catch (Exception fault) when (fault is FormatException or ArgumentOutOfRangeException)
        {
            return false;
        }
    }

    static void ApplyServerUtc(DateTime serverUtc, string source)
    {
        var device = World.Current.Clock.UtcNow;
        var offset = serverUtc - device;
        Measured.Offset = offset;
        Measured.Anchor = serverUtc;
        Measured.AnchorUptime = World.Current.Clock.Uptime;
        s_OffsetTicks.Value = offset.Ticks;
        s_LastSyncTicks.Value = device.Ticks;
        Log.Info(string.Create(CultureInfo.InvariantCulture,
            $"[ServerUtcTime] Synced via {source}. Offset={offset.TotalSeconds:F1}s, server={serverUtc:o}"));
    }

    sealed class State
    {
        public TimeSpan? Offset;
        public DateTime? Anchor;
        public double AnchorUptime;
        public bool IsSyncing;
        public bool SessionSyncAttempted;
    }

    sealed class WorldTimeApiResponse
    {
        public long unixtime = 0;
    }
}
