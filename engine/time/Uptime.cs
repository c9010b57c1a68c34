using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Marrowick.Engine;

/// <summary>
/// Seconds since the player started the game, the hours in which a laptop slept included. Only on Windows does a <see cref="Stopwatch"/>
/// count those.
/// </summary>
static class Uptime
{
    const int c_LinuxBootTime = 7;
    const int c_MacMonotonic = 6;

    static readonly double s_Start = OfDevice - (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    public static double Seconds => OfDevice - s_Start;

    static double OfDevice
    {
        get
        {
            var stopwatch = Stopwatch.GetElapsedTime(0).TotalSeconds;
            if (OperatingSystem.IsWindows()) return stopwatch;
            var clock = OperatingSystem.IsMacOS() ? c_MacMonotonic : c_LinuxBootTime;
            return clock_gettime(clock, out var time) == 0 ? time.Seconds + time.Nanoseconds / 1e9 : stopwatch;
        }
    }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out Time time);

    struct Time
    {
        public nint Seconds, Nanoseconds;
    }
}
