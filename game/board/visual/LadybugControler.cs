/*
 * Accepts the ladybug's flight calls with empty bodies, so none of them moves anything.
 */
namespace Marrowick;

/// <summary>The ladybug's flights.</summary>
public class LadybugControler : Node
{
    public void RunIdel(Vector2 StartMove, Vector2 EndMove, Vector2 EndFly) { }
    public void FlyToDock(Vector2 position) { }
    public void FlyToIdel(Vector2 position) { }
}
