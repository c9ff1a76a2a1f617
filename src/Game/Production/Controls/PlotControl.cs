namespace Greenstack.Game;

/// <summary>
/// Base of the buttons at the right end of a table. Their widgets read the records while they are in sight, and don't listen to
/// events. So a table that is off the screen costs nothing, however often the cash changes.
/// </summary>
public abstract class PlotControl(PlotComponent plot) : BaseComponent
{
    private const float ButtonWidth = 84;
    private const float ButtonHeight = 50;

    public PlotComponent Plot => plot;

    /// <summary>Its middle is the middle of the button.</summary>
    protected WorldCanvas Canvas { get; } = new(100, 110) { Position = new Vector2(ShopLayout.ControlsX, 66) };

    /// <summary>The current press, or the one that is just ending, is a scroll.</summary>
    protected static bool IsScrollPress => TouchController.DidScrollLastTouch;

    protected override void OnAttach() => Owner.AddChild(Canvas);

    /// <summary>Gives the button its size and place.</summary>
    protected T Mount<T>(T button)
        where T : Button
    {
        button.TouchMargin = 4;
        return Canvas.AddChild(button.Sized(ButtonWidth, ButtonHeight).Pin(Anchor.Center));
    }
}
