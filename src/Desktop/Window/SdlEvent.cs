using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

internal enum SdlEventType : uint
{
    Window = 0x200,
    System,
    KeyDown = 0x300,
    MouseMotion = 0x400,
    MouseButtonDown,
    MouseButtonUp,
    MouseWheel,
    FingerDown = 0x700,
    FingerUp,
    FingerMotion,
}

/// <summary>The fields of SDL's event union that the game reads. Which of them are valid depends on <see cref="Type"/>.</summary>
[StructLayout(LayoutKind.Explicit, Size = 56)]
internal struct SdlEvent
{
    public const byte LeftButton = 1;
    public const byte BackButton = 4;
    public const byte FocusLost = 13;
    public const ushort ControlOrCommand = 0x00c0 | 0x0c00;
    public const ushort Alt = 0x0300;
    public const int PlaceOfV = 25;

    /// <summary>The <see cref="Mouse"/> of the events that SDL makes up from touches.</summary>
    public const uint TouchMouse = uint.MaxValue;

    [FieldOffset(0)] public SdlEventType Type;

    [FieldOffset(8)] public nint SystemMessage;

    [FieldOffset(12)] public byte WindowChange;

    [FieldOffset(13)] public byte KeyRepeat;
    [FieldOffset(16)] public int ScanCode;
    [FieldOffset(20)] public int KeyCode;
    [FieldOffset(24)] public ushort KeyModifiers;

    [FieldOffset(12)] public uint Mouse;
    [FieldOffset(16)] public byte MouseButton;
    [FieldOffset(20)] public int MouseX;
    [FieldOffset(24)] public int MouseY;
    [FieldOffset(32)] public float WheelNotches;

    [FieldOffset(8)] public long TouchDevice;
    [FieldOffset(16)] public long Finger;

    /// <summary>As a share of the window's width.</summary>
    [FieldOffset(24)] public float FingerX;

    /// <summary>As a share of the window's height, from the top.</summary>
    [FieldOffset(28)] public float FingerY;
}
