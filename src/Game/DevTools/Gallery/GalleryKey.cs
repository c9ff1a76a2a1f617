namespace Greenstack.Game;

/// <summary>Opens and closes the <see cref="Gallery"/> with F1, over any scene. While closed, it costs nothing.</summary>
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

        // This was installed before the game's managers, so it gets the back key first.
        if (gallery.OrNull() is { } open && InputState.Current.Take(Key.Escape))
            open.GoBack();
    }
}
