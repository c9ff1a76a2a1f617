namespace Greenstack.Game;

/// <summary>
/// Something on the store's shelves, three to a row. The whole tile is the button, unless a tap would pay at once.
/// </summary>
public class StoreTile : GameButton
{
    public const float TileWidth = 162;
    public const float Middle = TileWidth / 2;

    public StoreTile(Action? onClick = null)
        : base(Panel.Tile, onClick) => (PressedZoom, Pays) = (0.97f, true);

    /// <summary>One of the tiles of <see cref="Panel"/>.</summary>
    public string Look { get; set => SetSprite(field = value); } = Panel.Tile;

    /// <param name="rowGap">Should be wider where there are ribbons on the tiles.</param>
    public static Grid Grid(float tileHeight, float rowGap = 18) => new()
    {
        Columns = 3,
        CellSize = new Vector2(TileWidth, tileHeight),
        Gap = new Vector2(13, rowGap),
        Justify = Alignment.Center,
    };

    /// <summary>Puts the price at the bottom of the tile.</summary>
    /// <param name="takesTap">
    /// If set, only the price is the button, so that nobody pays a price that is out of sight.
    /// Otherwise the price is just a picture.
    /// </param>
    public T Foot<T>(T button, bool takesTap = false)
        where T : Widget
    {
        button.BlocksRays = takesTap;
        CatchesPointer = !takesTap;
        return AddChild(button.Sized(142, 46).Pin(Anchor.Bottom, 0, -11));
    }
}
