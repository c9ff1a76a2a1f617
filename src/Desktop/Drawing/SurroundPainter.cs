using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Desktop;

/// <summary>Fills a wide window on both sides of the view. The picture is drawn once and then only copied.</summary>
internal sealed class SurroundPainter(GraphicsDevice device, QuadRenderer quads, SpriteBatch copier) : IDisposable
{
    /// <summary>Narrower bars would show too little of anything.</summary>
    private const int NarrowestBar = 24;

    /// <summary>Sprites that have just loaded may still be fading in, so a new picture is drawn again after this.</summary>
    private const int FramesToSecondDrawing = 20;

    /// <summary>While the window's edge is dragged, the picture is only stretched.</summary>
    private const int FramesToRest = 12;

    private const float SecondsToAppear = 0.35f;

    private readonly DrawList strip = new();
    private RenderTarget2D? picture;
    private (object? Edition, ViewFit Fit) wanted;
    private ViewFit drawnFor;
    private int drawingsToMake;
    private int framesToWait;
    private float opacity;

    /// <summary>
    /// Brings the picture up to date. It changes the render target, so it must come before anything else is drawn.
    /// </summary>
    public void Prepare(ViewFit fit, Color ground)
    {
        ISurround? surround = fit.Area.Left >= NarrowestBar ? World.Find<ISurround>() : null;
        if (surround?.Edition is not { } edition)
        {
            Dispose();
            return;
        }

        if (picture is null || wanted != (edition, fit))
        {
            framesToWait = picture is null || wanted.Edition != edition ? 0 : FramesToRest;
            wanted = (edition, fit);
            drawingsToMake = 2;
        }

        if (drawingsToMake > 0 && --framesToWait < 0 && HasArrived(surround))
        {
            Draw(surround, fit, ground);
            drawingsToMake--;
            framesToWait = FramesToSecondDrawing;
        }
    }

    public void Paint(ViewFit fit)
    {
        if (picture is null)
            return;
        opacity = Math.Min(1, opacity + ((float)FrameTime.WatchedDelta / SecondsToAppear));
        copier.Begin(blendState: opacity < 1 ? BlendState.AlphaBlend : BlendState.Opaque, samplerState: SamplerState.PointClamp);
        copier.Draw(picture, LeftOf(fit), LeftOf(drawnFor), Color.White * opacity);
        copier.Draw(picture, RightOf(fit), RightOf(drawnFor), Color.White * opacity);
        copier.End();
    }

    public void Dispose()
    {
        picture?.Dispose();
        picture = null;
        opacity = 0;
    }

    private static Rectangle LeftOf(ViewFit fit) => new(0, 0, fit.Area.Left, fit.WindowHeight);

    private static Rectangle RightOf(ViewFit fit) =>
        new(fit.Area.Right, 0, fit.WindowWidth - fit.Area.Right, fit.WindowHeight);

    /// <summary>
    /// Whether all its sprites are loaded. This asks for them in a transparent drawing, because those that are missing from a
    /// visible one fade in later.
    /// </summary>
    private bool HasArrived(ISurround surround)
    {
        strip.Begin(Affine.Identity);
        strip.Alpha = 0;
        surround.Draw(strip, 1);
        return strip.LateSprites == 0;
    }

    private void Draw(ISurround surround, ViewFit fit, Color ground)
    {
        if (picture is null || picture.Width != fit.WindowWidth || picture.Height != fit.WindowHeight)
        {
            picture?.Dispose();
            picture = new RenderTarget2D(device, fit.WindowWidth, fit.WindowHeight);
        }

        drawnFor = fit;
        device.SetRenderTarget(picture);
        device.Clear(ground);
        Rectangle view = fit.Area;
        int stripsASide = (view.Left / view.Width) + 1;
        for (int index = -stripsASide; index <= stripsASide; index++)
        {
            if (index == 0)
                continue;
            strip.Begin(Affine.Identity);
            surround.Draw(strip, index);
            quads.Draw(strip, view with { X = view.X + (index * view.Width) });
        }

        device.SetRenderTarget(null);
    }
}
