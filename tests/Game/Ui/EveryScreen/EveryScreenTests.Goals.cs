namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes GoalsScreens => new()
    {
    };
}
