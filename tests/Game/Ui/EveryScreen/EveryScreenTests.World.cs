namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes WorldScreens => new()
    {
    };
}
