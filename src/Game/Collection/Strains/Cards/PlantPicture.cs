namespace Greenstack.Game;

/// <summary>
/// A strain's plant on a screen. It has no size and is placed by the foot of its pot, so that all plants stand level.
/// </summary>
public sealed class PlantPicture : PivotPicture
{
    public PlantPicture(float zoom) => Zoom = zoom;

    public bool IsGrey { get; set; }

    /// <summary>Its opacity while it is grey.</summary>
    public float GreyAlpha { get; init; } = 1;

    protected override void Draw(DrawList list)
    {
        if (ShownSprite is { } plant)
            list.Add(IsGrey ? plant.Grey : plant, LocalToWorld, new Color(Color, IsGrey ? GreyAlpha : 1));
    }
}
