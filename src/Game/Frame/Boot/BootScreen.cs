/*
 * Draws the boot's state and sends the player's choices back to the PreloaderScene. The widgets
 * pull what they show through delegates, so the boot changes its own properties and never calls
 * this screen. Whether Error is null decides between the progress column and the error panel, so
 * just one of them shows.
 */
namespace Greenstack.Game;

/// <summary>What the player sees of the boot: the bar, the step's message and, when a step fails, the way out.</summary>
public sealed class BootScreen : Canvas
{
    private static readonly Color Night = new(38, 28, 74);
    private static readonly Color Dusk = new(84, 74, 120);
    private static readonly Color Leaf = new(95, 208, 53);

    private readonly PreloaderScene boot;

    public BootScreen(PreloaderScene boot)
    {
        // Must come before the building methods, which read the field; the error panel binds its
        // buttons to methods of this object straight away.
        this.boot = boot;
        this.Holding(
            Fill(Night).Stretch(),
            new Image("brand/logo").CenterAt(270, 300),
            BuildProgress().ShownWhen(() => boot.Error is null).CenterAt(270, 760),
            BuildErrorPanel().ShownWhen(() => boot.Error is not null).CenterAt(270, 720),
            new Label(() => boot.PlayerIDText).Pin(Anchor.BottomLeft, 12, -8),
            new Label(PreloaderScene.VersionText).Pin(Anchor.BottomRight, -12, -8));
    }

    /// <summary>
    /// Tints a white sprite and lets it stretch to any shape, which serves for the background as
    /// well as the bar.
    /// </summary>
    private static Image Fill(Color color) => new(Sprite.White) { Color = color, KeepsProportions = false };

    private static Label Text(string key) => new(() => LocalizationController.Format(key)) { Wrap = true };

    /// <summary>
    /// The key serves as both the button's name and its text, so the name stays the same in every
    /// language.
    /// </summary>
    private static Button Choice(string key, Action onClick) =>
        new Button(onClick) { Name = key, Sprite = Sprite.White, Color = Dusk, KeepsProportions = false }
            .Sized(300, 56)
            .Holding(Text(key).Stretch());

    private Column BuildProgress()
    {
        Image bar = Fill(Leaf).Stretch();
        // The green bar spans the whole 420 wide track, and only its fill follows the progress.
        bar.FillSource = () => boot.ProgressBarProgress;
        return new Column
        {
            Gap = 12,
            Children = [Fill(Dusk).Sized(420, 28).Holding(bar), new Label(() => boot.ProgressText).Sized(420, 32)],
        };
    }

    private Column BuildErrorPanel() => new()
    {
        Name = "ErrorRoot",
        Gap = 12,
        Children =
        [
            new Label(() => LocalizationController.Format(boot.CanStartAnew ? "preload-save-unreadable" : "preload-error"))
            {
                Wrap = true,
                Width = 440,
            },
            Choice("preload-retry", boot.RetryPressed),
            Choice("preload-update", boot.GotoUpdateURL),
            Choice("preload-start-anew", boot.StartAnewPressed).ShownWhen(() => boot.CanStartAnew),
        ],
    };
}
