namespace Greenstack.Game;

/// <summary>A row's wall, lamps and table. Until the table is bought it stands under a dust sheet, with the lamps off.</summary>
public sealed class TableFurniture(int index) : Component
{
    private const float UnveilSeconds = 0.4f;
    private const float SheetLift = 26;

    private static readonly string[] WallPieces = ["porthole", "fan", "notes", "shelf"];

    private readonly SortingGroup fittings = new() { Order = TableLayout.LampOrder, Alpha = 0 };
    private SpriteRenderer? sheet;

    /// <summary>Lifts the sheet off and turns the light on.</summary>
    public void Unveil(bool atOnce = false)
    {
        if (sheet is not { } lifted)
            return;
        sheet = null;
        Owner.PlaceSprite("growroom/table", TableLayout.Table.X, TableLayout.Table.Y, TableLayout.TableOrder);

        Tween unveiling = Tweens.Sequence(this)
            .Append(fittings.TweenFade(1, UnveilSeconds))
            .Join(lifted.Owner.TweenY(TableLayout.Table.Y + SheetLift, UnveilSeconds))
            .Join(lifted.TweenFade(0, UnveilSeconds))
            .OnComplete(lifted.Owner.DestroyNow);
        if (atOnce)
            unveiling.Kill(complete: true);
    }

    /// <summary>Makes the sheet give way to a touch.</summary>
    public void Ruffle() => sheet?.Owner.PunchScale(new Vector2(0, -0.07f), 0.3f);

    protected override void OnAttach()
    {
        Owner.PlaceSprite("growroom/wall", ShopLayout.Left, 0, TableLayout.WallOrder).Color =
            LocationSkinManager.Instance.CurrentLocationSkin.GrowRoomFloorColor;
        sheet = Owner.PlaceSprite("growroom/table-locked", TableLayout.Table.X, TableLayout.Table.Y, TableLayout.NearArmOrder);

        SceneObject onWall = Owner.AddChildWith(fittings).Owner;
        onWall.PlaceSprite("growroom/lamp", 156, ShopLayout.RowHeight);
        onWall.PlaceSprite("growroom/lamp", 316, ShopLayout.RowHeight);
        onWall.PlaceSprite($"growroom/decor-{WallPieces[(index - 1) % WallPieces.Length]}", 63, 121).Owner
            .Add(new PlantingModeHider());
    }
}
