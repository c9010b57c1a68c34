namespace Marrowick.Soak;

/// <summary>What makes a level special.</summary>
enum Mode { Order, Stack, Ice, Ladybug, Locks }
