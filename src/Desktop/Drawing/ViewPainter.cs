using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Desktop;

/// <summary>Paints the window: the view where it fits, and the surround.</summary>
internal sealed class ViewPainter : IDisposable
{
    /// <summary>
    /// The art has two pixels per unit, and a texture shrunk to less than half looks grainy. Below this density the view is
    /// therefore drawn at double size and halved, which unlike mipmaps costs nothing in large windows.
    /// </summary>
    private const float LowestDirectDensity = 0.9f;

    private static readonly Color Surround = new(0x24, 0x15, 0x45);

    private readonly GraphicsDevice device;
    private readonly QuadRenderer quads;
    private readonly SpriteBatch copier;
    private readonly SurroundPainter sides;
    private RenderTarget2D? doubled;

    public ViewPainter(GraphicsDevice device)
    {
        this.device = device;
        quads = new QuadRenderer(device);
        copier = new SpriteBatch(device);
        sides = new SurroundPainter(device, quads, copier);
    }

    /// <summary>The pixels per unit at which the view is drawn in such a window.</summary>
    public static float DensityFor(ViewFit fit) => IsDoubled(fit) ? fit.PixelsPerUnit * 2 : fit.PixelsPerUnit;

    /// <summary>
    /// Every frame must do this, even if it isn't painted, because the game waits for its art. A frame that
    /// nobody sees may take long.
    /// </summary>
    public void TakeInArt(bool isSeen) => quads.UploadArt(atOnce: !isSeen);

    public void Paint(DrawList picture, ViewFit fit)
    {
        TakeInArt(isSeen: !picture.Quads.IsEmpty);
        sides.Prepare(fit, Surround);
        if (IsDoubled(fit))
        {
            PaintDoubled(picture, fit.Area);
        }
        else
        {
            device.Clear(Surround);
            quads.Draw(picture, fit.Area);
        }

        sides.Paint(fit);
    }

    public void Dispose()
    {
        quads.Dispose();
        copier.Dispose();
        sides.Dispose();
        doubled?.Dispose();
    }

    private static bool IsDoubled(ViewFit fit) => fit.PixelsPerUnit < LowestDirectDensity;

    private void PaintDoubled(DrawList picture, Rectangle area)
    {
        if (doubled is null || doubled.Width != area.Width * 2 || doubled.Height != area.Height * 2)
        {
            doubled?.Dispose();
            doubled = new RenderTarget2D(device, area.Width * 2, area.Height * 2);
        }

        device.SetRenderTarget(doubled);
        device.Clear(Surround);
        quads.Draw(picture, doubled.Bounds);

        device.SetRenderTarget(null);
        device.Clear(Surround);
        copier.Begin(blendState: BlendState.Opaque, samplerState: SamplerState.LinearClamp);
        copier.Draw(doubled, area, Color.White);
        copier.End();
    }
}
