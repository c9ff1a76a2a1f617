/*
 * Checks that an event keeps its strain lists apart: ToggleSort changes only the order that
 * belongs to the current location, from htl to lth, and an event offers neither locked strains nor
 * the collection button.
 */
namespace Greenstack.Tests;

public sealed class StrainsAtEventTests : RulesTest
{
    [Theory]
    [InlineData("1", "lth", "htl", true)]
    [InlineData(SmallDesign.Event, "htl", "lth", false)]
    public void AnEventHasItsOwnSortOrderAndNoLockedStrainsOrCollection(
        string location, string order, string eventOrder, bool isOpen)
    {
        // Guarantees a locked strain, so that an empty list is due to the event.
        State.FindOrCreateStrainState(SmallDesign.Basic).Level = 0;
        State.CurrentLocationId = State.Unlocked(location).LocationId;
        var button = new MainButton("hud/icon-strains", "hud-strains");
        button.Add(new StrainsButtonController(button));

        new Column().Add(new PickUnlockedStrainList()).ToggleSort();

        Assert.Equal((order, eventOrder), (State.StrainSortOrder, State.EventStrainSortOrder));
        Assert.Equal(isOpen, new PickLockedStrainList().GetDataItems().Count > 0);
        Assert.Equal(isOpen, button.IsEnabled);
    }
}
