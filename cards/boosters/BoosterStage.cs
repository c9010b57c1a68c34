namespace Marrowick;

/// <summary>What boosters show over the board: a dimmer, the topic docks lifted above it, flying cards, and things in picture units.</summary>
sealed class BoosterStage
{
    readonly List<(Node Node, Layers? Layer, int Order)> m_Lifted = [];

    public BoosterStage(TableManager table)
    {
        Dimmer = table.Add(new BoardDimmer { Zoom = 1 / TableManager.Unit });
        Flights = table.Add(new Node { Name = "BoosterFlights", Layer = Layers.Effects, Order = 2 });
        Props = table.Add(new Node { Name = "BoosterProps", Layer = Layers.Effects, Order = 3, Zoom = 1 / TableManager.Unit });
    }

    public BoardDimmer Dimmer { get; }

    /// <summary>True while the board is dimmed.</summary>
    public bool IsOn => Dimmer.ActiveSelf;

    /// <summary>Holds the cards that a booster moves.</summary>
    public Node Flights { get; }

    /// <summary>Holds magnets, markers and the like, which are drawn in units of the picture.</summary>
    public Node Props { get; }

    public void Lift(Node node)
    {
        if (m_Lifted.Exists(lifted => lifted.Node == node)) return;
        m_Lifted.Add((node, node.Layer, node.Order));
        node.Layer = Layers.Effects;
        node.Order = 1;
    }

    public void LowerAll()
    {
        foreach (var (node, layer, order) in m_Lifted)
        {
            node.Layer = layer;
            node.Order = order;
        }
        m_Lifted.Clear();
    }

    /// <summary>Removes everything at once.</summary>
    public void Clear()
    {
        Dimmer.KillTweens();
        Dimmer.SetActive(false);
        LowerAll();
        Props.DestroyChildren();
        CardControler.ReturnAll(Flights);
    }

    /// <summary>Brings the light back, then returns everything lifted to its place.</summary>
    public void End()
    {
        Dimmer.Hide();
        Tween.Call(.5f, LowerAll);
    }

    /// <summary>Puts a picture over a point of the board and lets it pop in.</summary>
    public Image PopIn(Look look, float size, Vector2 worldPosition)
    {
        var image = Props.Add(new Image(look, size, size) { Zoom = 0 });
        image.WorldPosition = worldPosition;
        image.ScaleTo(1, .3f).Ease(Ease.OutBack);
        return image;
    }

    public static void PopOut(Image image) => image.ScaleTo(0, .3f).Ease(Ease.InBack).OnDone(image.Destroy);
}
