/*
 * Drives the planting of the first table, with Play choosing afresh on each call what to show. An
 * assigned FirstPlot wins over everything else and runs down the closing delay, an open strain
 * picker comes next, and the plot itself is pointed at when Begin reports it in view. Nothing is
 * remembered between the stages, so closing the picker without choosing leads back to the plot.
 */
namespace Greenstack.Game;

/// <summary>The player plants the first table.</summary>
public sealed class AssignTableStep : TutorialBaseStep<BaseGameTutorialController>
{
    private float m_waituntilNextTuto = 1.5f;

    /// <summary>
    /// Built on first use and then kept, so repeated calls exhibit one widget and the strain shown
    /// is the one found at that moment.
    /// </summary>
    private Widget Card => field ??= BuildCard();

    protected override void Play()
    {
        bool isInView = Begin(AtFirstTable);
        if (FirstPlot.IsAssigned)
            Admire();
        else if (TopScreen is PopupPickStrainForPlot picker)
            PopupOpened(picker);
        else if (isInView)
            PointingToPlot();
    }

    private static Widget BuildCard()
    {
        var card = new StrainCard(1.08f) { Rotation = -7 };
        // The sine keeps the offset between -4 and 4, with a full swing whenever RealNow grows by
        // about 3.14.
        card.OnRefresh = () => card.Offset = new Vector2(0, 4 * (float)Math.Sin(FrameTime.RealNow * 2));
        if (new PickUnlockedStrainList().GetDataItems() is [var first, ..])
            card.Present(first);
        return new Widget().CenterAt(392, 806).Holding(
            card,
            new Twinkle(22).Pin(Anchor.Center, -86, -56),
            new Twinkle(15).Pin(Anchor.Center, 88, -70),
            new Twinkle(18).Pin(Anchor.Center, 84, 58));
    }

    private void PointingToPlot()
    {
        FirstPlot.PBB.Button.Interactable = true;
        SetAnim(Wendrick, Humor.Default, "tutorial-base-step3_01");
        Stage.Exhibit(Card);
        Stage.Light(RowOf(FirstPlot));
        Stage.PointAt(FirstPlot.PBB.Button.ScreenRect);
    }

    private static void PopupOpened(PopupPickStrainForPlot picker)
    {
        // Without a row in the picker nothing is lit or pointed at, and the next Play looks again.
        if (picker.Owner.FindBelow<PickStrainListItem>() is not { Owner: Widget row } first)
            return;
        Stage.PointAt(first.SelectButton, on: row);

        // Includes the ribbon on its upper edge.
        Stage.Light(row.ScreenRect.Grow(new Edges(0, 10, 0, 0)));
    }

    private void Admire()
    {
        // Input is blocked only while no screen is on top, but the delay runs down either way.
        if (TopScreen is null)
            Stage.Block();
        m_waituntilNextTuto -= FrameTime.Delta;
        if (m_waituntilNextTuto < 0)
            AdvanceTutorial();
    }
}
