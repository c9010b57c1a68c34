using Marrowick.Tests;

namespace Marrowick.Gallery;

/// <summary>The real board in play.</summary>
static class BoardPages
{
    [Page("board")]
    static void Play(World world) => new TestBoard("#A1 #B1 #C1 A2 A3|#B2 #A4 #C2 #D1 B3 B4 B5|#D2 #D3 #D4 #E1 C:6|#E2 #E3 #E4 #E5 F1 F2",
        "A:5 A5|B:6 B6||", "D5 E6 F3", "F4", "D6 D7 D:7 E:6 F:4 C3 C4 C5 C6", world: world);
}
