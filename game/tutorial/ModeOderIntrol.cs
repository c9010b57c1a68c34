namespace Marrowick;

/// <summary>Introduces ordered topics, once.</summary>
public sealed class ModeOderIntrol : IntrolUI;
