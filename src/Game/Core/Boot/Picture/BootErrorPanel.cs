/*
 * Builds the error window once, in its constructor, from the state the boot is in at that moment.
 * WordingFor picks icon, title and text, and the buttons hand each press to PreloaderScene, which
 * opens the update page, reboots or gives up the save. A connection that returns later doesn't
 * change a panel that is already showing.
 */
namespace Greenstack.Game;

/// <summary>Says why the boot has stopped, and offers ways to go on.</summary>
public sealed class BootErrorPanel : Widget
{
    private const float OpenSeconds = 0.2f;

    private static readonly Wording Offline = new("icons/offline", "preload-offline-title", "preload-offline");
    private static readonly Wording NoAnswer = new("icons/world-alert", "preload-server-title", "preload-server");
    private static readonly Wording NoDownload = new("icons/parcel", "preload-download-title", "preload-download");
    private static readonly Wording Unreadable = new("icons/shield", "preload-save-title", "preload-save-unreadable");

    public BootErrorPanel(PreloaderScene boot)
    {
        Wording wording = WordingFor(boot);
        var window = new Window(WindowFrame.Medium, wording.TitleKey)
        {
            HasCloseButton = false,
            Padding = new Edges(26, 64, 26, 42),
            Children =
            [
                new Icon(wording.Icon, 100).Tall(108),
                new UILocSheet(wording.TextKey) { Wrap = true, Padding = new Edges(4, 0, 4, 12) },
                new Label(boot.CanStartAnew ? DataFolder.Current.Path : "", TextStyles.Footnote)
                {
                    Active = boot.CanStartAnew,
                    Wrap = true,
                    Padding = new Edges(0, 0, 0, 10),
                },
                new Row
                {
                    Gap = 16,
                    Children =
                    [
                        Choice(Tone.Violet, "preload-update", boot.GotoUpdateURL).Flexible(),
                        Choice(Tone.Green, "preload-retry", boot.RetryPressed, "ui/sym-refresh").Flexible(),
                    ],
                },
            ],
        };
        // Starting anew gives up the save, so this button is offered just when the save can't be
        // read, along with the data folder's path above.
        if (boot.CanStartAnew)
            window.AddChild(Choice(Tone.Red, "preload-start-anew", boot.StartAnewPressed));

        // The shade fills the screen and catches the pointer, so a tap beside the window doesn't
        // reach the boot picture's button.
        var shade = new ColorFill(new Color(Palette.Shade, 0.6f)) { CatchesPointer = true };
        this.Named("ErrorRoot").Stretch().Holding(shade.Stretch(), window);
        this.TweenFade(1, OpenSeconds / 2).From(0);
        window.TweenZoom(1, OpenSeconds).From(0.9f).Eased(Ease.OutBack);
    }

    private static Wording WordingFor(PreloaderScene boot)
    {
        // This comes first because PreloaderScene also checks the save before the connection: an
        // unreadable save is what stopped the boot, even on an offline device.
        if (boot.CanStartAnew)
            return Unreadable;
        if (!DeviceStateManager.IsConnectedToInternet)
            return Offline;
        // With a connection, the error's text decides: SkinError gets the download wording, and
        // any other error counts as a server that didn't answer.
        return boot.Error == RemoteAssetPreloader.SkinError ? NoDownload : NoAnswer;
    }

    private static TextButton Choice(Tone tone, string textKey, Action onClick, string? icon = null) =>
        new(tone, textKey, onClick, icon) { TextSize = 19, Height = 58 };

    private sealed record Wording(string Icon, string TitleKey, string TextKey);
}
