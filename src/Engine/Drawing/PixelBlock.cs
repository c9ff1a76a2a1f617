using System.Runtime.InteropServices;

namespace Greenstack.Engine;

/// <summary>
/// Cleared memory outside the garbage-collected heap. As arrays, the pixels of an atlas would be tens of megabytes of
/// garbage after their upload, and only a collection that halts the game would free them.
/// </summary>
public sealed unsafe class PixelBlock : SafeHandle
{
    private readonly int byteCount;

    public PixelBlock(int byteCount)
        : base(invalidHandleValue: 0, ownsHandle: true)
    {
        this.byteCount = byteCount;
        SetHandle((nint)NativeMemory.AllocZeroed((nuint)byteCount));
    }

    public override bool IsInvalid => handle == 0;

    public Span<byte> Bytes => IsClosed ? throw new ObjectDisposedException(nameof(PixelBlock)) : new((void*)handle, byteCount);

    protected override bool ReleaseHandle()
    {
        NativeMemory.Free((void*)handle);
        return true;
    }
}
