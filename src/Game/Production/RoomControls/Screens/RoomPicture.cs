namespace Greenstack.Game;

/// <summary>
/// A framed view of a room at work, with the name of its place on the upper edge, and a mark while it is the slowest.
/// </summary>
internal sealed class RoomPicture : Widget
{
    public RoomPicture(SortingGroup art, Rect part, string? placeName, ManagerRoles role, float width = 428)
    {
        Ribbon slowest = Ribbon.Small("label-slowest", Tone.Red, Palette.Red, minWidth: 84)
            .ShownWhen(() => GameStateQuery.Instance.LowestProducingRole == role);
        var place = new Pill(new Label(placeName ?? "", TextStyles.OnDark)) { Padding = new Edges(37, 0, 14, 0) };
        place.AddChild(new Icon("ui/sym-pin", 20).Pin(Anchor.Left, 18, 0, Anchor.Center));

        // Clipping is square: the frame covers the picture's corners with paper.
        this.Tall(MathF.Round(width * part.Height / part.Width)).Holding(
            new SceneView(art, part).Stretch(),
            new Image("ui/picture-frame").Stretch(),
            place.Pin(Anchor.Top, 0, -8),
            slowest.Pin(Anchor.BottomRight, -18, 6));
    }
}
