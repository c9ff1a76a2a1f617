namespace Greenstack.Game;

/// <summary>Opens and closes the <see cref="Gallery"/> at F1, over whatever scene runs. Closed, it costs nothing.</summary>
public sealed class GalleryKey : Component
{
    private Gallery? gallery;

    public static GalleryKey Install() => World.Current.Root.AddChildWith(new GalleryKey());

    public void Toggle()
    {
        if (gallery.OrNull() is { } open)
            open.Destroy();
        else
            gallery = Owner.AddChild(new Gallery());
    }

    protected override void OnUpdate()
    {
        if (InputState.Current.WentDown(Key.F1))
            Toggle();
    }
}
