namespace Marrowick;

/// <summary>Short effects on the board, by name.</summary>
public class EffectControler : Singleton<EffectControler>
{
    public Node? RunEffect(string name) => null;
    public Node? RunEffect(string name, Vector2 worldPosition) => null;
}
