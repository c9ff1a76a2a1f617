/*
 * Covers the hiring screen with a shade and a window that shows who leaves and who comes. It is
 * built once, and each Ask fills it with a new pair and makes it active. It does not close itself:
 * both answers only run the callbacks, and their owner must set Active to false. The shade counts
 * as a no, like the keep button.
 */
namespace Greenstack.Game;

/// <summary>Asks, on the hiring screen, whether a manager who is still at work should make way for another.</summary>
internal sealed class ReplaceManagerQuestion : Widget
{
    private readonly Person leaving = new();
    private readonly Person coming = new();
    private readonly NumberLabel ConfirmHireLabel;
    private readonly TextButton keep;
    private readonly Window window;
    /// <summary>
    /// Read by the label's two callbacks. Until the first Ask it is null, and the time counts as 0.
    /// </summary>
    private ManagerLocationState? present;

    public ReplaceManagerQuestion(Action onConfirm, Action onCancel)
    {
        // Rounding up turns 12.3 seconds into 13, so 0 appears only when no time is left.
        ConfirmHireLabel = new NumberLabel(() => Math.Ceiling(present?.ActiveTimeLeft ?? 0), Question, TextStyles.Body)
        {
            Wrap = true,
        };
        // Silent because the cancel callback plays the popup's hide sound itself.
        keep = new TextButton(Tone.Violet, "label-keep-manager", onCancel) { TextSize = 17, ClickSound = null };
        window = new Window(WindowFrame.Medium, "popup-replaceChamp-title")
        {
            HasCloseButton = false,
            Children =
            [
                new Row { Justify = Alignment.Center, Children = [leaving, new Icon("ui/sym-arrow-right", 50), coming] },
                ConfirmHireLabel,
                new Row { Gap = 12 }.Holding(
                    keep.Tall(54).Flexible(),
                    new TextButton(Tone.Green, "label-change-manager", onConfirm).Tall(54).Flexible()),
            ],
        };
        var shade = new Button(onCancel) { Sprite = Sprite.White, Color = Palette.Shade, KeepsProportions = false };
        // Keeps the shade at full size while pressed, as shrinking would uncover the screen's
        // edges.
        shade.PressedZoom = 1;
        this.Stretch().Holding(shade.Stretch(), window);
    }

    public void Ask(ManagerLocationState atWork, ManagerLocationState successor)
    {
        present = atWork;
        leaving.Show(atWork);
        coming.Show(successor);
        keep.Caption.SetText("label-keep-manager", atWork.Setting?.Name);
        // The sentence holds the name as well as the time, so it must be rebuilt for a new pair
        // even if the seconds are the same. This needs the present manager set above.
        ConfirmHireLabel.Reformat();
        Active = true;
        window.TweenZoom(1, 0.2f).From(0.9f).Eased(Ease.OutBack).Unscaled();
    }

    private string Question(double secondsLeft) =>
        LocalizationController.Format("popup-replaceChamp", present?.Setting?.Name, AbilityTexts.Time(secondsLeft));

    private sealed class Person : Widget
    {
        private readonly ManagerIcon portrait = new(1.5f);
        private readonly UILabel name = new(TextStyles.Name);

        public Person() => this.Sized(124, 132).Holding(portrait.CenterAt(62, 52), name.CenterAt(62, 120).Wide(124));

        public void Show(ManagerLocationState manager)
        {
            portrait.ManagerKey = manager.ManagerKey;
            portrait.Refresh();
            name.text = manager.Setting?.Name;
        }
    }
}
