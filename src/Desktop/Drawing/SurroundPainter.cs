using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Desktop;

/// <summary>Fills a wide window on both sides of the view. The picture is drawn once and then only copied.</summary>
internal sealed class SurroundPainter(GraphicsDevice device, QuadRenderer quads, SpriteBatch copier) : IDisposable
{
    /// <summary>Narrower bars would show too little of anything.</summary>
    private const int NarrowestBar = 24;

    /// <summary>Sprites load late and then fade in, so a new picture is redrawn until it has been complete twice.</summary>
    private const int FramesBetweenTries = 20;

    /// <summary>While the window's edge is dragged, the picture is only stretched.</summary>
    private const int FramesToRest = 12;

    private const int WholeTries = 2;

    private readonly DrawList strip = new();
    private RenderTarget2D? picture;
    private (object? Edition, ViewFit Fit) wanted;
    private ViewFit drawnFor;
    private int wholeTries;
    private int framesToNextTry;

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
            framesToNextTry = picture is null || wanted.Edition != edition ? 0 : FramesToRest;
            wanted = (edition, fit);
            wholeTries = 0;
        }

        if (wholeTries < WholeTries && --framesToNextTry < 0)
        {
            framesToNextTry = FramesBetweenTries;
            wholeTries = Draw(surround, fit, ground) ? wholeTries + 1 : 0;
        }
    }

    public void Paint(ViewFit fit)
    {
        if (picture is null)
            return;
        copier.Begin(blendState: BlendState.Opaque, samplerState: SamplerState.PointClamp);
        copier.Draw(picture, LeftOf(fit), LeftOf(drawnFor), Color.White);
        copier.Draw(picture, RightOf(fit), RightOf(drawnFor), Color.White);
        copier.End();
    }

    public void Dispose()
    {
        picture?.Dispose();
        picture = null;
    }

    private static Rectangle LeftOf(ViewFit fit) => new(0, 0, fit.Area.Left, fit.WindowHeight);

    private static Rectangle RightOf(ViewFit fit) =>
        new(fit.Area.Right, 0, fit.WindowWidth - fit.Area.Right, fit.WindowHeight);

    /// <summary>True when no sprite was missing.</summary>
    private bool Draw(ISurround surround, ViewFit fit, Color ground)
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
        bool isWhole = true;
        for (int index = -stripsASide; index <= stripsASide; index++)
        {
            if (index == 0)
                continue;
            strip.Begin(Affine.Identity);
            surround.Draw(strip, index);
            isWhole &= strip.LateSprites == 0;
            quads.Draw(strip, view with { X = view.X + (index * view.Width) });
        }

        device.SetRenderTarget(null);
        return isWhole;
    }
}
