using System.Text.Json;
using Microsoft.Xna.Framework;

namespace Greenstack.Desktop;

/// <summary>
/// Keeps the window's size and place from run to run. They belong to the device, so they aren't part of the save.
/// </summary>
internal sealed class WindowMemory(string path)
{
    public const string FileName = "window.json";

    /// <summary>
    /// A window grows a moment before it reports that it is maximised. That size mustn't be saved as its normal one.
    /// </summary>
    private const double SettlingSeconds = 0.5;

    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    private Point[] fullSizes = [];
    private WindowPlace kept;
    private WindowPlace seen;
    private double seenSince;

    /// <summary>
    /// Where the window last stood, moved completely onto the display that it overlaps most. If it is too large for that, or
    /// touches no display, it starts as if for the first time.
    /// </summary>
    /// <param name="displays">The part of each display that task bars leave free, the main display first.</param>
    public WindowPlace Recall(IReadOnlyList<Rectangle> displays)
    {
        fullSizes = [.. displays.Select(display => display.Size)];
        kept = Read();
        Rectangle inside = kept.Inside;
        Rectangle room = displays.DefaultIfEmpty().MaxBy(display => AreaOf(Rectangle.Intersect(display, inside)));
        Rectangle first = ViewFit.FirstWindow(room);
        room.Y += kept.Inset.Y;
        room.Height -= kept.Inset.Y;
        if (!room.Intersects(inside) || inside.Width > room.Width || inside.Height > room.Height)
            return kept = new WindowPlace(first.Location, Point.Zero, first.Size, kept.IsMaximised);

        inside.X = Math.Clamp(inside.X, room.Left, room.Right - inside.Width);
        inside.Y = Math.Clamp(inside.Y, room.Top, room.Bottom - inside.Height);
        return kept = kept with { Corner = inside.Location - kept.Inset };
    }

    /// <summary>Call this every frame while the window is in sight. Writes once it has come to rest somewhere new.</summary>
    public void Watch(WindowPlace place, double now)
    {
        // After some desktops, such as Openbox, have hidden a maximised window, only its size shows that it is maximised.
        if (place.IsMaximised || fullSizes.Contains(place.Inset + place.Size))
            place = kept with { IsMaximised = true };
        if (place != seen)
        {
            seen = place;
            seenSince = now;
        }
        else if (place != kept && now - seenSince >= SettlingSeconds)
        {
            kept = place;
            Write();
        }
    }

    private static long AreaOf(Rectangle area) => (long)area.Width * area.Height;

    private WindowPlace Read()
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<WindowPlace>(File.ReadAllBytes(path), Format) : default;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            return default;
        }
    }

    private void Write()
    {
        try
        {
            File.WriteAllText(path, JsonSerializer.Serialize(kept, Format));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place could not be kept: {failure.Message}");
        }
    }
}
