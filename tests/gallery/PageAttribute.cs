namespace Marrowick.Gallery;

/// <summary>Marks a method that fills a fresh world for one picture of the gallery.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
sealed class PageAttribute(string name, params object[] arguments) : Attribute
{
    public string Name => name;

    /// <summary>Arguments of the method after the world, so that one method can draw several pages.</summary>
    public object[] Arguments => arguments;

    /// <summary>Width of the window in pixels.</summary>
    public int Width { get; init; } = 1080;

    public int Height { get; init; } = 1920;
}
