namespace Greenstack.Game;

/// <summary>Shows a picture from the web on an <see cref="Image"/>, and a turning placeholder until it has loaded.</summary>
public sealed class RemoteImageLoader(Image image) : BaseComponent
{
    private const double DownloadTimeout = 30;

    private Sprite? downloaded;

    public string? Url { get; set; }

    /// <summary>Shown while loading, and kept if that fails.</summary>
    public Sprite? DefaultSprite { get; set; }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float LoadingSpinSpeed { get; set; }

    public bool IsLoading { get; private set; }

    /// <summary>Gives the image a new loader in place of any it has. The download starts on the loader's first frame.</summary>
    public static RemoteImageLoader AddToImage(Image image, string? url)
    {
        image.Find<RemoteImageLoader>()?.DestroyNow();
        image.Sprite = AssetManager.FindSprite("UI_Body_Loading");
        return image.Add(new RemoteImageLoader(image) { Url = url, DefaultSprite = image.Sprite, LoadingSpinSpeed = -20 });
    }

    public void Refresh()
    {
        StopAllRoutines();
        ShowDefault();
        IsLoading = !string.IsNullOrEmpty(Url);
        if (IsLoading)
            StartRoutine(Download(Url ?? ""));
    }

    protected override void OnStart() => Refresh();

    protected override void OnEnable()
    {
        // The download's routine ended when the image was switched off.
        if (IsLoading)
            Refresh();
    }

    protected override void OnUpdate() =>
        image.Rotation = IsLoading ? image.Rotation + (LoadingSpinSpeed * FrameTime.SmoothDelta) : 0;

    protected override void OnDestroy() => ShowDefault();

    private void ShowDefault()
    {
        image.Sprite = DefaultSprite;
        downloaded?.Region?.Page.Release();
        downloaded = null;
    }

    private IEnumerator<Wait> Download(string url)
    {
        WebRequest request = Web.Current.Get(url, DownloadTimeout);
        yield return request.UntilDone();
        downloaded = request.Error is null ? PictureFile.Decode(url, request.Body) : null;
        image.Sprite = downloaded ?? DefaultSprite;
        IsLoading = false;
    }
}
