namespace Greenstack.Desktop;

/// <summary>
/// Reports mouse, fingers and keys to the world. It listens to the window's events instead of checking their state once a
/// frame, so that a click shorter than a frame isn't lost.
/// </summary>
internal sealed class WindowInput(InputState input)
{
    private const long MouseFinger = -1;
    private const int ScanCodeKey = 1 << 30;

    private bool isMouseDown;
    private bool isCancelledPressOpen;
    private bool lacksRelease;
    private bool isCommand;
    private bool wantsPaste;

    public ViewFit Fit { get; set; } = new((int)Screen.Width, (int)Screen.Height);

    public void Take(in SdlEvent report)
    {
        switch (report.Type)
        {
            case SdlEventType.Window when report.WindowChange == SdlEvent.FocusLost:
                LoseTouch();
                break;
            case SdlEventType.KeyDown:
                TakeKey(report);
                break;
            case SdlEventType.MouseWheel:
                input.TurnWheel(report.WheelNotches);
                break;
            case >= SdlEventType.MouseMotion and <= SdlEventType.MouseButtonUp when report.Mouse != SdlEvent.TouchMouse:
                TakeMouse(report);
                break;
            case >= SdlEventType.FingerDown and <= SdlEventType.FingerMotion:
                TakeFinger(report);
                break;
        }
    }

    public void Type(char character)
    {
        if (!char.IsControl(character) && !isCommand)
            input.Type(character.ToString());
    }

    /// <summary>Call this once a frame, because the clipboard can't be read while the window hands out its events.</summary>
    public void PasteIfAsked()
    {
        if (wantsPaste)
            input.Type(SdlClipboard.Read());
        wantsPaste = false;
    }

    /// <summary>
    /// Call this once a frame. SDL may never hear that a press ended over another window. It then takes the next press for
    /// a repetition, and only reports the release of that click.
    /// </summary>
    public void LookForLostRelease() => lacksRelease |= isCancelledPressOpen && Sdl.HasMissedRelease;

    private static Key? ToKey(int keyCode) => keyCode switch
    {
        '\e' => Key.Escape,
        '\r' or (ScanCodeKey | 88) => Key.Enter,
        '\b' => Key.Backspace,
        127 => Key.Delete,
        ScanCodeKey | 58 => Key.F1,
        ScanCodeKey | 59 => Key.F2,
        ScanCodeKey | 60 => Key.F3,
        ScanCodeKey | 74 => Key.Home,
        ScanCodeKey | 77 => Key.End,
        ScanCodeKey | 79 => Key.Right,
        ScanCodeKey | 80 => Key.Left,
        _ => null,
    };

    /// <summary>
    /// Keyboards without Latin letters, such as Russian ones, have their shortcuts on the same keys as English ones.
    /// </summary>
    private static bool IsV(in SdlEvent report) =>
        report.KeyCode == 'v' || (report.KeyCode is > 127 and < ScanCodeKey && report.ScanCode == SdlEvent.PlaceOfV);

    private void TakeKey(in SdlEvent report)
    {
        isCommand = (report.KeyModifiers & SdlEvent.ControlOrCommand) != 0 && (report.KeyModifiers & SdlEvent.Alt) == 0;
        wantsPaste |= isCommand && IsV(report);
        if (ToKey(report.KeyCode) is not { } key)
            return;
        if (report.KeyRepeat == 0 || key is Key.Backspace or Key.Delete or Key.Left or Key.Right)
            input.PressKey(key);
    }

    private void TakeMouse(in SdlEvent report)
    {
        Vector2 position = Fit.ToView(new Vector2(report.MouseX, report.MouseY));
        input.MousePosition = position;
        switch (report.Type, report.MouseButton)
        {
            case (SdlEventType.MouseMotion, _):
                input.Move(MouseFinger, position);
                break;
            case (SdlEventType.MouseButtonDown, SdlEvent.LeftButton) when Screen.Bounds.Contains(position):
                isMouseDown = true;
                input.Press(MouseFinger, position);
                break;
            case (SdlEventType.MouseButtonUp, SdlEvent.LeftButton) when isMouseDown:
                isMouseDown = false;
                input.Release(MouseFinger, position);
                break;
            case (SdlEventType.MouseButtonUp, SdlEvent.LeftButton):
                if (lacksRelease && Screen.Bounds.Contains(position))
                {
                    input.Press(MouseFinger, position);
                    input.Release(MouseFinger, position);
                }

                isCancelledPressOpen = lacksRelease = false;
                break;
            case (SdlEventType.MouseButtonDown, SdlEvent.BackButton):
                input.PressKey(Key.Escape);
                break;
        }
    }

    /// <summary>The release may now go to another window, and a held button would go on buying for ever.</summary>
    private void LoseTouch()
    {
        input.CancelTouch();
        isCancelledPressOpen |= isMouseDown;
        isMouseDown = false;
    }

    private void TakeFinger(in SdlEvent report)
    {
        Vector2 position = Fit.ToView(new Vector2(report.FingerX * Fit.WindowWidth, report.FingerY * Fit.WindowHeight));
        switch (report.Type)
        {
            case SdlEventType.FingerDown when Screen.Bounds.Contains(position):
                input.Press(report.Finger, position);
                break;
            case SdlEventType.FingerMotion:
                input.Move(report.Finger, position);
                break;
            case SdlEventType.FingerUp:
                input.Release(report.Finger, position);
                break;
        }
    }
}
