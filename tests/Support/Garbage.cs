namespace Greenstack.Tests;

public static class Garbage
{
    /// <summary>The bytes that this thread allocates while it does <paramref name="work"/> this many times.</summary>
    public static long Of(Action work, int times = 1)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < times; i++)
            work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
