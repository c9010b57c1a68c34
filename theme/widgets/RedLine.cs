namespace Marrowick;

/// <summary>Strikes something through whenever it is shown: an old price, a lost level.</summary>
public class RedLine(Look look, float width, float height) : Image(look, width, height)
{
    protected override void OnEnabled()
    {
        Fill = 0;
        Tween.To(() => Fill, fill => Fill = fill, 1, .5f).LinkActive(this);
    }
}
