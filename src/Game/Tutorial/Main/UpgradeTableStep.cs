namespace Greenstack.Game;

/// <summary>With a little cash from Wendrick, the player levels the first table to its first milestone.</summary>
public sealed class UpgradeTableStep : TutorialBaseStep<BaseGameTutorialController>
{
    private const int TargetLevel = 10;
    private const double Gift = 100;

    private static readonly Line[] Lines = [new(Wendrick, Humor.Happy, "tutorial-base-step9")];

    protected override void PostStart() => CountryState._SetCash(Gift);

    protected override void Play()
    {
        PlotState plot = FirstPlot.PlotState;
        if ((!HasBegun && CountryState.Cash < plot.GetUpgradePriceForNextLevels(TargetLevel - plot.Level))
            || !Begin(AtFirstTable))
            return;

        Button button = FirstPlot.PUB.Button;
        button.Interactable = plot.Level < TargetLevel;
        if (button.Interactable)
        {
            SetAnim(Wendrick, Humor.Happy, "tutorial-base-step8");
            Stage.Light(RowOf(FirstPlot));
            Stage.PointAt(button.ScreenRect);
            return;
        }

        // The card that names the bonus takes the advisor's place, so the advisor waits for it to go.
        if (ToastManager.Required.ActiveToastObjects.Count > 0)
        {
            Stage.Block();
            return;
        }

        Stage.Light(button.ScreenRect.Grow(new Edges(0, 30, 0, 0)));
        if (Tell(Lines))
            AdvanceTutorial();
    }
}
