using StbImageSharp;

namespace Greenstack.Engine;

/// <summary>Makes sprites from picture files that come from outside the game.</summary>
public static class PictureFile
{
    /// <summary>A small file can announce a huge picture; nothing that the game shows from outside needs more.</summary>
    private const int LongestSide = 2048;

    /// <summary>
    /// A sprite on a page of its own, which the caller releases; null for a file that is no picture or too large.
    /// </summary>
    public static Sprite? Decode(string name, byte[] file)
    {
        try
        {
            using var stream = new MemoryStream(file);
            if (ImageInfo.FromStream(stream) is not { Width: > 0 and <= LongestSide, Height: > 0 and <= LongestSide })
                return null;
            var picture = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
            Premultiply(picture.Data);
            return Sprite.FromPixels(name, picture.Width, picture.Height, picture.Data);
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }

    private static void Premultiply(byte[] pixels)
    {
        for (int i = 0; i < pixels.Length; i += TexturePage.BytesPerPixel)
        {
            for (int channel = 0; channel < 3; channel++)
                pixels[i + channel] = (byte)(pixels[i + channel] * pixels[i + 3] / byte.MaxValue);
        }
    }
}
