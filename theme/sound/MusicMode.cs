namespace Marrowick;

public enum MusicMode { Home, Game }
