/*
 * Adds up the value of buds the player taps from the first plot and advances once the total
 * reaches the required amount. The plot's event feeds the total between OnEnable and OnDisable,
 * while Play reads it in every frame to choose what to show. Enabling the step again doesn't reset
 * the total.
 */
namespace Greenstack.Game;

/// <summary>The player taps buds out of the first table until a bar is full.</summary>
public sealed class TapTableStep : TutorialBaseStep<BaseGameTutorialController>
{
    private const double SecondsAPlant = 1.8;

    private double m_coinsCollected;
    private bool m_firstTouch = true;

    private Icon Basket => field ??= new Icon("icons/basket", 40);

    /// <summary>
    /// Kept as one instance, because the stage compares exhibits between frames and would restart
    /// the zoom-in for a new one.
    /// </summary>
    private Widget ElementProgressBar => field ??= BuildBar();

    private static double Required => DefaultSettings.TutorialCollectRequirement;

    protected override void OnDisable() => GameScene?.FindPlot(1)?.OnBudProduced -= FirstPlot_OnBudProduced;

    protected override void OnEnable()
    {
        base.OnEnable();
        FirstPlot.OnBudProduced += FirstPlot_OnBudProduced;
    }

    protected override void Play()
    {
        if (!Begin(AtFirstTable))
            return;

        Rect tapArea = OnScreen(FirstPlot.Owner, TableLayout.Area.Shrink(8));
        // Turns false for good once a lone touch lies inside the lit area. Until then the pointer
        // rests on plant 1, and neither the advisor nor the bar shows.
        m_firstTouch &= InputState.Current.Touches is not [Touch touch] || !tapArea.Contains(touch.Position);
        int plant = m_firstTouch ? 1 : (int)(FrameTime.RealNow / SecondsAPlant % TableLayout.PlantCount);
        Stage.Light(tapArea);
        Stage.PointAt(OnScreen(FirstPlot.Owner, Rect.Around(TableLayout.Plant(plant) + new Vector2(0, 20), new Vector2(20))));
        if (!m_firstTouch)
        {
            SetAnim(Wendrick, Humor.Default, "tutorial-base-step5");
            Stage.Exhibit(ElementProgressBar.At(tapArea.Center.X, Screen.Height - tapArea.Top - 26, Anchor.Bottom));
        }

        if (m_coinsCollected >= Required)
            AdvanceTutorial();
    }

    private void FirstPlot_OnBudProduced(bool wasTapped, double productionValue)
    {
        if (!wasTapped)
            return;
        m_coinsCollected += productionValue;
        // Ends a punch still running, so that quick taps don't pile up their zoom.
        Basket.KillTweens(complete: true);
        Basket.PunchZoom(0.15f, 0.2f);
    }

    private Panel BuildBar() => new Panel { Width = 370 }.Holding(new Row { Gap = 12 }.Holding(
        Basket,
        new Bar(Tone.Gold, () => (float)(m_coinsCollected / Required)).Flexible(),
        new NumberLabel(() => Math.Floor(m_coinsCollected), got => $"{got}/{Math.Floor(Required)}", TextStyles.Heading)
            .Wide(72)));
}
