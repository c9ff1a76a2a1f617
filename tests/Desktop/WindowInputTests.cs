/*
 * Feeds SDL events to WindowInput and checks what the game sees of them in InputState. Take and
 * Type only collect; a step of the world then publishes one frame's worth, so the order of events
 * and steps is part of what is tested. Window pixels count from the top left and view units from
 * the bottom left, and the tests convert between them with the fit set in the constructor.
 */
using Greenstack.Desktop;

namespace Greenstack.Tests;

public sealed class WindowInputTests : WorldTest
{
    private readonly WindowInput input;

    // Two pixels per unit, with 100 pixels of surround on the left and right.
    public WindowInputTests() => input = new WindowInput(InputState.Current) { Fit = new ViewFit(1280, 1920) };

    [Fact]
    public void AClickWithinOneFrameBeginsAndEndsWhereItPointedInTheView()
    {
        // Pixel 300, 20 becomes (300 - 100) / 2 = 100 across and 960 - 20 / 2 = 950 up.
        input.Take(Mouse(SdlEventType.MouseButtonDown, 300, 20));
        input.Take(Mouse(SdlEventType.MouseButtonUp, 300, 20));

        Assert.Equal([(TouchPhase.Began, new Vector2(100, 950))], NextTouches());
        // The release came before the first step but is held back for the second, or the game
        // would miss the press.
        Assert.Equal([(TouchPhase.Ended, new Vector2(100, 950))], NextTouches());
        Assert.Empty(NextTouches());
    }

    [Fact]
    public void APressBesideTheViewIsIgnoredButADragMayEndThere()
    {
        // Pixel 50 lies in the surround, which ends at 100. The release inside has no press to
        // belong to, so it is dropped as well.
        input.Take(Mouse(SdlEventType.MouseButtonDown, 50, 20));
        input.Take(Mouse(SdlEventType.MouseButtonUp, 300, 20));
        Assert.Empty(NextTouches());

        input.Take(Mouse(SdlEventType.MouseButtonDown, 300, 20));
        input.Take(Mouse(SdlEventType.MouseButtonUp, 50, 20));
        // Passes over the frame in which the touch begins.
        NextTouches();
        // The end is not clamped to the view: (50 - 100) / 2 = -25.
        Assert.Equal([(TouchPhase.Ended, new Vector2(-25, 950))], NextTouches());
    }

    [Theory]
    [InlineData(SdlEventType.MouseButtonDown, SdlEventType.MouseButtonUp)]
    [InlineData(SdlEventType.FingerDown, SdlEventType.FingerUp)]
    public void LosingTheFocusCancelsAPress(object down, object up)
    {
        input.Take(Press((SdlEventType)down));
        NextTouches();

        input.Take(new SdlEvent { Type = SdlEventType.Window, WindowChange = SdlEvent.FocusLost });
        // The late release finds no press to end, which is why the second look below is empty.
        input.Take(Press((SdlEventType)up));

        Assert.Equal([(TouchPhase.Cancelled, new Vector2(270, 720))], NextTouches());
        Assert.Empty(NextTouches());

        // Relies on the mouse events coming before the finger events in the enum. Both kinds point
        // at the same spot, as 0.5 * 1280 = 640 and 0.25 * 1920 = 480, which is (270, 720) in the
        // view. The finger's number needs more than 32 bits.
        static SdlEvent Press(SdlEventType type) => type < SdlEventType.FingerDown
            ? Mouse(type, 640, 480)
            : new SdlEvent { Type = type, Finger = 1L << 40, FingerX = 0.5f, FingerY = 0.25f };
    }

    [Fact]
    public void AFingerIsOneTouchThoughItIsAlsoReportedAsAMouse()
    {
        // Zero is a valid finger number, so it can't serve as a mark for no finger.
        input.Take(new SdlEvent { Type = SdlEventType.FingerDown, Finger = 0, FingerX = 0.5f, FingerY = 0.25f });
        // The mouse number marks this press as made from a touch; taken at face value, it would
        // add a second touch.
        input.Take(Mouse(SdlEventType.MouseButtonDown, 640, 480) with { Mouse = SdlEvent.TouchMouse });

        Assert.Equal([(TouchPhase.Began, new Vector2(270, 720))], NextTouches());
        Assert.Equal([(TouchPhase.Stationary, new Vector2(270, 720))], NextTouches());
    }

    [Theory]
    [InlineData('\b', Key.Backspace, 2)]
    [InlineData('\e', Key.Escape, 1)]
    public void OnlyEditingKeysRepeat(char code, Key key, int times)
    {
        input.Take(new SdlEvent { Type = SdlEventType.KeyDown, KeyCode = code });
        input.Take(new SdlEvent { Type = SdlEventType.KeyDown, KeyCode = code, KeyRepeat = 1 });
        // The same key also arrives as text, and such control characters must not end up in
        // TypedText.
        input.Type(code);
        Step();

        Assert.Equal(Enumerable.Repeat(key, times), InputState.Current.Keys);
        Assert.Empty(InputState.Current.TypedText);
    }

    /// <summary>
    /// AltGr contains the bit of Control, 0x0040, together with 0x0200. Control alone holds the
    /// text back, but the two together must let it through.
    /// </summary>
    [Theory]
    [InlineData(0x0040, 'м', "")] // Control
    [InlineData(0x0240, '@', "@")] // AltGr on Windows
    [InlineData(0x0001, 'V', "V")] // Shift
    public void ACommandTypesNothing(int modifiers, char character, string typed)
    {
        // The key goes first because its modifiers decide what becomes of the text that follows.
        input.Take(new SdlEvent { Type = SdlEventType.KeyDown, KeyCode = character, KeyModifiers = (ushort)modifiers });
        input.Type(character);
        Step();

        Assert.Equal(typed, InputState.Current.TypedText);
    }

    private static SdlEvent Mouse(SdlEventType type, int x, int y) =>
        new() { Type = type, MouseButton = SdlEvent.LeftButton, MouseX = x, MouseY = y };

    /// <summary>
    /// Moves the world on by one frame, so two calls in a row give two successive frames.
    /// </summary>
    private (TouchPhase, Vector2)[] NextTouches()
    {
        Step();
        return [.. InputState.Current.Touches.Select(touch => (touch.Phase, touch.Position))];
    }
}
