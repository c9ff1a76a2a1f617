namespace Greenstack.Tests;

/// <summary>
/// Base of tests that spend in the grow room by finger. Nothing is earned in the meantime, so balances are exact.
/// </summary>
public abstract class SpendingTest : GrowRoomTest
{
    protected SpendingTest()
    {
        Defaults.DispensaryCustomerRate = 0;
        Game.Run(0.2);
    }

    protected double Cash { get => Home.CountryState.Cash; set => Home.CountryState._SetCash(value); }

    protected static string? Message => OverlayMessageManager.Required.ShownText;

    protected static DraggableCamera View => GameScene.Required.DraggableCamera;

    protected static GrowRoomExpandUI Roof => GrowRoomExpandUI.Required;

    protected static PopupController Popups => PopupController.Required;

    /// <summary>Scrolls to a button of the shop, and returns its position on the screen.</summary>
    protected Vector2 Reach(Widget button)
    {
        Game.Step();
        View.Owner.Y = button.WorldPosition.Y;
        View.ConstrainToBounds(immediate: true);
        Game.Run(0.3, frame: 0.1);
        return button.ScreenRect.Center;
    }

    protected void Press(Widget button)
    {
        Reach(button);
        Game.World.Tap(button);
    }

    /// <summary>Taps a button of a screen, or at the top of the shop, once everything has stopped moving.</summary>
    protected void Tap(string name)
    {
        Game.Run(0.6, frame: 0.1);
        Game.World.Tap(name);
    }
}
