namespace Greenstack.Game;

/// <summary>A room at work in a frame, with the name of its location on the upper edge.</summary>
internal sealed class RoomPicture : Widget
{
    public RoomPicture(SceneView view, string? locationName)
    {
        var place = new Pill(new Label(locationName ?? "", TextStyles.OnDark)) { Padding = new Edges(37, 0, 14, 0) };
        place.AddChild(new Icon("ui/sym-pin", 20).Pin(Anchor.Left, 18, 0, Anchor.Center));

        // Clipping is square: the frame covers the picture's corners with paper.
        this.Tall(218).Holding(view.Stretch(), new Image("ui/picture-frame").Stretch(), place.Pin(Anchor.Top, 0, -8));
    }
}
