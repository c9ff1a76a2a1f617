namespace Greenstack.Game;

/// <summary>A strain's plant on a screen. It has no size: its place is the foot of the pot, so all plants stand alike.</summary>
public sealed class PlantPicture : Widget
{
    /// <summary>Beyond this the grow room's picture looks blurred.</summary>
    private const float LargestPlainZoom = 1.5f;

    private Sprite? closeUp;

    public PlantPicture(float zoom) => Zoom = zoom;

    public Sprite? Sprite
    {
        get;
        set
        {
            field = value;
            closeUp = value is null ? null : SpriteCatalog.Current.Find($"{value.Name}-close-up");
        }
    }

    public bool IsGrey { get; set; }

    /// <summary>How much is seen of it while it is grey.</summary>
    public float GreyAlpha { get; init; } = 1;

    protected override void Draw(DrawList list)
    {
        // Asking for the close-up's pixels loads them; until they have come, the plain picture stands in.
        bool isLarge = (ToWorld(Vector2.UnitY) - WorldPosition).Length() > LargestPlainZoom;
        if ((isLarge && closeUp?.Region is not null ? closeUp : Sprite) is { } plant)
            list.Add(IsGrey ? plant.Grey : plant, LocalToWorld, new Color(Color.White, IsGrey ? GreyAlpha : 1));
    }
}
