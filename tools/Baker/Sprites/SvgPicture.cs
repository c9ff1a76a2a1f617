/*
 * Loads an SVG file and draws it into bitmaps. The constructor takes the view box from the XML
 * itself, then lets the library parse the drawing, and reports errors of both as faults of the
 * file. Each call of Render makes a new bitmap, which the caller has to dispose.
 */
using System.Globalization;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Greenstack.Baker;

/// <summary>A drawing, read once and rendered at any density.</summary>
internal sealed class SvgPicture : IDisposable
{
    private readonly SKSvg svg = new();
    private readonly SKPicture picture;

    public SvgPicture(SourceFile file)
    {
        try
        {
            ViewBox = ReadViewBox(file);
            picture = svg.Load(new MemoryStream(file.Bytes)) ?? throw file.Fault("The drawing can't be rendered.");
        }
        catch (Exception fault) when (fault is XmlException or FormatException or ArgumentException)
        {
            throw file.Fault(fault.Message);
        }
    }

    /// <summary>In units from the pivot, y downwards.</summary>
    public SKRect ViewBox { get; }

    /// <summary>Premultiplied RGBA. The view box fills a whole number of pixels exactly, so tiles have solid edges.</summary>
    public SKBitmap Render(int density)
    {
        // A width of 10.5 units at density 1 gives 11 pixels; the scale below then stretches the
        // drawing slightly to fill them.
        int width = (int)MathF.Ceiling(ViewBox.Width * density);
        int height = (int)MathF.Ceiling(ViewBox.Height * density);
        var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(width / picture.CullRect.Width, height / picture.CullRect.Height);
        canvas.DrawPicture(picture);
        return bitmap;
    }

    public void Dispose() => svg.Dispose();

    private static SKRect ReadViewBox(SourceFile file)
    {
        // By default the reader throws on a DOCTYPE, which SVG files may well have; here it is
        // skipped.
        using var reader = XmlReader.Create(new MemoryStream(file.Bytes), new() { DtdProcessing = DtdProcessing.Ignore });
        reader.MoveToContent();
        string[] fields = reader.GetAttribute("viewBox")?.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries) ?? [];
        // Exactly four numbers pass, the last two above zero. "-16 -16 32 32" puts the pivot in
        // the middle; a missing attribute gives no fields and fails.
        return Array.ConvertAll(fields, field => float.Parse(field, CultureInfo.InvariantCulture)) is [_, _, > 0, > 0] box
            ? SKRect.Create(box[0], box[1], box[2], box[3])
            : throw file.Fault("The drawing needs a viewBox with a width and a height.");
    }
}
