namespace Marrowick.Soak;

enum Way { DockToDock, DockToTopic, RowToDock, RowToTopic, Draw }

/// <summary>One thing a player can do. Docks and topic docks count from 0.</summary>
readonly record struct Move(Way Way, int From = 0, int To = 0);
