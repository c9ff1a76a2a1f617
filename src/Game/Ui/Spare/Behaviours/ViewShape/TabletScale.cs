namespace Greenstack.Game;

/// <summary>Gives its object another scale on a wide view.</summary>
public sealed class TabletScale : TabletVariant
{
    public float ScaleIfTablet { get; set; }

    public float DefaultScale { get; set; } = 1;

    protected override void OnStart() => Owner.Zoom = IsTablet ? ScaleIfTablet : DefaultScale;
}
