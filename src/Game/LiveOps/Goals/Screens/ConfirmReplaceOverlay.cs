/*
 * Shows a goal and runs the caller's action if the player chooses to watch. Ask fills in the goal
 * and stores the action, Build lays out the window around the same icon and label, and the watch
 * button leads to Confirm. The keep button only closes the popup, so the action doesn't run.
 */
namespace Greenstack.Game;

/// <summary>Asks whether to swap a goal for another by watching a video.</summary>
public sealed class ConfirmReplaceOverlay : BasePopup
{
    /// <summary>
    /// Created with the popup and not in Build, so that Ask can fill them whether or not the window
    /// has been built.
    /// </summary>
    private readonly Icon goalIcon = new(null, 60);
    private readonly UILocSheet ConfirmReplaceLabel = new(null, TextStyles.Name) { Wrap = true, Align = TextAlign.Left };
    private Action? onConfirmed;

    public void Ask(GoalState goal, Action confirmed)
    {
        goalIcon.ShowGoal(goal);
        ConfirmReplaceLabel.SetText("popup-questReplace-wData", goal.Description);
        onConfirmed = confirmed;
        // Ties the popup to a goal that is still unfinished; at a progress of 1 the condition
        // turns false.
        HoldsWhile = () => goal.Progress < 1;
    }

    protected override Widget Build() => new Window(WindowFrame.Medium, "goal-replace-title")
    {
        Gap = 14,
        Children =
        [
            new Panel(Panel.Inset) { MinHeight = 92 }.Holding(
                new Row { Gap = 16 }.Holding(goalIcon, ConfirmReplaceLabel.Flexible())),
            new UILocSheet("goal-replace-text") { Wrap = true, Padding = new Edges(40, 2, 40, 6) },
            new Row
            {
                Gap = 10,
                Children =
                [
                    new TextButton(Tone.Violet, "label-keep").Sized(130, 58).With(new HidePopupButton()),
                    new TextButton(Tone.Blue, "label-watch", Confirm, "ui/sym-ad")
                    {
                        Icon = { Width = 38, Height = 38 },
                        Pays = true,
                    }
                        .Tall(58).Flexible(),
                ],
            },
        ],
    };

    private void Confirm()
    {
        // Hides first, so the popup is already told to close when the action runs.
        Hide();
        onConfirmed?.Invoke();
    }
}
