namespace Greenstack.Game;

/// <summary>Sends the player of an outdated build to the store. It can't be closed.</summary>
public sealed class PopupForceUpgrade : BasePopup
{
    private readonly AtlasHold art = SpriteCatalog.Current.Hold("ui/stage-day", "outdoor", "outdoor/skyline-1");

    public PopupForceUpgrade()
    {
        TapAnywhereToHide = false;
        BlocksPlay = true;
    }

    public static Version? MinRequiredVersion => Game.CheckForceUpgrade.MinRequiredVersion;

    public void CheckForceUpgrade()
    {
        if (!DeviceStateManager.IsConnectedToInternet)
            return;
        Log.Warning($"Forcing upgrade to version: {MinRequiredVersion}, installed: {BuildInfoManager.Version}");
        AnalyticsManager.Send("force_upgrade");
    }

    public void OkPressed() => SystemBrowser.OpenOrApologise(DefaultSettings.AndroidAppStoreUrl);

    protected override Widget Build() => new Window(WindowFrame.Large, "popup-force-upgrade-title")
    {
        Width = 420,
        HasCloseButton = false,
        Children =
        [
            BuildPicture(),
            new UILocSheet("popup-force-upgrade-description", TextStyles.Body with { Size = 16 })
            {
                Wrap = true,
                Padding = new Edges(4, 14, 4, 4),
            },
            new TextButton(Tone.Green, "preload-update", OkPressed) { TextSize = 22, Height = 60 },
        ],
    };

    protected override void OnStart() => CheckForceUpgrade();

    protected override void OnDestroy() => art.Dispose();

    private static Image BuildPicture()
    {
        Image van = new Image("outdoor/van").Wide(202).At(158, 186, Anchor.Bottom);
        van.OnRefresh = () => van.Offset = new Vector2(0, (float)Math.Sin(FrameTime.RealNow * 9));

        Ribbon version = Ribbon.Best(null).Pin(Anchor.Bottom, handle: Anchor.Center);
        version.Caption.text = $"{MinRequiredVersion}";

        return new Image(Stage.Day).Tall(190).Holding(
            new Image("outdoor/cloud-2").Wide(64).CenterAt(64, 32),
            new Image("outdoor/cloud-1").Wide(82).CenterAt(304, 42),
            new Image("outdoor/skyline-1").Wide(364).Pin(Anchor.Top, 0, 151, Anchor.Bottom),
            new Image("outdoor/stage-road").Pin(Anchor.Bottom, 0, -1.5f),
            van,
            version);
    }
}
