using Greenstack.Engine;

namespace Greenstack.Baker;

/// <summary>Lays out an atlas's cutouts on as few pages as possible, with as little as possible on the last one.</summary>
internal static class SheetPacker
{
    /// <summary>Every graphics card of the last fifteen years supports this.</summary>
    public const int MaxPageSize = 4096;

    private const int WidthStep = 256;

    /// <param name="path">The file that holds the cutouts' pixels one after the other.</param>
    /// <param name="pageSize">No page is wider or higher than this, unless a cutout is.</param>
    public static SpriteIndex.Sheet Pack(string path, Cutout[] cutouts, (int Width, int Height) pageSize)
    {
        int widest = cutouts.Max(cutout => cutout.Width);
        return Enumerable.Range(0, (pageSize.Width / WidthStep) + 1)
            .Select(step => Math.Max(widest, step * WidthStep))
            .Distinct()
            .Select(width => Pack(path, cutouts, width, pageSize.Height))
            .OrderBy(sheet => sheet.Pages.Length)
            .ThenBy(sheet => sheet.Pages[^1].Width * sheet.Pages[^1].Height)
            .First();
    }

    private static SpriteIndex.Sheet Pack(string path, Cutout[] cutouts, int pageWidth, int pageHeight)
    {
        int[] offsets = new int[cutouts.Length];
        for (int i = 1; i < cutouts.Length; i++)
            offsets[i] = offsets[i - 1] + cutouts[i - 1].PackedPixels.Length;

        List<Skyline> pages = [];
        var places = new SpriteIndex.Place[cutouts.Length];
        foreach ((int i, Cutout cutout) in cutouts.Index().OrderByDescending(pair => pair.Item.Height))
        {
            (int X, int Y)? corner = null;
            int page = -1;
            while (corner is null)
            {
                if (++page == pages.Count)
                    pages.Add(new Skyline(pageWidth, Math.Max(pageHeight, cutout.Height)));
                corner = pages[page].Add(cutout.Width, cutout.Height);
            }

            (int x, int y) = corner.Value;
            places[i] = new(cutout.Area, page, x, y, cutout.Width, cutout.Height, offsets[i], cutout.PackedPixels.Length);
        }

        return new SpriteIndex.Sheet(path, [.. pages.Select(page => page.UsedSize)], places);
    }
}
