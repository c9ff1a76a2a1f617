namespace Greenstack.Game;

/// <summary>A plain rectangle of one colour.</summary>
public sealed class ColorFill : Image
{
    public ColorFill(Color color)
        : base(Sprite.White)
    {
        Color = color;
        KeepsProportions = false;
    }
}
