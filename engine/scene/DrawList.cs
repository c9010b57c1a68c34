/*
 * Flattens the tree below the root into a flat list of draw, clip and unclip steps. Collect walks
 * the tree depth first and sets nodes with a layer aside, and CollectLater appends those by rank.
 * Draw plays the list forwards, while TouchedAt searches it backwards, so that what is drawn last
 * is hit first. Both go through Refresh, which rebuilds the list only while Stale is set.
 */
namespace Marrowick.Engine;

/// <summary>All active nodes in the order in which they are drawn. Built anew only after nodes were added, reordered or hidden.</summary>
sealed class DrawList(Node root)
{
    readonly List<Item> m_Items = [];
    int m_Sequence;

    public bool Stale { get; set; } = true;

    readonly record struct Item(Node Node, Act Act);

    enum Act { Draw, Clip, Unclip }

    readonly record struct Later(Node Node, int Rank, int Sequence);

    void Refresh()
    {
        if (!Stale) return;
        Stale = false;
        m_Items.Clear();
        m_Sequence = 0;
        var later = new List<Later>();
        Collect(root, later, isRoot: true);
    }

    void Collect(Node node, List<Later> later, bool isRoot = false)
    {
        // Leaves out the whole subtree, including descendants that have a layer of their own.
        if (!node.Active || node.Culled) return;
        m_Items.Add(new Item(node, Act.Draw));
        var clips = node is Rect { Clip.Shape: not Clip.Kind.None };
        if (clips) m_Items.Add(new Item(node, Act.Clip));
        var own = node.KeepsLayers || isRoot ? [] : later;
        foreach (var child in node.ChildList)
        {
            // Effects with order 5 gets rank 200,005. Layers stay apart only while orders lie
            // between 0 and 99,999; equal ranks keep the order of the walk.
            if (child.Layer is not { } layer) Collect(child, own);
            else if (child.Active) own.Add(new Later(child, (int)layer * 100_000 + child.Order, m_Sequence++));
        }
        // Must come before the unclip step, so that layers kept here are still cut by this node.
        // Those handed to an outer list are drawn after it.
        if (node.KeepsLayers || isRoot) CollectLater(own, isRoot ? null : later);
        if (clips) m_Items.Add(new Item(node, Act.Unclip));
    }

    void CollectLater(List<Later> own, List<Later>? outer)
    {
        // Collecting a batch can put nested layered nodes into the emptied list. They form the
        // next round, above the whole batch whatever their rank.
        while (own.Count > 0)
        {
            var batch = own.OrderBy(item => item.Rank).ThenBy(item => item.Sequence).ToList();
            own.Clear();
            foreach (var item in batch)
            {
                if (outer != null && item.Node.Layer == Layers.Top) outer.Add(item);
                else Collect(item.Node, own);
            }
        }
    }

    public void Draw(Painter painter, bool clipSides)
    {
        if (Stale)
        {
            Refresh();
            foreach (var (node, act) in m_Items)
                if (act == Act.Draw) World.Current.Guard(static node => node.OnPrepare(), node);
        }
        if (clipSides) painter.ClipToStage(root);
        foreach (var (node, act) in m_Items)
        {
            if (act == Act.Draw)
            {
                var before = node.ShownAlpha;
                // Parents precede their children in the list, so the parent's value is already
                // this frame's: .5 under .5 gives .25.
                node.ShownAlpha = node.Parent == null ? node.Alpha : node.Parent.ShownAlpha * node.Alpha;
                node.ShownGrey = node.Parent?.ShownGrey == true || node is Image { Grey: true };
                if (node.ShownAlpha > .002f) painter.Draw(node, rises: node.ShownAlpha > before);
            }
            else if (act == Act.Clip) painter.PushClip((Rect)node);
            else painter.PopClip();
        }
        painter.End();
    }

    public Rect? TouchedAt(Vector2 point)
    {
        Refresh();
        for (var i = m_Items.Count - 1; i >= 0; i--)
            if (m_Items[i] is { Act: Act.Draw, Node: Rect { Touch: true } rect } && rect.Contains(point) && IsReachable(rect, point)) return rect;
        return null;
    }

    static bool IsReachable(Rect rect, Vector2 point)
    {
        for (Node? node = rect; node != null; node = node.Parent)
        {
            if (!node.BlocksInput || node.Scale.X == 0 || node.Scale.Y == 0) return false; // what is squeezed to nothing can't be hit
            // The element's own shape was already tested by Contains in TouchedAt.
            if (node != rect && node is Rect { Clip.Shape: not Clip.Kind.None } mask && !mask.Contains(point)) return false;
        }
        return true;
    }
}
