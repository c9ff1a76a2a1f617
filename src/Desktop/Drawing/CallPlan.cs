namespace Greenstack.Desktop;

/// <summary>
/// Merges a picture's batches into fewer driver calls, which cost more than anything else in a frame. A batch joins an earlier
/// one with the same page and clip if it overlaps nothing drawn between them, so the picture stays the same.
/// </summary>
internal sealed class CallPlan
{
    /// <summary>Limits the search on a screen with very many batches.</summary>
    private const int FarthestLookBack = 128;

    private static readonly Rect UnitSquare = new(0, 0, 1, 1);

    private Batch[] calls = [];
    private Entry[] entries = [];
    private int callCount;

    /// <summary>In drawing order. Their quads are numbered in the new order.</summary>
    public ReadOnlySpan<Batch> Calls => calls.AsSpan(0, callCount);

    /// <summary>Where the first quad of that batch of the picture stands in the new order.</summary>
    public int PlaceOf(int batch) => calls[entries[batch].Call].First + entries[batch].Offset;

    public void Make(DrawList picture)
    {
        ReadOnlySpan<Batch> batches = picture.Batches;
        if (batches.Length > entries.Length)
            (calls, entries) = (new Batch[batches.Length * 4], new Entry[batches.Length * 4]);

        callCount = 0;
        for (int i = 0; i < batches.Length; i++)
        {
            Batch batch = batches[i];
            Rect bounds = BoundsOf(picture.Quads.Slice(batch.First, batch.Count));
            int call = LastCallOver(bounds, i);
            while (call < callCount && (calls[call].Page != batch.Page || calls[call].Clip != batch.Clip))
                call++;
            if (call == callCount)
                calls[callCount++] = batch with { Count = 0 };
            entries[i] = new Entry(bounds, call, calls[call].Count, Math.Max(call, i > 0 ? entries[i - 1].LastCallSoFar : 0));
            calls[call].Count += batch.Count;
        }

        for (int i = 0, first = 0; i < callCount; first += calls[i++].Count)
            calls[i].First = first;
    }

    private static Rect BoundsOf(ReadOnlySpan<Quad> quads)
    {
        Rect bounds = quads[0].Place.Apply(UnitSquare);
        foreach (ref readonly Quad quad in quads[1..])
            bounds = bounds.Union(quad.Place.Apply(UnitSquare));
        return bounds;
    }

    /// <summary>Of the calls made from earlier batches, the last one that draws within these bounds, or may do so.</summary>
    private int LastCallOver(in Rect bounds, int batch)
    {
        int call = batch > FarthestLookBack ? entries[batch - FarthestLookBack - 1].LastCallSoFar : 0;
        for (int i = batch - 1; i >= 0 && entries[i].LastCallSoFar > call; i--)
        {
            if (entries[i].Call > call && entries[i].Bounds.Overlaps(bounds))
                call = entries[i].Call;
        }

        return call;
    }

    private readonly record struct Entry(Rect Bounds, int Call, int Offset, int LastCallSoFar);
}
