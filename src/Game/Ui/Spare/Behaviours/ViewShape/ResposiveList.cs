namespace Greenstack.Game;

/// <summary>Sizes its widget by the view's proportions. The last entry that matches exactly applies.</summary>
public class ResposiveList : WidgetBehaviour
{
    public Vector2[] aspectRatios = [];
    public Vector2[] sizes = [];

    // The view never changes its shape, so once is enough.
    protected override void OnStart()
    {
        foreach ((Vector2 ratio, Vector2 size) in aspectRatios.Zip(sizes))
        {
            if (ratio.Y > 0 && ratio.X / ratio.Y == DeviceStateManager.AspectRatio)
                Widget.Sized(size.X, size.Y);
        }
    }
}
