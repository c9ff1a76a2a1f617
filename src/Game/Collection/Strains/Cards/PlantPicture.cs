namespace Greenstack.Game;

/// <summary>A strain's plant on a screen. It has no size: its place is the foot of the pot, so all plants stand alike.</summary>
public sealed class PlantPicture : PivotPicture
{
    public PlantPicture(float zoom) => Zoom = zoom;

    public bool IsGrey { get; set; }

    /// <summary>How much is seen of it while it is grey.</summary>
    public float GreyAlpha { get; init; } = 1;

    protected override void Draw(DrawList list)
    {
        if (ShownSprite is { } plant)
            list.Add(IsGrey ? plant.Grey : plant, LocalToWorld, new Color(Color, IsGrey ? GreyAlpha : 1));
    }
}
