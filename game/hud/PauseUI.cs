namespace Marrowick;

public sealed class PauseUI : UICanvas;
