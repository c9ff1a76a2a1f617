namespace Greenstack.Game;

/// <summary>The shield that carries the level of a strain or a manager.</summary>
public sealed class LevelPlate : Image
{
    public LevelPlate(float zoom = 1)
        : base("cards/level-plate")
    {
        Zoom = zoom;
        Label = AddChild(new UILabel(new TextStyle { Size = 14 }).Pin(Anchor.Center, 0, -2));
    }

    public UILabel Label { get; }
}
