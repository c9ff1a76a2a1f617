/*
 * Prepares the template screens and a message of 2,999 characters, which must still fit, and names
 * PopupForceUpgrade as a screen that Escape must leave open.
 */
namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes FrameScreens => new()
    {
        [nameof(CraftTablePrototype)] = _ => TemplateKitTests.OpenCraftTable(),
        [nameof(ItemUnlocked)] = _ => TemplateKitTests.OpenItemUnlocked(),
        [nameof(ManagerDetailsPrototype)] = _ => TemplateKitTests.OpenManagerDetails(),
        [nameof(PopupMessage)] = _ => PopupMessage.Show("A long letter", string.Join(' ', Enumerable.Repeat("and so on", 300))),
        Unclosable = [nameof(PopupForceUpgrade)],
    };
}
