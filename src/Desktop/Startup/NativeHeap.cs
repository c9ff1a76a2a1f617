using System.Runtime.InteropServices;

namespace Greenstack.Desktop;

/// <summary>The system's own allocator, from which atlases and the graphics driver take their memory.</summary>
internal static class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MappingThreshold = -3;
    private const int LargeBlock = 512 * 1024;
    private const int SpareRoom = 8 * 1024 * 1024;

    /// <summary>
    /// Once a large block has been freed, Linux's allocator keeps all later ones instead of returning them to the
    /// system, and with them the memory of every atlas that has been unloaded. A fixed threshold makes it return them.
    /// It must then be told to keep some spare memory, or it would also return what the graphics driver frees in every
    /// frame and needs again in the next.
    /// </summary>
    public static unsafe void ReturnLargeBlocks()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library)
            && NativeLibrary.TryGetExport(library, "mallopt", out nint setOption))
        {
            var set = (delegate* unmanaged<int, int, int>)setOption;
            _ = set(MappingThreshold, LargeBlock);
            _ = set(TrimThreshold, SpareRoom);
        }
    }
}
