using Greenstack.Engine;

namespace Greenstack.Baker;

/// <summary>A page that fills row by row from its top: each rectangle goes where the filled part is shortest.</summary>
internal sealed class Skyline(int pageWidth, int pageHeight)
{
    /// <summary>From left to right: where a step begins, and how far down the page is filled from there to the next.</summary>
    private readonly List<(int X, int Y)> steps = [(0, 0)];

    public SpriteIndex.PageSize UsedSize { get; private set; }

    /// <returns>The rectangle's upper left corner; null when there is no room for it.</returns>
    public (int X, int Y)? Add(int width, int height)
    {
        (int First, int End, int Y) best = (0, 0, int.MaxValue);
        for (int first = 0; first < steps.Count && steps[first].X + width <= pageWidth; first++)
        {
            int end = first;
            int y = 0;
            for (; end < steps.Count && steps[end].X < steps[first].X + width; end++)
                y = Math.Max(y, steps[end].Y);
            if (y < best.Y)
                best = (first, end, y);
        }

        if (best.Y > pageHeight - height)
            return null;

        int left = steps[best.First].X;
        int right = left + width;
        if (right < (best.End < steps.Count ? steps[best.End].X : pageWidth))
            steps.Insert(best.End, (right, steps[best.End - 1].Y));
        steps.RemoveRange(best.First, best.End - best.First);
        steps.Insert(best.First, (left, best.Y + height));
        UsedSize = new(Math.Max(UsedSize.Width, right), Math.Max(UsedSize.Height, best.Y + height));
        return (left, best.Y);
    }
}
