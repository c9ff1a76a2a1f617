namespace Greenstack.Game;

/// <summary>A strain's plant on a screen. It has no size: its place is the foot of the pot, so all plants stand alike.</summary>
public sealed class PlantPicture : Widget
{
    public PlantPicture(float zoom) => Zoom = zoom;

    public Sprite? Sprite { get; set; }

    public bool IsGrey { get; set; }

    protected override void Draw(DrawList list)
    {
        if (Sprite is { } plant)
            list.Add(IsGrey ? plant.Grey : plant, LocalToWorld, Color.White);
    }
}
