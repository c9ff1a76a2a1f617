namespace Greenstack.Game;

/// <summary>Asks whether to close the game.</summary>
public sealed class PopupQuitGame : BasePopup
{
    /// <summary>The key that brought up the question also closes it, even in a tutorial.</summary>
    public PopupQuitGame() => StaysForTutorials = false;

    private static bool IsUnsaved => GameStateSaveManager.Instance.IsFailing;

    /// <summary>0 unless the player has joined an event that is still running.</summary>
    private static long EventTimeLeft => EventManager.ActivePlayerEvent?.TimeRemaining ?? 0;

    public void ConfirmQuit() => World.RequestQuit();

    protected override Widget Build() => new Window(WindowFrame.Small)
    {
        Width = 360,
        Gap = 4,
        Children =
        [
            new Icon("icons/quit", 94).Tall(108),
            new UILocSheet("popup-quit-title", TextStyles.Heading),
            new UILocSheet("popup-quit-description", TextStyles.OnPaper(16)) { Wrap = true }.ShownWhen(() => !IsUnsaved),
            new CountdownLabel(static () => EventTimeLeft, TextStyles.OnPaper(14))
            {
                ReadableParts = 2,
                TextID = "popup-quit-event",
                Wrap = true,
                VisibleWhen = static () => EventTimeLeft > 0 && !IsUnsaved,
            },
            new UILocSheet("popup-quit-unsaved", TextStyles.OnPaper(16) with { Color = Palette.LossText }) { Wrap = true }
                .ShownWhen(() => IsUnsaved),
            new Row
            {
                Gap = 12,
                Padding = new Edges(0, 13, 0, 9),
                Children =
                [
                    new TextButton(Tone.Red, "popup-quit-confirm", ConfirmQuit).Tall(58).Flexible(),
                    new TextButton(Tone.Green, "popup-quit-stay").Tall(58).Flexible().With(new HidePopupButton()),
                ],
            },
        ],
    };
}
