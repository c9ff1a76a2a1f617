namespace Greenstack.Tests;

public sealed partial class EveryScreenTests
{
    private static ScreenNotes SocialScreens => new()
    {
        Unclosable = [nameof(PopupMustBeOnline)],
    };
}
