using System.Text.Json;
using Microsoft.Xna.Framework;

namespace Greenstack.Desktop;

/// <summary>Keeps the window's size and place from run to run. It is no part of the save: it belongs to the device.</summary>
internal sealed class WindowMemory(string path)
{
    public const string FileName = "window.json";

    /// <summary>A window grows a moment before it reports that it is maximised, and that size isn't its own.</summary>
    private const double SettlingSeconds = 0.5;

    private const int BorderWidth = 4;

    private Place? kept;
    private Place seen;
    private double seenSince;

    /// <summary>Where the window last stood, moved onto the display that it overlaps most; null if it touches none.</summary>
    public (Rectangle Bounds, bool IsMaximised)? Recall(IEnumerable<Rectangle> displays)
    {
        kept = Read();
        if (kept is not { Width: > 0, Height: > 0 } place)
            return null;
        var bounds = new Rectangle(place.X, place.Y, place.Width, place.Height);
        Rectangle display = displays.DefaultIfEmpty().MaxBy(area => AreaOf(Rectangle.Intersect(area, bounds)));
        if (!display.Intersects(bounds))
            return null;

        bounds.Width = Math.Min(bounds.Width, display.Width);
        bounds.Height = Math.Min(bounds.Height, display.Height);
        bounds.X = Math.Clamp(bounds.X, display.Left, display.Right - bounds.Width);
        bounds.Y = Math.Clamp(bounds.Y, display.Top, display.Bottom - bounds.Height);
        return (bounds, place.IsMaximised);
    }

    /// <summary>Asked every frame in sight. Writes when the window has come to rest somewhere new.</summary>
    public void Watch(Rectangle bounds, bool isMaximised, double now)
    {
        Place place = isMaximised && kept is { } normal
            ? normal with { IsMaximised = true }
            : new Place(bounds.X, bounds.Y, bounds.Width, bounds.Height, isMaximised);
        if (place != seen)
        {
            seen = place;
            seenSince = now;
        }
        else if (!IsKept(place) && now - seenSince >= SettlingSeconds)
        {
            kept = place;
            Write(place);
        }
    }

    private static long AreaOf(Rectangle area) => (long)area.Width * area.Height;

    /// <summary>
    /// Some desktops put a window a border's width beside where it asked to be; it mustn't wander off start by start.
    /// </summary>
    private bool IsKept(Place place) => kept is { } old
        && Math.Abs(place.X - old.X) + Math.Abs(place.Y - old.Y) <= BorderWidth
        && place with { X = old.X, Y = old.Y } == old;

    private Place? Read()
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<Place>(File.ReadAllBytes(path)) : null;
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private void Write(Place place)
    {
        try
        {
            File.WriteAllText(path, JsonSerializer.Serialize(place));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place could not be kept: {failure.Message}");
        }
    }

    private readonly record struct Place(int X, int Y, int Width, int Height, bool IsMaximised);
}
