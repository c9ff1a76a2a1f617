namespace Greenstack.Game;

/// <summary>A column on a stretched picture, which determines its padding. Its content is centred vertically.</summary>
public class Panel : Column
{
    /// <summary>White and raised: things that belong together, with dividers between them.</summary>
    public const string Row = "ui/row";
    public const string RowSelected = "ui/row-selected";
    public const string RowDone = "ui/row-done";
    public const string RowLocked = "ui/row-locked";

    public const string Tile = "ui/tile";
    public const string TileGold = "ui/tile-gold";
    public const string TileGrey = "ui/tile-grey";
    public const string TileRed = "ui/tile-red";
    public const string TileViolet = "ui/tile-violet";

    /// <summary>Sunk into the paper: quiet extras.</summary>
    public const string Inset = "ui/inset";
    public const string InsetDark = "ui/inset-dark";
    public const string InsetViolet = "ui/inset-violet";

    /// <param name="look">One of the constants, or any nine-sliced sprite.</param>
    public Panel(string look = Row)
    {
        Background = AddChild(new Image(look).Stretch());
        Justify = Alignment.Center;
        Gap = 6;
    }

    public Image Background { get; }

    /// <summary>Asked every frame in sight, for a panel whose look depends on a state.</summary>
    public Func<string>? LookSource { get; set; }

    protected override Edges DefaultPadding => Background.Padding;

    protected override void Poll()
    {
        if (LookSource is not null)
            Background.SetSprite(LookSource());
    }
}
