using Microsoft.Xna.Framework;

namespace Greenstack.Desktop;

/// <summary>Where the view lies in a window: in the middle, as large as possible, and on whole pixels.</summary>
internal readonly record struct ViewFit(int WindowWidth, int WindowHeight)
{
    /// <summary>
    /// On a landscape display the window takes up this share of the height, which leaves room for the title bar.
    /// </summary>
    private const float HeightShare = 0.93f;

    public float PixelsPerUnit => Math.Max(0.01f, Math.Min(WindowWidth / Screen.Width, WindowHeight / Screen.Height));

    /// <summary>The view in the window's pixels, from its upper left corner.</summary>
    public Rectangle Area
    {
        get
        {
            int width = (int)MathF.Round(Screen.Width * PixelsPerUnit);
            int height = (int)MathF.Round(Screen.Height * PixelsPerUnit);
            return new Rectangle((WindowWidth - width) / 2, (WindowHeight - height) / 2, width, height);
        }
    }

    /// <summary>Where the window first appears on a display: centred, in the view's shape.</summary>
    public static Rectangle FirstWindow(Rectangle display)
    {
        bool isPortrait = display.Width * 16 <= display.Height * 9;
        int step = isPortrait ? display.Width / 9 : (int)(display.Height * HeightShare) / 16;
        var size = new Point(step * 9, step * 16);
        return new Rectangle(display.Location + ((display.Size - size) / new Point(2)), size);
    }

    public Vector2 ToView(Vector2 pixel)
    {
        Rectangle area = Area;
        return new Vector2(pixel.X - area.Left, area.Bottom - pixel.Y) * Screen.Size / area.Size.ToVector2();
    }
}
