using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>
/// The system's sound output, which plays a <see cref="SoundMixer"/>. Only a thread of its own ever calls the device, because each
/// call may wait for a sound server that hangs.
/// </summary>
internal sealed partial class Speaker : ISoundDevice, IDisposable
{
    private const string Library = Sdl.Library;
    private const uint AudioSubsystem = 0x10;
    private const ushort FloatSamples = 0x8120;
    private const int Stopped = 0;

    /// <summary>23 ms: short enough to answer a tap, and long enough to bridge a garbage collection.</summary>
    private const ushort FramesInABlock = 1024;

    private static readonly TimeSpan TimeBetweenLooks = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan LongestClosing = TimeSpan.FromSeconds(2);

    private readonly SoundMixer mixer = new();
    private readonly FillBlock fill;
    private readonly ManualResetEventSlim isClosing = new();
    private readonly Thread watch;

    /// <summary>The watch has no world, and so can't find its log.</summary>
    private readonly ILogSink? log = World.Find<ILogSink>();
    private volatile uint device;

    public Speaker()
    {
        HushAlsa();
        fill = Fill;
        watch = new Thread(KeepOpen) { Name = "Speaker", IsBackground = true };
        watch.Start();
    }

    private delegate void FillBlock(nint userData, nint block, int byteCount);

    /// <summary>On Windows, opening a device that isn't there takes SDL eight seconds.</summary>
    private static bool IsUnplugged => OperatingSystem.IsWindows() && CountDevices(isCapture: 0) == 0;

    /// <summary>Music waits for a device. Effects don't, or they would all be heard at once when one appears.</summary>
    public IVoice? Start(SoundClip clip, float volume) => device != 0 || clip.Loops ? mixer.Start(clip, volume) : null;

    public void Dispose()
    {
        isClosing.Set();
        watch.Join(LongestClosing);
    }

    /// <summary>
    /// The system's sound server may start after the game, or restart. On a machine without sound this warns once, and the game
    /// stays silent until there is some.
    /// </summary>
    private void KeepOpen()
    {
        if (!TryOpen())
        {
            string? reason = IsUnplugged ? "nothing is plugged in" : Marshal.PtrToStringUTF8(GetError());
            log?.Write(LogLevel.Warning, $"There is no sound device, so the game is silent ({reason}).");
        }

        while (!isClosing.Wait(TimeBetweenLooks))
        {
            if (device != 0 && GetStatus(device) != Stopped)
                continue;
            if (device != 0)
                log?.Write(LogLevel.Info, "The sound device has gone.");
            Close();
            if (TryOpen())
                log?.Write(LogLevel.Info, "There is a sound device now.");
            else
                mixer.Mix(new float[SoundMixer.Channels]); // Removes music that was stopped meanwhile.
        }

        Close();
    }

    private bool TryOpen()
    {
        var format = new AudioFormat
        {
            Rate = SoundMixer.SampleRate,
            SampleKind = FloatSamples,
            Channels = SoundMixer.Channels,
            Frames = FramesInABlock,
            Callback = Marshal.GetFunctionPointerForDelegate(fill),
        };

        // No change to the format is allowed, which makes SDL convert it to whatever the hardware wants.
        if (Sdl.InitSubsystem(AudioSubsystem) == 0 && !IsUnplugged)
            device = OpenDevice(name: 0, isCapture: 0, format, obtained: 0, allowedChanges: 0);
        if (device != 0)
            PauseDevice(device, isPaused: 0);
        return device != 0;
    }

    /// <summary>The subsystem must be closed too, since it wouldn't look for another server.</summary>
    private void Close()
    {
        if (device != 0)
            CloseDevice(device);
        device = 0;
        QuitSubsystem(AudioSubsystem);
    }

    /// <summary>Without a sound card, Linux's sound library would fill the console with errors.</summary>
    private static unsafe void HushAlsa()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint setHandler))
        {
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);
        }

        [UnmanagedCallersOnly]
        static void Ignore()
        {
        }
    }

    [LibraryImport(Library, EntryPoint = "SDL_GetNumAudioDevices")]
    private static partial int CountDevices(int isCapture);

    [LibraryImport(Library, EntryPoint = "SDL_OpenAudioDevice")]
    private static partial uint OpenDevice(nint name, int isCapture, in AudioFormat wanted, nint obtained, int allowedChanges);

    [LibraryImport(Library, EntryPoint = "SDL_PauseAudioDevice")]
    private static partial void PauseDevice(uint device, int isPaused);

    [LibraryImport(Library, EntryPoint = "SDL_CloseAudioDevice")]
    private static partial void CloseDevice(uint device);

    [LibraryImport(Library, EntryPoint = "SDL_GetAudioDeviceStatus")]
    private static partial int GetStatus(uint device);

    [LibraryImport(Library, EntryPoint = "SDL_QuitSubSystem")]
    private static partial void QuitSubsystem(uint subsystem);

    [LibraryImport(Library, EntryPoint = "SDL_GetError")]
    private static partial nint GetError();

    private unsafe void Fill(nint userData, nint block, int byteCount) =>
        mixer.Mix(new Span<float>((void*)block, byteCount / sizeof(float)));

    /// <summary>The fields of SDL_AudioSpec that are ours to fill in.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 32)]
    private struct AudioFormat
    {
        [FieldOffset(0)] public int Rate;
        [FieldOffset(4)] public ushort SampleKind;
        [FieldOffset(6)] public byte Channels;
        [FieldOffset(8)] public ushort Frames;
        [FieldOffset(16)] public nint Callback;
    }
}
