namespace Greenstack.Game;

/// <summary>The shield that carries the level of a strain or a manager.</summary>
public sealed class LevelPlate : Image
{
    /// <param name="size">1 is its size on a card.</param>
    public LevelPlate(float size = 1)
        : base(size > 2 ? "cards/level-plate-close-up" : "cards/level-plate")
    {
        Width = 38 * size;
        Label = AddChild(new UILabel(new TextStyle { Size = 14 * size }).Pin(Anchor.Center, 0, -2 * size));
    }

    public UILabel Label { get; }
}
