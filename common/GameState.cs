/*
 * Values that GameManager.ChangeState stores unchecked.
 */
namespace Marrowick;

/// <summary>
/// Home is zero, so GameManager starts with it.
/// </summary>
public enum GameState { Home, Play }
