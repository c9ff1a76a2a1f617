using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>The system's sound output, which draws on a <see cref="SoundMixer"/> from a thread of its own.</summary>
internal sealed partial class Speaker : ISoundDevice, IDisposable
{
    private const string Library = Sdl.Library;
    private const uint AudioSubsystem = 0x10;
    private const ushort FloatSamples = 0x8120;

    /// <summary>23 ms: soon enough for a tap, long enough to outlast a garbage collection.</summary>
    private const ushort FramesInABlock = 1024;

    private readonly SoundMixer mixer = new();
    private readonly FillBlock fill;
    private uint device;

    /// <summary>On a machine without sound this warns once, and stays silent.</summary>
    public Speaker()
    {
        HushAlsa();
        fill = Fill;
        var format = new AudioFormat
        {
            Rate = SoundMixer.SampleRate,
            SampleKind = FloatSamples,
            Channels = SoundMixer.Channels,
            Frames = FramesInABlock,
            Callback = Marshal.GetFunctionPointerForDelegate(fill),
        };

        // No change to the format is allowed, so SDL converts to whatever the hardware wants.
        if (Sdl.InitSubsystem(AudioSubsystem) == 0)
            device = OpenDevice(name: 0, isCapture: 0, format, obtained: 0, allowedChanges: 0);
        if (device == 0)
            Log.Warning($"There is no sound device, so the game is silent ({Marshal.PtrToStringUTF8(GetError())}).");
        else
            PauseDevice(device, isPaused: 0);
    }

    private delegate void FillBlock(nint userData, nint block, int byteCount);

    public IVoice? Start(SoundClip clip, float volume) => device == 0 ? null : mixer.Start(clip, volume);

    public void Dispose()
    {
        if (device != 0)
            CloseDevice(device);
        device = 0;
    }

    /// <summary>Without a sound card, Linux's sound library would fill the console with complaints of its own.</summary>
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

    [LibraryImport(Library, EntryPoint = "SDL_OpenAudioDevice")]
    private static partial uint OpenDevice(nint name, int isCapture, in AudioFormat wanted, nint obtained, int allowedChanges);

    [LibraryImport(Library, EntryPoint = "SDL_PauseAudioDevice")]
    private static partial void PauseDevice(uint device, int isPaused);

    [LibraryImport(Library, EntryPoint = "SDL_CloseAudioDevice")]
    private static partial void CloseDevice(uint device);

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
