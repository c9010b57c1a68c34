namespace Marrowick;

/// <summary>The draw pile. It keeps its cards as records; only a drawn card becomes an object.</summary>
public sealed class PackCardControl : Singleton<PackCardControl>
{
    public PackCardControl()
    {
        Position = new Vector2(5.8f, -7.129f);
        Collider = Attach(new HitBox { Layer = HitLayer.PackCard, Size = TableManager.CardSize });
        DockPackManger = Add(new DockPackManager { Position = new Vector2(-3.314f, 0) });
    }

    /// <summary>An empty pile may be filled up again by a tap.</summary>
    public bool CanShuffle { get; set; }

    public DockPackManager DockPackManger { get; }

    /// <summary>Cards that the pile shows as left.</summary>
    public int NumberCardHave { get; set; }

    /// <summary>The cards left, the next one first.</summary>
    public List<DataImportLevel> ListData { get; set; } = [];

    public HitBox Collider { get; }

    /// <summary>Takes on the card back in use.</summary>
    public void UpdateThemeBackCard() { }

    /// <summary>Shows as many backs as cards are left, up to the height of the pile.</summary>
    public void ChangeCardRenderVisual() { }

    public void UpdateNumberCount() { }

    /// <summary>Where the topmost back lies, for what flies in or points at it.</summary>
    public Vector2 getPosTopRenderCard() => WorldPosition;

    public void ShuffleDeckEvent() { }
}
