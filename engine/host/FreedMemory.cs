using System.Runtime.InteropServices;

namespace Marrowick.Engine;

/// <summary>
/// Gives freed memory back to the system at once. Pictures come and go by the megabyte, on every core, and on Linux their memory would stay
/// with the threads that drew them and grow.
/// </summary>
public static class FreedMemory
{
    const int c_LeastOfItsOwn = -3, c_MostArenas = -8;

    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            mallopt(c_LeastOfItsOwn, 128 << 10);
            mallopt(c_MostArenas, 2);
        }
        catch (EntryPointNotFoundException)
        {
            // this system's library has no such function
        }
    }

    [DllImport("libc")]
    static extern int mallopt(int parameter, int value);
}
