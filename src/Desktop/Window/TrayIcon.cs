using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>The game's icon next to the clock of Windows, which only shows notifications that belong to such an icon.</summary>
internal sealed partial class TrayIcon : IDisposable
{
    private const uint OwnMessage = 0x8001;
    private const int ButtonReleased = 0x202;
    private const int NotificationClicked = 0x405;
    private const uint Add = 0;
    private const uint Modify = 1;
    private const uint Delete = 2;
    private const uint WithMessageIconTipAndText = 0x01 | 0x02 | 0x04 | 0x10;
    private const uint WithOwnIcon = 4;

    /// <summary>The number that the compiler gives a program's icon.</summary>
    private const nint ProgramIcon = 32512;

    private readonly Sdl.EventWatch watch;
    private IconData data;

    /// <param name="onClick">Called on the window's thread, by a click on the icon or on its notification.</param>
    public TrayIcon(Action onClick) => watch = (nint _, in SdlEvent report) =>
    {
        if (report.Type == SdlEventType.System && IsClick(Marshal.PtrToStructure<WindowMessage>(report.SystemMessage)))
            onClick();
        return 0;
    };

    public unsafe bool TryNotify(string title, string message)
    {
        bool isFirst = data.Window == 0;
        using var process = Process.GetCurrentProcess();
        data = new IconData
        {
            Size = sizeof(IconData),
            Window = process.MainWindowHandle,
            Flags = WithMessageIconTipAndText,
            CallbackMessage = OwnMessage,
            Icon = LoadIcon(GetModule(0), ProgramIcon),
            TextFlags = WithOwnIcon,
        };
        fixed (char* tip = data.Tip, text = data.Text, heading = data.Title)
        {
            Copy(title, new Span<char>(tip, IconData.LongestTip));
            Copy(message, new Span<char>(text, IconData.LongestText));
            Copy(title, new Span<char>(heading, IconData.LongestTitle));
        }

        if (isFirst)
        {
            _ = Sdl.SetEventState(SdlEventType.System, isWanted: 1);
            Sdl.AddEventWatch(Marshal.GetFunctionPointerForDelegate(watch), 0);
        }

        // The icon is also missing after the task bar has restarted.
        return Change(Modify, data) || Change(Add, data);
    }

    public void Dispose()
    {
        if (data.Window == 0)
            return;
        Sdl.RemoveEventWatch(Marshal.GetFunctionPointerForDelegate(watch), 0);
        _ = Change(Delete, data);
        data = default;
    }

    private static bool IsClick(WindowMessage message) =>
        message is { Number: OwnMessage, Detail: ButtonReleased or NotificationClicked };

    /// <summary>Leaves the zero at the end.</summary>
    private static void Copy(string text, Span<char> field) =>
        text.AsSpan(0, Math.Min(text.Length, field.Length - 1)).CopyTo(field);

    [LibraryImport("shell32", EntryPoint = "Shell_NotifyIconW")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Change(uint deed, in IconData icon);

    [LibraryImport("user32", EntryPoint = "LoadIconW")]
    private static partial nint LoadIcon(nint module, nint number);

    [LibraryImport("kernel32", EntryPoint = "GetModuleHandleW")]
    private static partial nint GetModule(nint name);

    /// <summary>What SDL passes on of a message to the window.</summary>
    private readonly record struct WindowMessage(
        int Version, int System, nint Window, uint Number, nint Sender, nint Detail);

    /// <summary>NOTIFYICONDATA, as the system lays it out.</summary>
    private unsafe struct IconData
    {
        public const int LongestTip = 128;
        public const int LongestText = 256;
        public const int LongestTitle = 64;

        public int Size;
        public nint Window;
        public uint Number;
        public uint Flags;
        public uint CallbackMessage;
        public nint Icon;
        public fixed char Tip[LongestTip];
        public uint State;
        public uint StateMask;
        public fixed char Text[LongestText];
        public uint Version;
        public fixed char Title[LongestTitle];
        public uint TextFlags;
        public Guid Id;
        public nint LargeIcon;
    }
}
